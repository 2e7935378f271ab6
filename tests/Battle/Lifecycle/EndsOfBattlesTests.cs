/*
 * Leaves battles at many points, from just opened to fully decided, and checks that nothing
 * carries over to the next. Load opens a battle and runs its loading steps, Fight also starts it
 * and plays 500 ms, and each ending in _ends builds on these. After every ending the same scripted
 * battle is fought, and its digest must equal that of the first. All of this goes through the
 * static MobaGameSys.instance, so a reference to the ended battle must be taken before the next
 * one opens.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>However one battle ends, the next is fought as if it were the first.</summary>
public class EndsOfBattlesTests
{
    /// <summary>
    /// With twelve endings, each comes up at least eight times.
    /// </summary>
    private const int Battles = 100;

    /// <summary>Every step in which a battle can be left or fail, and what the log may say of it.</summary>
    private static readonly (Action End, string? Complaint)[] _ends =
    [
        (() => MobaGameSys.Open(), null),
        (() => Load(steps: 1), null),
        (() => { Load(steps: 5); MobaGameSys.instance.AbnormalUnLoadGame(); }, null),
        (LoadWithoutMap, null),
        (() => Load(), null),
        (() => { Load(); MobaGameSys.instance.UnLoadGame(); MobaGameSys.instance.Start(); }, null),
        (() => Fight(new FaultyDrive(failsAtStart: true)), "breaks off"),
        (() => Fight(), null),
        (() => { Fight(); MobaGameSys.instance.UnLoadGame(); }, null),
        (() => { Fight(); MobaGameSys.instance.ReqGameEnd(ECamp.ERed); Run(600); }, null),
        (() => { Fight(new FaultyDrive(failsAtStart: false)); MobaGameSys.instance.AbnormalUnLoadGame(); }, "step of the battle's end"),
        (() => { Fight(witness: new FullDisk()); MobaGameSys.instance.UnLoadGame(); }, "The disk is full"),
    ];

    [Fact]
    public void ABattleMayEndInEveryStepAHundredTimes()
    {
        using Headless around = new();
        // The reference comes from a battle fought before any of the endings has run.
        ulong first = Digest();
        List<WeakReference> over = [];
        for (int i = 0; i < Battles; i++)
        {
            (Action end, string? complaint) = _ends[i % _ends.Length];
            using LogCatcher log = new();
            end();
            // Has to come before Digest, which opens a new battle and changes the instance.
            over.Add(Remember());
            Assert.True(first == Digest(), $"The battle after end {i % _ends.Length} goes another way");
            // Without an expected complaint any logged error fails. The fight inside Digest is
            // covered as well, since the log is still being caught.
            Assert.All(log.Errors, error => Assert.Contains(complaint ?? "no error at all", error));
            Assert.Equal(complaint is null, log.Errors.Count == 0);
        }

        // Only weak references to the ended battles are held here, so one that survives the
        // collection is still referenced from somewhere. The battle open now is the one Digest
        // fought last, which is not in the list.
        GC.Collect();
        Assert.DoesNotContain(over, static battle => battle.IsAlive);
    }

    [Fact]
    public void TheFirstDecisionHoldsUntilTheServerSaysOtherwise()
    {
        using Headless around = new();
        Fight();
        MobaGameSys.instance.ReqGameEnd(ECamp.ERed);
        // A second request must not replace the first decision, whereas the verdict that follows
        // does.
        MobaGameSys.instance.ReqGameEnd(ECamp.EBlue);
        Assert.Equal(ECamp.ERed, MobaGameSys.instance.EndGameCamp);
        MobaGameSys.instance.TakeVerdict(ECamp.EBlue);
        Assert.Equal(ECamp.EBlue, MobaGameSys.instance.EndGameCamp);
        Assert.False(MobaGameSys.Open().IsDecided);
    }

    [Fact]
    public void WhatHangsOnABattleEndsWithIt()
    {
        using Headless around = new();
        MobaGameSys battle = MobaGameSys.Open();
        Guest guest = battle.Part<Guest>();
        Assert.Same(guest, battle.Part<Guest>());
        Pond pond = new();
        battle.Scene.AddArea(pond);
        battle.UnLoadGame();
        // Unloading twice must end the part and the area only once.
        battle.UnLoadGame();
        Assert.Equal((1, 1), (guest.Ends, pond.Ends));
        // An unloaded battle still returns the part it had instead of creating a new one.
        Assert.Same(guest, battle.Part<Guest>());
        Assert.NotSame(guest, MobaGameSys.Open().Part<Guest>());
    }

    /// <summary>How a battle of three seconds in which everybody fights goes.</summary>
    private static ulong Digest()
    {
        // The fixed seed and duration make the digest comparable from one battle to the next.
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 4));
        Run(3000);
        BattleState state = new();
        state.Take();
        return state.Digest;
    }

    /// <summary>
    /// Kept out of line so that no strong reference to the battle lingers in the caller's frame,
    /// which could keep it alive through the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Remember() => new(MobaGameSys.instance);

    private static void Run(int milliseconds)
    {
        // Advances in whole logic frames, so a duration that is not a multiple of the frame length
        // is rounded up.
        for (int time = 0; time < milliseconds; time += FrameSyncSys.LOGIC_FRAME_DELTA) ScriptedBattle.Step();
    }

    private static void Load(int steps = int.MaxValue)
    {
        IEnumerator load = MobaGameSys.Open().LoadSteps(true, EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 1));
        // The count is tested first, so Load(steps: 1) advances the loading once and leaves the
        // enumerator unfinished. The default runs it to its end.
        while (steps-- > 0 && load.MoveNext())
        {
        }
    }

    private static void LoadWithoutMap()
    {
        IBattleArt art = Stage.Art;
        // Art that returns null for everything makes loading throw. Stage.Art is static, so it is
        // put back for the battles that follow.
        Stage.Art = new BareArt(static _ => null);
        Assert.ThrowsAny<Exception>(() => Load());
        Stage.Art = art;
    }

    private static void Fight(DriveComponent? drive = null, IFrameWitness? witness = null)
    {
        Load();
        // A drive that fails in Init must not throw out of Start: the run below goes on and only
        // the log tells of it.
        MobaGameSys.instance.Start(drive, witness);
        Run(500);
    }

    /// <summary>
    /// The flag chooses exactly one place to fail, Init or Clear, so each ending meets a single
    /// fault.
    /// </summary>
    private sealed class FaultyDrive(bool failsAtStart) : DriveComponent
    {
        public override void Init()
        {
            if (failsAtStart) throw new IOException("No way to the server");
        }

        public override void Clear()
        {
            if (!failsAtStart) throw new IOException("The line is gone");
        }
    }

    private sealed class FullDisk : IFrameWitness, IDisposable
    {
        public void OnLocalInput(ELocalInput input, int arg1, int arg2)
        {
        }

        public void OnFrameDone(s2c_onFrame frame)
        {
        }

        /// <summary>
        /// Fails only when the battle lets go of its witness; until then it accepts inputs and
        /// frames silently.
        /// </summary>
        public void Dispose() => throw new IOException("The disk is full");
    }

    private sealed class Guest : IDisposable
    {
        /// <summary>
        /// A count rather than a flag, so that ending twice would show.
        /// </summary>
        public int Ends { get; private set; }

        public void Dispose() => Ends++;
    }

    /// <summary>An area as a module may bring it along.</summary>
    private sealed class Pond : BaseArea
    {
        public int Ends { get; private set; }

        public override void Clear() => Ends++;
    }
}
