using System.Text;
using Valley.ContentBuild;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.ContentBuild;

public sealed class BuildTests : IDisposable
{
    private readonly ContentFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void FaultsOfSeveralFilesComeInOneRunWithTheirPlaces()
    {
        _folder.Replace("content/tables/Common.battle.csv", "2,first blueprints: how many,2", "2,first blueprints: how many,two");
        _folder.Replace("content/tables/Hero.heroes.csv", "\n1002,", "\n1001,");
        _folder.Replace("content/maps/map_json_2.csv", "EMachine,", "EMachin,");
        string[] faults = [.. _folder.Builder(new TablePacker(), new MapPacker()).Build().Select(fault => fault.ToString())];
        Assert.Contains("content/tables/Common.battle.csv(3,30): error Value: \"two\" is no number", faults);
        Assert.Contains("content/maps/map_json_2.csv(5,1): error nothing is called \"EMachin\"", faults);
        Assert.Contains(faults, fault => fault.StartsWith("content/tables/Hero.heroes.csv(3,1): error Hero 1001 stands also at content/tables/Hero.heroes.csv(2)"));
    }

    /// <summary>At home his folder names him who packs the game for others.</summary>
    [Fact]
    public void AReleasedProgramDoesNotTellWhereItWasMade()
    {
        string folder = Path.Combine(BuiltContent.ProjectRoot, "tools", "ContentBuild");
        Assert.DoesNotContain(folder, File.ReadAllText(Path.Combine(folder, "bin/Release/net10.0/Valley.ContentBuild.dll")));
    }

    [Fact]
    public void ASkillMustHaveTheTimeToFireAllItsShots()
    {
        _folder.Set("Skillinfo.skills.csv", 10002, nameof(Skillinfo.SkillActTotalTime), "1");
        Fault fault = Assert.Single(_folder.Builder(new TablePacker()).Build());
        Assert.StartsWith("skill 10002 fires for", fault.Text);
    }

    [Theory]
    [InlineData("Skillinfo.skills.csv", 106, "SkillType", "99", "there is no skill of type 99")]
    [InlineData("Buffinfo.skills.csv", 1011, "BuffType", "250", "there is no buff of type 250")]
    [InlineData("Buffinfo.skills.csv", 1011, "BuffArgs", "[10051]", "a buff of type 107 takes 3 arguments, not 1")]
    [InlineData("Item.lobby.csv", 110102, "ItemTypeValue", "[1,9]", "there is no Heroskin 9")]
    [InlineData("Drouout.lobby.csv", 21, "DropGroup1", "[999,1]", "nothing can be drawn from group 999")]
    [InlineData("Drouout.lobby.csv", 1200003, "Id", "1200033", "Drouout does not tell what is in it", "Item.lobby.csv")]
    [InlineData("Taskgame.lobby.csv", 14, "TaskTypeValue", "[1]", "a task of kind 19 also names a class, hero or pet")]
    [InlineData("Hero.heroes.csv", 1001, "HeroSkin", "[]", "a hero needs a skin")]
    [InlineData("Heroattribute.battle.csv", 100102, "Level", "1", "level 1 of hero 1001 stands twice")]
    [InlineData("Heroattribute.battle.csv", 100101, "Level", "16", "Heroattribute has no level 1 of this hero", "Hero.heroes.csv")]
    [InlineData("Hero.heroes.csv", 1001, "Speed", "3500", "Heroattribute begins with 3600")]
    [InlineData("Activityaward.lobby.csv", 508, "Goods", "1100009", "Goods: there is no Item 1100009")]
    [InlineData("Activityaward.lobby.csv", 110, "Activity", "5", "9 rows of Activityaward belong to this activity, but it takes 10", "Activityinfo.lobby.csv")]
    [InlineData("Activityinfo.lobby.csv", 5, "Draws", "0", "Draws must say with which draw the great prize comes")]
    [InlineData("Activitytask.lobby.csv", 3, "TaskType", "12", "nobody counts tasks of type 12")]
    [InlineData("Activityexchange.lobby.csv", 3, "CostNum", "[5]", "CostNum must say how many of each of the 2 goods")]
    [InlineData("Firstrecharge.lobby.csv", 3, "Id", "4", "gifts for top-ups are numbered from 1 to 3")]
    [InlineData("Giftcode.lobby.csv", 2, "Code", "Turret", "a code is written in capitals")]
    public void ValuesThatMakeNoSenseAreNamed(string file, int id, string column, string value, string expected, string? at = null)
    {
        _folder.Set(file, id, column, value);
        Assert.Contains(_folder.Builder(new TablePacker()).Build(), fault => fault.Path.EndsWith(at ?? file) && fault.Text == expected);
    }

    [Fact]
    public void AWordPictureWithoutItsLookAndAMapWithoutItsSignAreNamed()
    {
        _folder.Write("content/words/words.csv", "Name,Look,Chinese,English\ncaption,lout,技能,Skills"u8.ToArray());
        _folder.Write("content/words/maps.csv", "Name,Sign,Chinese map,Chinese kind,English map,English kind\nbutton,tower,训练营,边玩边学,Camp,Learn"u8.ToArray());
        Assert.Equal(["content/words/maps.csv(2,8): error there is no sign \"tower\"", "content/words/words.csv(2,9): error there is no look \"lout\""],
            _folder.Builder(new WordPacker(), new MapButtonPacker()).Build().Select(fault => fault.ToString()).Order());
    }

    [Fact]
    public void ALevelCannotHaveTwoPrices()
    {
        _folder.Replace("content/tables/Herodebrisup.heroes.csv", "2,3,20,300", "1,3,20,300");
        Assert.Equal("content/tables/Herodebrisup.heroes.csv(3,1): error level 1 stands twice", Assert.Single(_folder.Builder(new TablePacker()).Build()).ToString());
    }

    [Theory]
    [InlineData("", "(2,4): error \"words\" has no word picture: set its resource, an id of Resourcetration")]
    [InlineData("<Set resource=\"1\" />", "(2,30): error there is no Resourcetration 1")]
    [InlineData("<Set words=\"zoo\" />", "(2,30): error there is no Sprite \"Img/Dynamic_TranslatableImage/zoo\"")]
    [InlineData("<Set resource=\"30807008\" />", null)]
    public void AButtonWithoutItsWordPictureIsNamed(string words, string? expected)
    {
        const string Page = "content/templates/Page.xml";
        _folder.Write("content/styles.xml", "<Styles />"u8.ToArray());
        _folder.Write("content/templates/Entry.xml", "<Image name=\"words\"><Add type=\"WordPicture\" /></Image>"u8.ToArray());
        _folder.Write(Page, Encoding.UTF8.GetBytes($"<Node>\n  <Use template=\"Entry\">{words}</Use>\n</Node>"));
        Assert.Equal(expected is null ? [] : [Page + expected], _folder.Builder(new TemplatePacker()).Build().Select(fault => fault.ToString()));
    }

    [Fact]
    public void AWrongHeaderIsToldWithoutItsConsequences()
    {
        _folder.Replace("content/tables/Skillinfo.skills.csv", "Id,", "Idd,");
        ContentBuilder builder = _folder.Builder(new TablePacker(), new MapPacker());
        Assert.All(builder.Build(), fault => Assert.Equal(1, fault.Line));
    }

    [Fact]
    public void AFaultIsToldWithoutTheErrorsThatItCausesElsewhere()
    {
        _folder.Set("Noviceresource.battle.csv", 1, "Initial", "[17]");
        ContentBuilder builder = _folder.Builder(new TablePacker(), new GuidePacker());
        Assert.Equal("Initial needs a column and a row of the map", Assert.Single(builder.Build()).Text);
        Assert.Equal(1, builder.Consequences);
    }

    [Fact]
    public void OnlyWhatChangedIsPackedAgain()
    {
        IContentPacker[] packers = [new TablePacker(), new MapPacker()];
        Assert.Equal(2, RunsOf(_folder.Builder(packers)));
        Assert.Equal(0, RunsOf(_folder.Builder(packers)));
        _folder.Replace("content/maps/map_json_2.csv", "a court", "the court");
        Assert.Equal(1, RunsOf(_folder.Builder(packers)));
        File.Delete(Path.Combine(_folder.Output, "Local.db"));
        Assert.Equal(1, RunsOf(_folder.Builder(packers)));
        File.WriteAllText(Path.Combine(_folder.Output, "packed.json"), "{");
        Assert.Equal(2, RunsOf(_folder.Builder(packers)));
    }

    [Fact]
    public void LastGoodVersionStaysUntilTheFaultIsMended()
    {
        Assert.Empty(_folder.Builder(new TablePacker()).Build());
        _folder.Replace("content/tables/Common.battle.csv", "Value", "Vale");
        Assert.NotEmpty(_folder.Builder(new TablePacker()).Build());
        Assert.True(File.Exists(Path.Combine(_folder.Output, "Local.db")));
        Assert.NotEmpty(_folder.Builder(new TablePacker()).Build());
    }

    [Fact]
    public void TwoJobsCannotMakeTheSameAsset()
    {
        Fault fault = Assert.Single(_folder.Builder(new Copies()).Build());
        Assert.Equal("b(1,1): error another file makes Assets/ResourceArt/Runtime/note.txt too", fault.ToString());
    }

    [Fact]
    public void AFaultDoesNotHideWhatElseIsMissing()
    {
        string[] faults = [.. _folder.Builder(new TornWindow()).Build().Select(fault => fault.ToString())];
        Assert.Equal(["window(3,1): error there is no component", "window(5,1): error there is no picture"], faults);
    }

    private static int RunsOf(ContentBuilder builder)
    {
        Assert.Empty(builder.Build());
        return builder.Runs;
    }

    private sealed class Copies : IContentPacker
    {
        public IEnumerable<PackJob> FindJobs(ContentSource content) => new[] { "a", "b" }.Select(name =>
            new PackJob(name, [], output => output.Asset("note.txt", Encoding.UTF8.GetBytes(name), AssetTypeEnum.TextFile)));
    }

    /// <summary>A window with one fault of its own and one picture that nobody makes.</summary>
    private sealed class TornWindow : IContentPacker
    {
        public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("window", [], output =>
        {
            output.Fault(new Fault("window", 3, 1, "there is no component"));
            output.Asset("window.prefab", [], AssetTypeEnum.ObjectTemplate, new PackedNeed("nobody.png", new Fault("window", 5, 1, "there is no picture")));
        })];
    }
}
