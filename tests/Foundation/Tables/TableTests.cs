/*
 * Checks reading from the built tables: how conditions take their values and how cells become
 * numbers, texts and lists. The constructor opens the tables before each test, and Query asks the
 * database for a query at each use, so conditions are not carried from one assertion to the next.
 */
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class TableTests
{
    public TableTests() => BuiltContent.OpenTables();

    private static RowQuery Query => SqliteHelper.DB.GetTableRuntime();

    [Fact]
    public void ReadsRowWithNumbersTextsAndLists()
    {
        Skillinfo row = Assert.Single(Query.Where("Id='{0}'", 11).ToSearch<Skillinfo>("*"));
        Assert.Equal("炮塔攻击", row.sss);
        Assert.Equal(6500, row.SkillDistance);
        Assert.Equal([1, 32, 8, 16, 4, 64, 2], row.TargetType2);
        // An empty cell has to give an empty list; null would fail here.
        Assert.Empty(row.BuffIds);
    }

    /// <summary>
    /// Pasted in as text, the value would give Id='0' or '1'='1', which is true for all rows. No
    /// row may come back, so it has to be compared as one value.
    /// </summary>
    [Fact]
    public void ValueCannotChangeTheCondition() =>
        Assert.Empty(Query.Where("Id='{0}'", "0' or '1'='1").ToSearch<Hero>("*"));

    [Fact]
    public void ConditionsWithSeveralValues()
    {
        Heroattribute row = Assert.Single(Query.Where("HeroId={0} and Level={1}", 1003, 2).ToSearch<Heroattribute>("*"));
        Assert.Equal((1003, 2), (row.HeroId, row.Level));
        Assert.Equal([1001, 1003], Query.WhereOr("Id", "=", [1001, 1003]).ToSearch<Hero>("*").Select(hero => hero.Id));
        Assert.Equal([1002], Query.WhereAnd("Id", ">", [1000, 1001]).WhereAnd("Id", "=", [1002]).ToSearch<Hero>("*").Select(hero => hero.Id));
    }

    [Theory]
    [InlineData("Id='{0}'", "11")]
    [InlineData("Id in (8,{0})", "11")]
    [InlineData("Id IN ({0})", "8,11")]
    [InlineData("sss like '%{0}%' and Id<20", "塔攻")]
    [InlineData("sss='炮塔{0}' and Id<20", "攻击")]
    public void ValueMayStandInAListOrInALongerText(string condition, string value) =>
        Assert.Contains(11, Query.Where(condition, value).ToSearch<Skillinfo>("*").Select(row => row.Id));

    [Fact]
    public void RowsBelongToTheCaller()
    {
        Hero first = Query.Where("Id={0}", 1001).ToSearch<Hero>("*")[0];
        // Changes the list of a row already handed out; the next query must still give a filled
        // one, so the two rows cannot share it.
        first.HeroSkin.Clear();
        Assert.NotEmpty(Query.Where("Id={0}", 1001).ToSearch<Hero>("*")[0].HeroSkin);
    }
}
