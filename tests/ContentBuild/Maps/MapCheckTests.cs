using Valley.ContentBuild;

namespace Valley.Tests.ContentBuild;

public sealed class MapCheckTests : IDisposable
{
    private readonly ContentFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData("map_json_1", "EWild,-20,32,", "EWild,-10.67,37.75,", "can't be reached")]
    [InlineData("map_json_1", "EPortal,-40,38,,Portal,,,20,", "EPortal,-40,38,,Portal,,,21,", "a portal needs exactly one other")]
    [InlineData("map_json_1", "EDefTower,-25,20,,BlueTower,RedTower,90,5001", "EDefTower,-25,20,,BlueTower,RedTower,90,5999", "there is no Monsterattribute 5999")]
    [InlineData("map_json_1", "Kerb,-3.5,-23.5,", "Woods,-30,0,,,,,,,,2,98,\nKerb,-3.5,-23.5,", "there is no way from one side to the other")]
    [InlineData("map_json_2", "EAirWall,-10.5,0,,Ready_Wall01,,90,,,,1,20", "EAirWall,-10.5,0,,Ready_Wall01,,90,,,,1,16", "the wall leaks")]
    public void MapThatCannotBePlayedIsRefused(string map, string old, string text, string expected)
    {
        _folder.Replace($"content/maps/{map}.csv", old, text);
        Assert.Contains(_folder.Builder(new MapPacker()).Build(), fault => fault.Text.Contains(expected));
    }

    [Fact]
    public void TutorialFenceMustHold()
    {
        _folder.Replace("content/tables/Noviceresource.battle.csv", "[", "[1");
        Assert.Contains(_folder.Builder(new MapPacker()).Build(), fault => fault.Path.EndsWith("Novice.battle.csv") && fault.Text == "the fence leaks");
    }
}
