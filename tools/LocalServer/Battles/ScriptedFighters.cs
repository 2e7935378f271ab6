using System.Collections;
using System.Collections.Concurrent;
using CsMsg;
using UdpMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// Fills the empty seats of one battle at a time with scripted heroes. They see the battle as every client does: a
/// simulation of their own runs the same frames, on its own thread, and what they do goes into the next one.
/// </summary>
internal sealed class ScriptedFighters : IFighters, IDisposable
{
    private const int MicrosecondsOfAFrame = FrameSyncSys.LOGIC_FRAME_DELTA * 1000;

    /// <summary>A second.</summary>
    private const int FramesOfAHope = 1000 / FrameSyncSys.LOGIC_FRAME_DELTA;

    private static readonly int[] _sides = [(int)ECamp.EBlue, (int)ECamp.ERed];

    private readonly World _world;
    private readonly BlockingCollection<Action> _work = [];
    private readonly Thread _thread;
    private readonly List<(Seat Seat, ScriptedHero Script)> _heroes = [];
    private BattleRoom? _current;

    /// <summary>The sides without hope. Replaced as a whole: it is read from the server's thread.</summary>
    private volatile int[] _hopeless = [];

    public ScriptedFighters(World world)
    {
        _world = world;
        _thread = new Thread(Run) { IsBackground = true, Name = "fighters" };
        _thread.Start();
    }

    public void Enter(BattleRoom room)
    {
        Seat[] empty = [.. room.Seats.Where(seat => seat.Person is null)];
        if (empty.Length == 0 || _current is not null) return;
        _current = room;
        _work.Add(() => Begin(room, empty));
    }

    public void Take(BattleRoom room, s2c_onFrame frame)
    {
        if (room == _current) _work.Add(() => Step(room, frame));
    }

    public void Leave(BattleRoom room)
    {
        if (room != _current) return;
        _current = null;
        _work.Add(() => MobaGameSys.instance.UnLoadGame());
    }

    public bool FightOn(BattleRoom room, int camp) => room == _current && !_hopeless.Contains(camp);

    /// <summary>Until they have done all that they know of: for whoever steps the time by himself.</summary>
    public void WaitForWork()
    {
        using ManualResetEventSlim done = new();
        _work.Add(done.Set);
        done.Wait();
    }

    public void Dispose()
    {
        _work.CompleteAdding();
        _thread.Join();
    }

    private void Run()
    {
        Prepare();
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

    private void Prepare()
    {
        SqliteLoder.Load(_world.Settings.Content);
        OwnCode.Add(typeof(MobaGameSys).Assembly);
        Managers.Fill();
        Stage.Art = new BareArt(path => PackedText.Read(_world.Settings.Content, path));
    }

    private void Begin(BattleRoom room, Seat[] empty)
    {
        BattleStart start = new()
        {
            RandomSeed = room.RandomSeed, UserId = empty[0].Uid, PlayerInfos = [.. room.Seats.Select(seat => new PlayerInfo(seat.Info))],
        };
        MobaGameSys battle = MobaGameSys.Open();
        for (IEnumerator load = battle.LoadSteps(bLocal: false, room.Map.Mode, start); load.MoveNext();)
        {
        }
        battle.Start(new Drive(() => Report(room, empty[0])));
        _hopeless = [];
        _heroes.Clear();
        _heroes.AddRange(empty.Select(seat => (seat, new ScriptedHero(seat.Uid, room.RandomSeed + seat.Uid, talent: TalentOf(room, empty, seat)))));
    }

    private static ScriptedTalent TalentOf(BattleRoom room, Seat[] empty, Seat seat) =>
        ScriptedTalent.Against([.. room.Seats.Except(empty).Where(other => other.Camp != seat.Camp).Select(other => other.Info.Score)], room.Map.IsDuel);

    private void Step(BattleRoom room, s2c_onFrame frame)
    {
        if (!MobaGameSys.instance.IsRunning) return;
        FrameSyncSys.instance.AddLogicFrame(frame);
        MobaGameSys.instance.OnFrameUpdate(MicrosecondsOfAFrame);
        if (frame.FrameId % FramesOfAHope == 0) _hopeless = [.. _sides.Where(static camp => ScriptedHope.IsLost((ECamp)camp))];
        foreach ((Seat seat, ScriptedHero script) in _heroes)
        {
            OperateData wish = script.Glance();
            if (wish.Act == InputType.None) continue;
            lock (_world.Gate) room.Frames.Add(seat.Uid, (int)wish.Act, wish.Arg1, wish.Arg2);
        }
    }

    private void Report(BattleRoom room, Seat seat)
    {
        c2s_info_game_gameOver report = new();
        GameOverReport.Fill(report);
        lock (_world.Gate) room.TakeReport(seat, report);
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
