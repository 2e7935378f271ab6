namespace Valley.Foundation;

/// <summary>Details of a game mode.</summary>
public sealed record Copyattribute : ITableRow
{
    /// <summary>Mode detail id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";

    /// <summary>Mode type.</summary>
    public int CopyType { get; set; }

    /// <summary>Value sent with a change to this mode.</summary>
    public int ActNum { get; set; }

    [References<Resourcetration>] public int LogoResourceId { get; set; }
    [References<Resourcetration>] public int UiResourceId { get; set; }
    [References<Translate>] public int TTranslateId { get; set; }
    [References<Resourcetration>] public int Translatetxt { get; set; }

    /// <summary>Picture id of the main scene's mode-change button.</summary>
    [References<Resourcetration>]
    public int ChangeCopyID { get; set; }
}
