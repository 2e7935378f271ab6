namespace Valley.Interface;

/// <summary>A part of a clip that has a name of its own.</summary>
public sealed class SubClip
{
    public string name { get; set; } = "noname";

    public bool loop { get; set; }

    public uint startframe { get; set; }

    public uint endframe { get; set; }
}
