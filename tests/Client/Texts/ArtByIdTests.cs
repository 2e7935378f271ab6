using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class ArtByIdTests : IDisposable
{
    public ArtByIdTests()
    {
        GameLoop.Reset();
        BuiltContent.OpenTables();
        new Node("QNFrame").Add<RoutineRunner>();
        bool isLoaded = false;
        BResources.Init(BuiltContent.Folder, () => isLoaded = true);
        for (int i = 0; i < 10 && !isLoaded; i++) GameLoop.Run(0.02f);
        Assert.True(isLoaded);
    }

    public void Dispose() => BResources.Loader = null;

    [Fact]
    public void EveryNameInTheTablesLoads()
    {
        string[] missing = [.. SqliteHelper.DB.GetTable<Resourcetration>()
            .DistinctBy(row => (row.FileType, row.FolderType))
            .Where(row => AnalysisInTranslate.GetResourceObj(row.Id) is null)
            .Select(row => $"{row.Id} {AnalysisInTranslate.PathOf(row)}")];
        Assert.Empty(missing);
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
