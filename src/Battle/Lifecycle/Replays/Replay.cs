/*
 * Reads a recording and plays it through the real battle code, comparing the state after each
 * frame. Read parses a head and then the frames behind it; Play loads a battle from the head,
 * starts it with a ReplayDrive and a ReplayCheck, and feeds it frames and local inputs. It works
 * on shared instances such as FrameSyncSys and InputSys, so one replay must end before the next
 * begins. CreateHead and Load are counterparts: what one writes the other must read.
 */
using System.Collections;
using Google.Protobuf;
using UdpMsg;
using Valley.Foundation;
using Valley.Proto;

namespace Valley.Battle;

/// <summary>A recorded battle. Played again, it must take the same way in every frame.</summary>
public sealed class Replay
{
    private readonly ReplayHead _head;
    private readonly List<ReplayFrame> _frames;

    private Replay(ReplayHead head, List<ReplayFrame> frames)
    {
        _head = head;
        _frames = frames;
    }

    public int FrameCount => _frames.Count;

    public static Replay Read(string file)
    {
        using FileStream stream = File.OpenRead(file);
        return Read(stream);
    }

    /// <summary>A recording that breaks off, because the program did, is good up to there.</summary>
    public static Replay Read(Stream stream)
    {
        ReplayHead head = ReadHead(stream);
        List<ReplayFrame> frames = [];
        try
        {
            while (stream.Position < stream.Length) frames.Add(ReplayFrame.Parser.ParseDelimitedFrom(stream));
        }
        catch (InvalidProtocolBufferException)
        {
            // Frames count from 0: after 5 whole frames the last good one is 4.
            Log.Warning($"The recording breaks off after frame {frames.Count - 1}");
        }

        return new Replay(head, frames);
    }

    /// <summary>
    /// Plays the battle and returns the first difference, or nothing. So many frames lie ready at a time: many make the
    /// battle catch up, as after a lost connection.
    /// </summary>
    public ReplayDifference? Play(int framesReady = 1, Action<int, ulong>? onDigest = null)
    {
        MobaGameSys battle = MobaGameSys.Open();
        // Runs all loading steps to their end at once, because the battle is started right below.
        for (IEnumerator load = Load(battle); load.MoveNext();)
        {
        }

        ReplayCheck check = new(_frames, onDigest);
        battle.Start(new ReplayDrive(), check);
        foreach (ReplayFrame record in _frames)
        {
            FrameSyncSys.instance.AddLogicFrame(record.Frame);
            // Frames without inputs may pile up: with framesReady 3, a gap of 2 between NetFrame
            // and CurFrame waits and a gap of 3 runs. A frame with inputs doesn't wait, since the
            // frames before it must be done before its inputs are given.
            if (record.Inputs.Count == 0 && FrameSyncSys.instance.NetFrame - FrameSyncSys.instance.CurFrame < framesReady) continue;
            RunReady(battle, check);
            foreach (ReplayInput input in record.Inputs)
            {
                // The recorder files an input under the next frame to finish, so it is given here
                // after the earlier frames have run and before its own does.
                InputSys.instance.ReqLocalInput((ELocalInput)input.Input, input.Arg1, input.Arg2);
            }

            if (check.Difference is not null) break;
        }

        // A frame runs when the next has arrived, so the last one needs a successor.
        FrameSyncSys.instance.AddLogicFrame(new s2c_onFrame { FrameId = _frames.Count });
        RunReady(battle, check);
        // Comes before the check below, so that the battle is closed even if that throws.
        battle.UnLoadGame();
        // No difference counts as a match only if all frames were compared. With 90 of 100
        // checked, the message names frame 89 as the last.
        if (check.Difference is null && check.CheckedFrames < _frames.Count)
        {
            throw new InvalidDataException($"The recording is damaged: it can be compared up to frame {check.CheckedFrames - 1} only");
        }

        return check.Difference;
    }

    private static ReplayHead ReadHead(Stream stream)
    {
        try
        {
            return ReplayHead.Parser.ParseDelimitedFrom(stream);
        }
        catch (InvalidProtocolBufferException fault)
        {
            throw new InvalidDataException("This is no recording of a battle, or the program ended before the battle began", fault);
        }
    }

    internal static ReplayHead CreateHead(MobaGameSys battle, BattleStart? start)
    {
        ReplayHead head = new()
        {
            Mode = (int)battle.EBattleGameMode,
            IsLocal = battle.IsLocal,
            UserId = start?.UserId ?? 0,
            RandomSeed = start?.RandomSeed ?? 0,
        };
        // A battle without a start is written as its sandbox settings and leaves Players empty.
        // Load takes the empty list as the sign that there was no start.
        if (start is null) head.Sandbox = Json.Write(battle.Sandbox);
        else head.Players.Add(start.PlayerInfos.Select(player => player.ToMessage()));
        return head;
    }

    /// <summary>
    /// Stops at the first difference, since later frames would only carry it on.
    /// </summary>
    private static void RunReady(MobaGameSys battle, ReplayCheck check)
    {
        while (FrameSyncSys.instance.CurFrame < FrameSyncSys.instance.NetFrame && check.Difference is null) battle.OnFrameUpdate(0);
    }

    private IEnumerator Load(MobaGameSys battle)
    {
        BattleStart? start = _head.Players.Count == 0 ? null : new BattleStart
        {
            RandomSeed = _head.RandomSeed,
            UserId = _head.UserId,
            PlayerInfos = [.. _head.Players.Select(player => new PlayerInfo(player))],
        };
        return battle.LoadSteps(_head.IsLocal, (EBattleMode)_head.Mode, start, Json.TryRead<SandboxSettings>(_head.Sandbox));
    }
}
