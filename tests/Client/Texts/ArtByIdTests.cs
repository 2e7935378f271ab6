using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class ArtByIdTests : EngineTest
{
    public ArtByIdTests()
    {
        BuiltContent.OpenTables();
        OpenArt();
    }

    [Fact]
    public void EveryNameInTheTablesLoads()
    {
        string[] missing = [.. SqliteHelper.DB.GetTable<Resourcetration>()
            .DistinctBy(row => (row.FileType, row.FolderType))
            .Where(row => AnalysisInTranslate.GetResourceObj(row.Id) is null)
            .Select(row => $"{row.Id} {AnalysisInTranslate.PathOf(row)}")];
        Assert.Empty(missing);
    }

    /// <summary>Most of them are written by the content build, which only learns here what the game doesn't know.</summary>
    [Fact]
    public void EveryPackedTemplateIsUnderstood()
    {
        GameCode.Use();
        List<LogLine> lines = [];
        Log.Written += lines.Add;
        ManifestConfig manifest = new(File.ReadAllText(Path.Combine(BuiltContent.Folder, "Art", "Config.json")));
        foreach (ManifestItem item in manifest.Manifest_NameKey.Values.Where(item => item.Type == AssetTypeEnum.ObjectTemplate))
            BResources.Load<Template>(item.Name[BResources.ResourcePath.Length..^".prefab".Length]);
        Log.Written -= lines.Add;
        Assert.Empty(lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text));
    }

    [Fact]
    public void UnknownPortraitShowsTheFirstOne() =>
        Assert.Same(BResources.Load<Sprite>("Img/Dynamic_headPortrait/Portrait01"), AnalysisInTranslate.GetPlayerHeadSprite(-5));

    [Fact]
    public void GradesHaveNamesAndColours()
    {
        AnalysisInTranslate.ChangeLanguage(ELanguage.English);
        Assert.Equal("Epic", QualityTableTool.GetName(4));
        Assert.Equal(-1, QualityTableTool.GetNameID(99));
        Assert.Equal(Color.FromRgb(0xC37DE3), QualityTableTool.GetColor(4));
    }
}
