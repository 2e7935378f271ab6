namespace Valley.Battle;

/// <summary>How a newcomer is led.</summary>
public enum NewPlayerGuideType
{
    None = 0,

    /// <summary>A mask leaves only the place that he shall touch.</summary>
    [EnumTag("遮罩强制引导")]
    MaskUIWithGuide = 1,
}
