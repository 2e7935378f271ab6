using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What a template says about a step by which a newcomer is led.</summary>
public sealed class GuideData : Behaviour
{
    /// <summary>Seconds before the step begins.</summary>
    public float Delay { get; set; }

    public NewPlayerGuideType newPlayerGuideTye { get; set; }

    public List<string> Tips { get; set; } = [];

    /// <summary>The name of the button that ends the step.</summary>
    public string TriggerEventGameObject { get; set; } = "";
}
