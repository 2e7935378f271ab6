namespace Valley.Foundation;

/// <summary>One row per hero skin.</summary>
public sealed record Heroskin : ITableRow
{
    public string sss { get; set; } = "";
    public int Id { get; set; }
    [References<Quality>] public int Quality { get; set; }

    /// <summary>Name (the default skin's name is the hero's name).</summary>
    [References<Translate>]
    public int Name { get; set; }

    /// <summary>Animation set of the lobby model.</summary>
    [References<Heroanimation>]
    public int Animation { get; set; }

    /// <summary>Skin's voice lines.</summary>
    [References<Musichero>]
    public int Music { get; set; }

    [References<Resourcetration>] public int LowPolygonModel { get; set; }
    [References<Resourcetration>] public int HighPolygonModel { get; set; }
    [References<Resourcetration>] public int HeroSkinImage { get; set; }

    /// <summary>Model scale in thousandths in the first preview (skin obtained pop-up).</summary>
    public int Scale1 { get; set; }

    /// <summary>Model position x, y, z in thousandths of a unit in the first preview.</summary>
    public List<int> ScalePosition1 { get; set; } = [];

    /// <summary>Model scale in thousandths in the second preview (main scene).</summary>
    public int Scale2 { get; set; }

    /// <summary>Model position x, y, z in thousandths of a unit in the second preview.</summary>
    public List<int> ScalePosition2 { get; set; } = [];

    /// <summary>Ways to obtain the skin (ids of the shortcut entries).</summary>
    public List<int> Access { get; set; } = [];
}
