using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class ObjectUtilityTests
{
    [Fact]
    public void A_record_becomes_one_of_another_type()
    {
        Hero hero = ObjectUtility.CopySameFieldsObject<Hero>(new NetHero
        {
            id = 7, name = "Gusto", place = new NetPlace { x = 3 }, visited = [new NetPlace { x = 1 }, new NetPlace { x = 2 }],
        });
        Assert.Equal((7, 3, 0), (hero.id, hero.place!.x, hero.level));
        Assert.Equal([1, 2], hero.visited!.Select(place => place.x));
    }

    [Fact]
    public void A_list_that_did_not_come_is_told_and_left_out()
    {
        List<string> lines = [];
        void Keep(LogLine line) => lines.Add(line.Text);
        Log.Written += Keep;
        Assert.Null(ObjectUtility.CopySameFieldsObject<Hero>(new NetHero()).visited);
        Log.Written -= Keep;
        Assert.Contains("visited服务端数据为null", lines);
    }

    private sealed class NetPlace
    {
        public int x;
    }

    private sealed class NetHero
    {
        public int id;
        public string? name;
        public NetPlace? place;
        public NetPlace[]? visited;
    }

    private sealed class Place
    {
        public int x = 0;
    }

    private sealed class Hero
    {
        public int id = 0, level = 0;
        public Place? place = null;
        public Place[]? visited = null;
    }
}
