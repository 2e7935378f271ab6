using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The way from one clip into another, through a clip that is made for it and goes again.</summary>
public sealed partial class AniPlayer
{
    private const string FadeName = "crossAniClip.FBAni";
    private const int ShortestFade = 2;

    private Fade? _fade;

    private sealed record Fade(AniClip From, AniClip Between, AniClip To, int Offset);

    /// <param name="exitFrame">The last frame of the first clip that is shown.</param>
    /// <param name="offset">Where the other one begins.</param>
    /// <param name="duration">Frames between them.</param>
    public void Play(string clip, string next, int exitFrame, int offset, int duration)
    {
        if (GetClip(clip) is not { } from || GetClip(next) is not { } to)
        {
            BDebug.LogError($"[美术]:No clip:{clip}, {next}", LogType.UI);
            return;
        }
        int first = exitFrame + 1, last = offset + duration - 1;
        if (duration < ShortestFade || first >= from.aniFrameCount || last >= to.aniFrameCount)
        {
            BDebug.LogError($"[美术]:{duration} frames don't lead from {clip} into {next}", LogType.UI);
            return;
        }
        AniClip between = new()
        {
            Name = FadeName,
            boneinfo = from.boneinfo,
            frames = [.. Enumerable.Range(0, duration).Select(i => Frame.Lerp(from.GetFrame(first), to.GetFrame(last), i / (duration - 1f)))],
        };
        Queue(from, 0, exitFrame);
        _fade = new Fade(from, between, to, offset);
        Clips.Add(between);
    }

    /// <summary>A clip has shown its last frame.</summary>
    private void GoOnWithFade(AniClip ended)
    {
        if (_fade is not { } fade || _next is not null) return;
        if (ended == fade.From) _next = (fade.Between, 0, fade.Between.aniFrameCount - 1);
        else if (ended == fade.Between) Queue(fade.To, fade.Offset, fade.To.aniFrameCount - 1);
    }

    /// <summary>Also when another clip was asked for on the way.</summary>
    private void EndFade()
    {
        if (_fade is null) return;
        Clips.Remove(_fade.Between);
        _fade = null;
    }
}
