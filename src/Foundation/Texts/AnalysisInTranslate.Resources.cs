namespace Valley.Foundation;

public static partial class AnalysisInTranslate
{
    /// <summary>Stands in the English column where the file of the Chinese one serves both.</summary>
    private const string SameAsChinese = "0";

    /// <summary>The path of this resource: empty when there is no such row, none when neither row nor folder has a file.</summary>
    public static string? GetResourcePath(int id)
    {
        if (ResourceRow(id) is { } row) return PathOf(row);
        return "";
    }

    /// <summary>The row of a resource; a missing one is logged.</summary>
    public static Resourcetration? ResourceRow(int id)
    {
        Resourcetration? row = RowOf<Resourcetration>(id);
        if (row is null) Complain("资源表找不到id:" + id);
        return row;
    }

    public static string? PathOf(Resourcetration row)
    {
        string folder = "";
        if (row.FolderType != 0 && ResourcePath.TryGetValue(row.FolderType, out string? known)) folder = known;
        else Complain($"Resourcetration表id{row.Id}类型未约定,值是{row.FolderType}");

        string name = FileName(row);
        if (name.Length > 0) return folder + name;
        if (faultTolerantPath.TryGetValue(row.FolderType, out string? standIn)) return standIn;
        Complain($"ID:{row.Id} FolderType:{row.FolderType} 没有设置容错");
        return null;
    }

    private static string FileName(Resourcetration row) => Type switch
    {
        ELanguage.English when row.EnglishResource != SameAsChinese => row.EnglishResource,
        ELanguage.English or ELanguage.Chinese => row.SimplyChineseResource,
        _ => "",
    };
}
