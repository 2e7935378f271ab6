using System.Collections;
using System.Collections.Concurrent;
using CsMsg;
using UdpMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// The scripted heroes of one battle. They see it as every client does: a simulation of their own runs the same frames,
/// on its own thread, and what they do goes into the next one.
/// </summary>
internal sealed class ScriptedCrew : IDisposable
{
    private const int MicrosecondsOfAFrame = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;

    /// <summary>A second.</summary>
    private const int FramesOfAHope = 1000 / FrameSyncSys.LOGIC_FRAME_DELTA;

    private static readonly int[] _sides = [(int)ECamp.EBlue, (int)ECamp.ERed];

    private readonly World _world;
    private readonly BattleRoom _room;
    private readonly BlockingCollection<Action> _work = [];
    private readonly Thread _thread;
    private readonly List<(Seat Seat, ScriptedHero Script)> _heroes = [];

    /// <summary>The sides without hope. Replaced as a whole: it is read from the server's thread.</summary>
    private volatile int[] _hopeless = [];

    /// <param name="preparation">What all battles need, and the first of them may have to wait for.</param>
    public ScriptedCrew(World world, BattleRoom room, Task preparation)
    {
        _world = world;
        _room = room;
        Seat[] empty = [.. room.Seats.Where(seat => seat.Person is null)];
        _work.Add(preparation.Wait);
        _work.Add(() => Begin(empty));
        _thread = new Thread(Run) { IsBackground = true, Name = $"fighters {room.Id}" };
        _thread.Start();
    }

    public void Take(s2c_onFrame frame) => _work.Add(() => Step(frame));

    public bool HasHope(int camp) => !_hopeless.Contains(camp);

    /// <summary>The thread ends by itself, and the battle with it.</summary>
    public void Leave() => _work.CompleteAdding();

    public void WaitForWork()
    {
        using ManualResetEventSlim done = new();
        _work.Add(done.Set);
        done.Wait();
    }

    public void Dispose()
    {
        Leave();
        _thread.Join();
    }

    private void Run()
    {
        Stage.SetApart(new BareArt(path => PackedText.Read(_world.Settings.Content, path)));
        foreach (Action action in _work.GetConsumingEnumerable())
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                Log.Error("The scripted heroes stumbled", fault);
            }
        }
    }

    private void Begin(Seat[] empty)
    {
        BattleStart start = new()
        {
            RandomSeed = _room.RandomSeed, UserId = empty[0].Uid, PlayerInfos = [.. _room.Seats.Select(seat => new PlayerInfo(seat.Info))],
        };
        MobaGameSys battle = MobaGameSys.Open();
        for (IEnumerator load = battle.LoadSteps(bLocal: false, _room.Map.Mode, start); load.MoveNext();)
        {
        }
        battle.Start(new Drive(() => Report(empty[0])));
        _heroes.AddRange(empty.Select(seat => (seat, new ScriptedHero(seat.Uid, _room.RandomSeed + seat.Uid, talent: TalentOf(empty, seat)))));
    }

    private ScriptedTalent TalentOf(Seat[] empty, Seat seat) =>
        ScriptedTalent.Against([.. _room.Seats.Except(empty).Where(other => other.Camp != seat.Camp).Select(other => other.Info.Score)], _room.Map.IsDuel);

    private void Step(s2c_onFrame frame)
    {
        if (!MobaGameSys.instance.IsRunning) return;
        FrameSyncSys.instance.AddLogicFrame(frame);
        MobaGameSys.instance.OnFrameUpdate(MicrosecondsOfAFrame);
        if (frame.FrameId % FramesOfAHope == 0) _hopeless = [.. _sides.Where(static camp => ScriptedHope.IsLost((ECamp)camp))];
        foreach ((Seat seat, ScriptedHero script) in _heroes)
        {
            OperateData wish = script.Glance();
            if (wish.Act == InputType.None) continue;
            lock (_world.Gate) _room.Frames.Add(seat.Uid, (int)wish.Act, wish.Arg1, wish.Arg2);
        }
    }

    private void Report(Seat seat)
    {
        c2s_info_game_gameOver report = new();
        GameOverReport.Fill(report);
        lock (_world.Gate) _room.TakeReport(seat, report);
    }

    private sealed class Drive(Action onEnd) : DriveComponent, IOperation
    {
        public override void Init() => InputSys.instance.SetMsgExecute(this);

        public override void ReqGameEnd() => onEnd();

        /// <summary>Nobody sits at this machine.</summary>
        public void ReqOperate(int frameId, OperateData operateData)
        {
        }
    }
}
