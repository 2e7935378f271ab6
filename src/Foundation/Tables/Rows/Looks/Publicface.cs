namespace Valley.Foundation;

/// <summary>Emotes usable by every hero.</summary>
public sealed record Publicface : ITableRow
{
    /// <summary>Emote id.</summary>
    public int Id { get; set; }

    /// <summary>Owner kind.</summary>
    public int FaceBelong { get; set; }

    public int FaceType { get; set; }
    public int Condition { get; set; }
    public int ConditionValue { get; set; }
    [References<Resourcetration>] public int FaceResource { get; set; }
}
