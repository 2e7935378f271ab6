/*
 * Plays a recorded battle again and checks that it comes out the same. The recording belongs to
 * the shared WholeBattle; Replay.Read takes it from a file or a stream, and Play returns null or
 * the first difference between recorded and played. Several tests copy it into memory with a
 * change, relying on its layout: one delimited ReplayHead, then delimited ReplayFrames. One replay
 * also runs in a second process, which shares no static state with this one.
 */
using System.Diagnostics;
using Google.Protobuf;
using UdpMsg;
using Valley.Battle;
using Valley.Proto;

namespace Valley.Tests.Battle;

/// <summary>The same frames give the same battle, whatever happens around it.</summary>
[Collection<WholeBattles>]
public class ReplayTests(WholeBattle battle)
{
    private const string FileVariable = "BATTLE_REPLAY";

    [Fact]
    public void ABattleGoesTheSameWayInEverySurrounding()
    {
        using Process other = StartInAProcessOfItsOwn();
        using (new Headless())
        {
            ScriptedBattle.Begin(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed: 3));
            // Stopping at 30 seconds leaves a battle unfinished, and nothing it leaves in the
            // shared instances may reach the replays below.
            while (FrameSyncSys.time < 30000 && ScriptedBattle.Step())
            {
            }
        }

        Assert.Null(Play("straight after another battle", framesReady: 1));
        Assert.Null(Play("caught up late", framesReady: int.MaxValue));
        RecordingStage stage = new();
        // Disposing a Headless clears the stage, so the failing screen can only be set after the
        // previous play, and it then lasts through the next one.
        Stage.Screen = new FaultyScreen();
        Assert.Null(Play("with a picture that fails", framesReady: 1));
        Assert.NotEmpty(stage.Calls);

        // Waiting only now lets the other process play its replay alongside those above.
        Assert.True(other.WaitForExit(60000));
        Assert.Equal(0, other.ExitCode);
    }

    /// <summary>
    /// Ordinary runs pass it over. StartInAProcessOfItsOwn asks for it by name and hands over the
    /// recording's path in the environment variable.
    /// </summary>
    [Fact(Explicit = true)]
    public void PlayTheGivenReplay()
    {
        using Headless around = new();
        Assert.Null(Replay.Read(Environment.GetEnvironmentVariable(FileVariable)!).Play());
    }

    [Fact]
    public void TheFirstDifferenceIsNamed()
    {
        // At 50 ms a frame this is two minutes into the battle. A changed angle shows only after
        // the next Move message and what follows from it, hence the leeway of 200 frames, or 10
        // seconds, below.
        const int changedFrame = 2400;
        using MemoryStream changed = new();
        using (FileStream original = File.OpenRead(battle.File)) Change(original, changed, changedFrame);

        changed.Position = 0;
        using Headless around = new();
        ReplayDifference? difference = Replay.Read(changed).Play();
        Assert.NotNull(difference);
        Assert.InRange(difference.Frame, changedFrame, changedFrame + 200);
        Assert.StartsWith("EHero", difference.Owner);
        Assert.NotEqual(difference.Recorded, difference.Played);
    }

    /// <summary>Every client plays the battle as somebody else.</summary>
    [Fact]
    public void WhoWatchesChangesNothing()
    {
        using MemoryStream changed = new();
        using (FileStream original = File.OpenRead(battle.File))
        {
            ReplayHead head = ReplayHead.Parser.ParseDelimitedFrom(original);
            // If the recorded watcher were not blue, choosing a red player would not change sides.
            Assert.Equal((int)ECamp.EBlue, head.Players.Single(player => player.Uid == head.UserId).Camp);
            head.UserId = head.Players.First(player => player.Camp == (int)ECamp.ERed).Uid;
            head.WriteDelimitedTo(changed);
            // Parsing the head consumed exactly one delimited message, so the frames follow
            // unchanged, byte for byte.
            original.CopyTo(changed);
        }

        changed.Position = 0;
        using Headless around = new();
        Assert.Null(Replay.Read(changed).Play());
    }

    [Fact]
    public void ADamagedRecordingIsNoSuccess()
    {
        using MemoryStream changed = new();
        using (FileStream original = File.OpenRead(battle.File))
        {
            ReplayHead.Parser.ParseDelimitedFrom(original).WriteDelimitedTo(changed);
            ReplayFrame frame = ReplayFrame.Parser.ParseDelimitedFrom(original);
            // One impossible value is enough. The remaining frames are not copied, so the failure
            // can only come from this one.
            frame.Changes[0] = int.MaxValue;
            frame.WriteDelimitedTo(changed);
        }

        changed.Position = 0;
        using LogCatcher log = new();
        using Headless around = new();
        Assert.Throws<InvalidDataException>(() => Replay.Read(changed).Play());
    }

    [Fact]
    public void ARecordingIsSmallAndReadUpToWhereItBreaksOff()
    {
        byte[] bytes = File.ReadAllBytes(battle.File);
        Assert.InRange(bytes.Length, 1, 2_000_000);
        int frames = Replay.Read(new MemoryStream(bytes)).FrameCount;
        // The cut may fall inside a frame, and frames differ in size, so half the bytes give only
        // roughly half the frames. An empty stream lacks even the head and is refused.
        Assert.InRange(Replay.Read(new MemoryStream(bytes, 0, bytes.Length / 2)).FrameCount, frames / 4, frames * 3 / 4);
        Assert.Throws<InvalidDataException>(() => Replay.Read(new MemoryStream()));
    }

    private ReplayDifference? Play(string surrounding, int framesReady)
    {
        using Headless around = new();
        ReplayDifference? difference = Replay.Read(battle.File).Play(framesReady);
        // The message carries the surrounding, so a failure tells which of the plays went apart.
        Assert.False(difference is not null, $"{surrounding}: {difference}");
        return difference;
    }

    private Process StartInAProcessOfItsOwn()
    {
        ProcessStartInfo start = new("dotnet") { RedirectStandardOutput = true };
        start.ArgumentList.Add(typeof(ReplayTests).Assembly.Location);
        // With "only", the runner takes explicit tests; otherwise it would pass over the one named
        // below, and its exit code would say nothing about the replay.
        start.ArgumentList.Add("-explicit");
        start.ArgumentList.Add("only");
        start.ArgumentList.Add("-method");
        start.ArgumentList.Add($"{typeof(ReplayTests).FullName}.{nameof(PlayTheGivenReplay)}");
        start.Environment[FileVariable] = battle.File;
        return Process.Start(start)!;
    }

    /// <summary>From that frame on one hero walks to another side.</summary>
    private static void Change(Stream original, Stream changed, int changedFrame)
    {
        ReplayHead.Parser.ParseDelimitedFrom(original).WriteDelimitedTo(changed);
        // Each parse takes one message with its length in front, so the position meets the length
        // right after the last frame.
        while (original.Position < original.Length)
        {
            ReplayFrame frame = ReplayFrame.Parser.ParseDelimitedFrom(original);
            if (frame.Frame.FrameId >= changedFrame)
            {
                foreach (frameMsg message in frame.Frame.Msg.Where(message => message.Optype == (int)InputType.Move)) message.Angle += 90;
            }

            frame.WriteDelimitedTo(changed);
        }
    }
}
