namespace Valley.Foundation;

/// <summary>Tower skins bound to one hero.</summary>
public sealed record Personpagodaskin : ITableRow
{
    public string sss { get; set; } = "";

    /// <summary>Tower skin id.</summary>
    public int Id { get; set; }

    [References<Hero>] public int HeroId { get; set; }
    [References<Musicpagoda>] public int Music { get; set; }
    [References<Translate>] public int PersonalPagodaSkinDescription { get; set; }
    [References<Resourcetration>] public int LowPolygonModel { get; set; }
    [References<Resourcetration>] public int HighPolygonModel { get; set; }
    [References<Resourcetration>] public int PersonalSkinImage { get; set; }

    /// <summary>Ways to obtain it.</summary>
    public List<int> Access { get; set; } = [];
}
