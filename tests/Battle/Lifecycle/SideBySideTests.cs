using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Threads with stages of their own fight beside the process's battle, and no battle hears of another.</summary>
public class SideBySideTests
{
    private const int Battles = 8, Frames = 4000;

    [Fact]
    public async Task EachBattleGoesAsItGoesAlone()
    {
        using Headless around = new();
        int[] seeds = [.. Enumerable.Range(1, Battles)];
        Task<ulong>[] apart = Array.ConvertAll(seeds, static seed => Task.Factory.StartNew(() => FightApart(seed), TaskCreationOptions.LongRunning));
        ulong beside = Fight(seed: 1);
        ulong[] together = await Task.WhenAll(apart);

        Assert.Equal(together[0], beside);
        Assert.Equal(Array.ConvertAll(seeds, Fight), together);
    }

    private static ulong FightApart(int seed)
    {
        Stage.SetApart(new BareArt(BuiltContent.ReadText));
        return Fight(seed);
    }

    /// <summary>How the first minutes of a battle go.</summary>
    private static ulong Fight(int seed)
    {
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.Mixed(seed));
        for (int frame = 0; frame < Frames; frame++) ScriptedBattle.Step();
        BattleState state = new();
        state.Take();
        return state.Digest;
    }
}
