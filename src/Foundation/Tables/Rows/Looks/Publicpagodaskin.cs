namespace Valley.Foundation;

/// <summary>Tower skins usable by every hero.</summary>
public sealed record Publicpagodaskin : ITableRow
{
    /// <summary>Tower skin id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";
    [References<Pagodaattribute>] public int Skin_Type { get; set; }
    [References<Musicpagoda>] public int Music { get; set; }
    [References<Translate>] public int PublicPagodaSkinDescription { get; set; }
    [References<Resourcetration>] public int LowPolygonModel { get; set; }
    [References<Resourcetration>] public int HighPolygonModel { get; set; }
    [References<Resourcetration>] public int PersonalSkinImage { get; set; }
    public List<int> Access { get; set; } = [];
}
