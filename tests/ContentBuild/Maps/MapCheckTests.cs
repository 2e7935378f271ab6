using Valley.ContentBuild;

namespace Valley.Tests.ContentBuild;

public sealed class MapCheckTests : IDisposable
{
    private readonly ContentFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData("map_json_1", "EWild,-14,27,", "EWild,-56.47,-17.18,", "can't be reached")]
    [InlineData("map_json_1", "EPortal,-29,31,,Portal,,,20,", "EPortal,-29,31,,Portal,,,21,", "a portal needs exactly one other")]
    [InlineData("map_json_1", "EDefTower,-19,16,,BlueTower,RedTower,90,5001", "EDefTower,-19,16,,BlueTower,RedTower,90,5999", "there is no Monsterattribute 5999")]
    [InlineData("map_json_1", "EGrass,-6,16,,Grass01,,,,,,6,3,", "EGrass,-6,16,,Grass01,,,,,,,,", "an area needs a width and a height")]
    [InlineData("map_json_1", "EScarecrow,-49,22,,Scarecrow,", "EScarecrow,-49,22,,,", "no element looks like \"\"")]
    [InlineData("map_json_1", "Grove,-43.93,-19.68,2.81,", "Grove,-43.93,-19.68,281,", "nothing reaches further than the 120 m of the map")]
    [InlineData("map_json_1", "Lantern,-39,4.4,", "7,-39,4.4,", "nothing is called \"7\"")]
    [InlineData("map_json_1", "Kerb,-3.5,-19.5,", "Woods,-22,0,,,,,,,,2,78,\nKerb,-3.5,-19.5,", "there is no way from one side to the other")]
    [InlineData("map_json_2", "EAirWall,-10.5,0,,Ready_Wall01,,90,,,,1,20", "EAirWall,-10.5,0,,Ready_Wall01,,90,,,,1,16", "the wall leaks")]
    [InlineData("map_json_2", "v1_Center,,,11,,,6,6", "v1_Center,,,11,,,8,8", "the point is taken within 3 m")]
    public void MapThatCannotBePlayedIsRefused(string map, string old, string text, string expected)
    {
        _folder.Replace($"content/maps/{map}.csv", old, text);
        Assert.Contains(_folder.Builder(new MapPacker()).Build(), fault => fault.Text.Contains(expected));
    }

    /// <summary>Nothing on a map of unknown size is too large.</summary>
    [Fact]
    public void FaultInTheFirstLineIsToldThereAlone()
    {
        _folder.Replace("content/maps/map_json_1.csv", ",120,80,", ",120,");
        IReadOnlyList<Fault> faults = _folder.Builder(new MapPacker()).Build();
        Assert.NotEmpty(faults);
        Assert.All(faults, fault => Assert.Equal(2, fault.Line));
    }

    [Fact]
    public void TutorialFenceMustHold()
    {
        _folder.Replace("content/tables/Noviceresource.battle.csv", "[", "[1");
        Assert.Contains(_folder.Builder(new MapPacker()).Build(), fault => fault.Path.EndsWith("Novice.battle.csv") && fault.Text == "the fence leaks");
    }
}
