using System.Numerics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>
/// A battle with all its panels in which nobody moves but the person at the screen. It begins when the buttons are
/// there; what the person asks for is written down instead of being done.
/// </summary>
public abstract class PlayedBattle : EngineTest, IOperation
{
    protected const float LogicFrame = FrameSyncSys.LOGIC_FRAME_DELTA / 1000f;

    private readonly List<OperateData> _requests = [];

    protected PlayedBattle()
    {
        Background.IsStepped = true;
        GameCode.Use();
    }

    protected static HeroEntity Hero => InputSys.instance.MainHeroEntity!;

    protected static MobaGameSys Battle => MobaGameSys.instance;

    public override void Dispose()
    {
        GameDataManager.Inst.UserData?.battleWay.ResetData();
        Battle.UnLoadGame();
        Battle.QuitBattleScene();
        Stage.Clear();
        Scenes.Unload(Scenes.Get("MobaBattleScene")!);
        Background.IsStepped = false;
        base.Dispose();
    }

    public void ReqOperate(int frameId, OperateData operateData) => _requests.Add(operateData);

    /// <param name="uid">1001 to 1003 are blue, 1004 to 1006 red.</param>
    protected void Begin(int uid = 1001, bool writesDown = true)
    {
        Begin(() => Battle.Load(bLocal: true, EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(1) with { UserId = uid }));
        if (writesDown) InputSys.instance.SetMsgExecute(this);
    }

    protected static void Begin(Action load, DriveComponent? drive = null)
    {
        new Node("QNFrame").Add<RoutineRunner>();
        BuiltContent.OpenTables();
        BResources.Init(Folders.Packaged, () =>
        {
            Scenes.MakeActive(Scenes.Load("MobaBattleScene", beside: true)!);
            Managers.Fill();
            MobaGameSys.Open().Init(Scenes.Active.Roots, new BattleHost());
            Battle.SignalSet.OnLoadCompleteSignal.AddListener(() => Battle.Start(drive));
            load();
        });
        for (int i = 0; i < 400 && PanelManager.Inst.GetPanel(PanelId.Controls) is not { IsActive: true }; i++) RunFrames(1);
    }

    /// <summary>What has been asked for since the last look.</summary>
    protected OperateData[] TakeRequests()
    {
        RunFrames(2);
        OperateData[] requests = [.. _requests];
        _requests.Clear();
        return requests;
    }

    protected static Node Part(int panel, string path) => PanelManager.Inst.GetPanel(panel)!.Root!.Need(path);

    /// <summary>Where a part of the interface is on the screen.</summary>
    protected static Vector2 PlaceOf(Node part) => part.Rect!.LocalToScreen(part.Rect.LocalArea.Center);

    protected static Area AreaOf(Node part)
    {
        Area area = part.Rect!.LocalArea;
        Vector2 low = part.Rect.LocalToScreen(area.Min);
        return new Area(low, part.Rect.LocalToScreen(area.Max) - low);
    }

    protected static void Press(Vector2 at)
    {
        Input.Press(at);
        RunFrames(1);
    }

    protected static void Drag(Vector2 to)
    {
        Input.Move(to);
        RunFrames(1);
    }

    protected static void Release(Vector2 at)
    {
        Input.Release(at);
        RunFrames(1);
    }

    protected static void Tap(Node part)
    {
        Press(PlaceOf(part));
        Release(PlaceOf(part));
    }

    /// <summary>Says that it takes so many milliseconds.</summary>
    protected sealed class SlowLine : DriveComponent
    {
        private readonly LocalDriveComponent _frames = new();

        public int Now { get; set; }

        public override int Delay => Now;

        public override void Init() => _frames.Init();

        public override void OnFrameEnd(int microseconds) => _frames.OnFrameEnd(microseconds);
    }
}
