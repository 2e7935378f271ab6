/*
 * Checks how translated texts and resource paths are put together. The constructor writes a small
 * database of its own, loads it in place of the built tables and clears the texts kept in the
 * static Analysis; Dispose goes the same way back before the folder is removed. The expected
 * values of the tests follow from the rows in Write, so the two have to be changed together.
 */
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class TextTests : IDisposable
{
    private readonly FolderOfItsOwn _folder = new();

    public TextTests()
    {
        string root = IPath.Combine(Folders.Persistent, "tables");
        string file = $"{root}/{QNUtils.GetPlatformPath()}/Local.db";
        // SQLite creates a missing file but not a missing folder, so this comes before the
        // connection.
        FileHelper.CheckDirectory(file);
        using (TableConnection connection = SqliteLoder.CreateConnetion(file, OpenFlags.ReadWrite | OpenFlags.Create)) Write(new SQLiteService(connection));
        SqliteLoder.Load(root);
        AnalysisInTranslate.Analysis.Clear();
        AnalysisInTranslate.ChangeLanguage(ELanguage.English);
    }

    public void Dispose()
    {
        SqliteLoder.Load(BuiltContent.Folder);
        AnalysisInTranslate.Analysis.Clear();
        _folder.Dispose();
    }

    /// <summary>
    /// In row 1, ^common_12^ becomes 15.5, the value of Common row 12; the written \n becomes a
    /// line break, and in Chinese the space becomes a no-break space. In row 2, common_7 has no row
    /// and gives &lt;*7&gt;, a mark without a number gives 异常, and an unknown table gives
    /// &lt;*12&gt;. Without a text the id itself comes back.
    /// </summary>
    [Theory]
    [InlineData(ELanguage.English, 1, "after 15.5 s\nagain")]
    [InlineData(ELanguage.Chinese, 1, "15.5\u00a0秒后")]
    [InlineData(ELanguage.English, 2, "<*7>, 异常 and <*12>")]
    [InlineData(ELanguage.English, 3, "^^ of ^^")]
    [InlineData(ELanguage.English, 99, "99")]
    [InlineData((ELanguage)5, 1, "1")]
    public void TextsOfTheChosenLanguage(ELanguage language, int id, string expected)
    {
        AnalysisInTranslate.ChangeLanguage(language);
        Assert.Equal(expected, AnalysisInTranslate.GetTableInTranslate(id));
    }

    /// <summary>
    /// A single number fills both places, and without numbers the marks stay as they are.
    /// </summary>
    [Theory]
    [InlineData("5 of 100", "5", "100")]
    [InlineData("5 of 5", "5")]
    [InlineData("^^ of ^^")]
    public void NumbersFillTheOpenPlaces(string expected, params string[] numbers) =>
        Assert.Equal(expected, AnalysisInTranslate.GetTableInTranslate2(3, numbers));

    /// <summary>
    /// An English name of "0" falls back to the Chinese one. Folder type 100 gives null but a
    /// missing row gives an empty string, and the assertion tells these apart.
    /// </summary>
    [Theory]
    [InlineData(ELanguage.English, 1, "Img/Dynamic_Role/card")]
    [InlineData(ELanguage.English, 2, "Img/Dynamic_Role/hero_01")]
    [InlineData(ELanguage.Chinese, 2, "Img/Dynamic_Role/names")]
    [InlineData(ELanguage.English, 3, null)]
    [InlineData(ELanguage.English, 99, "")]
    public void ResourcePaths(ELanguage language, int id, string? expected)
    {
        AnalysisInTranslate.ChangeLanguage(language);
        Assert.Equal(expected, AnalysisInTranslate.GetResourcePath(id));
    }

    private static void Write(SQLiteService database)
    {
        foreach (Type table in new[] { typeof(Translate), typeof(Common), typeof(Resourcetration) }) database.CreateDBByType(table);
        database.InsertTable(new Translate[]
        {
            new() { Id = 1, English = "after ^common_12^ s\\nagain", Chinese = "^common_12^ 秒后" },
            new() { Id = 2, English = "^common_7^, ^abc^ and ^other_12^" },
            new() { Id = 3, English = "^^ of ^^" },
        });
        database.InsertDB(new Common { Id = 12, Value = 15.5 });
        database.InsertTable(new Resourcetration[]
        {
            new() { Id = 1, FolderType = 41, SimplyChineseResource = "card", EnglishResource = "0" },
            new() { Id = 2, FolderType = 41, SimplyChineseResource = "names" },
            new() { Id = 3, FolderType = 100 },
        });
    }
}
