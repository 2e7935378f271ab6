namespace Valley.Art;

/// <summary>What rises in the court of a side, and what it has made of the stones and the earth around it.</summary>
public sealed record Spring
{
    /// <summary>The pool with its rim.</summary>
    public const float Radius = 2.75f;

    /// <summary>Heals whoever comes from here.</summary>
    public static readonly Spring Healing = new()
    {
        Water = Palette.Spring, Spray = 0xc0ffdc, Joint = 0x7c7b68, Stones = [0xc3b89e, 0xcec3a8, 0xb8ad95, 0xbcb6a6, 0xc8b894],
        Kerbs = [0x9a9c9e, 0x8d9096, 0xa6a498], Earth = [0x4f7040, 0x5c7644, 0x6a7048], Moss = 0x7c9456, Tuft = 0xa4c868, ShadedTuft = 0x6f9c50,
        FillPool = SpringPools.FloatLeaves,
    };

    /// <summary>Burns whoever comes here.</summary>
    public static readonly Spring Burning = new()
    {
        Water = Palette.Lava, Spray = 0xffc04a, Joint = 0x3a2a2c, Stones = [0x5e5054, 0x55484e, 0x66565a, 0x4d4248, 0x5a4c4c],
        Kerbs = [0x4c444a, 0x564c50, 0x423a42], Earth = [0x4a3a34, 0x54402f, 0x3e322f], Moss = 0x382a2a, Tuft = 0xa87848, ShadedTuft = 0x6c4a38,
        FillPool = SpringPools.SinkSkull,
    };

    public required uint Water { get; init; }
    public required uint Spray { get; init; }
    public required uint Joint { get; init; }
    public required uint[] Stones { get; init; }
    public required uint[] Kerbs { get; init; }
    public required uint[] Earth { get; init; }
    public required uint Moss { get; init; }
    public required uint Tuft { get; init; }
    public required uint ShadedTuft { get; init; }

    /// <summary>Around the place, from the height of the stones on.</summary>
    public required Action<ShapeBuilder> FillPool { get; init; }
}
