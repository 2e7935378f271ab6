using Valley.Engine;

namespace Valley.Interface;

/// <summary>How a sound is played.</summary>
/// <param name="LoopCount">-1 is without end.</param>
/// <param name="Delay">Seconds of game time before the sound starts.</param>
/// <param name="Volume">The sound's own, 0 to 1.</param>
/// <param name="FadeIn">Seconds; 0 or less is at once.</param>
/// <param name="FadeOut">Seconds; 0 or less is at once.</param>
/// <param name="OnStartBefore">All is set up, the delay begins.</param>
/// <param name="OnStart">The sound is heard from now on.</param>
/// <param name="OnComplete">After every play of the clip.</param>
/// <param name="OnCompleteAfter">After the last one.</param>
/// <param name="Source">Where in the world it is heard; none: everywhere the same.</param>
public readonly record struct AudioPlay(int LoopCount = 1, float Delay = 0, float Volume = 1, float FadeIn = 0,
    float FadeOut = 0,
    Action? OnStartBefore = null, Action? OnStart = null, Action? OnComplete = null, Action? OnCompleteAfter = null,
    Node? Source = null);
