/*
 * Checks that SeededRandom draws the same numbers as the runtime's seeded Random, and that
 * PvpTool.InitRandom resets both the numbers and the id counters.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class PvpToolTests
{
    /// <summary>The runtime still carries this generator for whoever gives it a seed: an independent witness.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(20260101)]
    [InlineData(-77)]
    [InlineData(2000000000)]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void TheSequenceIsThatOfTheKnownGenerator(int seed)
    {
        SeededRandom random = new(seed);
        Random witness = new(seed);
        // The three kinds of draw alternate, so one that used up too many or too few samples would
        // shift all that follow. The full int range matters here, as the runtime takes two samples
        // for it.
        for (int i = 0; i < 500; i++)
        {
            Assert.Equal(witness.Next(-5, 1000), random.Next(-5, 1000));
            Assert.Equal(witness.Next(360), random.Next(360));
            Assert.Equal(witness.Next(int.MinValue, int.MaxValue), random.Next(int.MinValue, int.MaxValue));
        }
    }

    [Fact]
    public void EveryBattleStartsItsNumbersAnew()
    {
        PvpTool.InitRandom(5);
        int[] first = Draw();
        PvpTool.InitRandom(5);
        Assert.Equal(first, Draw());
        Assert.Equal((1, 1, 1, 1), (first[0], first[1], first[2], first[3]));
        Assert.Equal(5, first[4]);
        // Counted since the second InitRandom: two unit ids, one buff id and three random draws,
        // of which the empty range 5 to 5 is one.
        Assert.Equal("startUnitId:2 startBuffId:1 randomCount:3\n", PvpTool.GetPvpToolState());

        static int[] Draw() =>
        [
            PvpTool.GenerateUnitId(), PvpTool.GenerateBuffId(), PvpTool.GenerateStateId(), PvpTool.GeneratePetAvatarId(),
            PvpTool.Random(5, 5), PvpTool.Random(0, 360), PvpTool.Random(1000), PvpTool.GenerateUnitId(),
        ];
    }
}
