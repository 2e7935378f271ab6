namespace Valley.Foundation;

/// <summary>One row per pet skin.</summary>
public sealed record Petskin : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Translate>] public int Name { get; set; }
    [References<Heroanimation>] public int Animation { get; set; }
    [References<Musicpet>] public int Music { get; set; }
    [References<Quality>] public int Quality { get; set; }
    [References<Resourcetration>] public int LowPolygonModel { get; set; }
    [References<Resourcetration>] public int HighPolygonModel { get; set; }
    [References<Resourcetration>] public int PetSkinImage { get; set; }

    /// <summary>Model scale in thousandths, first preview.</summary>
    public int Scale1 { get; set; }

    /// <summary>Model position x, y, z in thousandths, first preview.</summary>
    public List<int> ScalePosition1 { get; set; } = [];

    /// <summary>Model scale in thousandths, second preview.</summary>
    public int Scale2 { get; set; }

    /// <summary>Model position x, y, z in thousandths, second preview.</summary>
    public List<int> ScalePosition2 { get; set; } = [];

    /// <summary>Ways to obtain the skin.</summary>
    public List<int> Access { get; set; } = [];
}
