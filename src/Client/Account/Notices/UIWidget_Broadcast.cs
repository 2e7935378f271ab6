using Valley.Engine;

namespace Valley.Client;

/// <summary>News of the server, one line after another, running over the main scene. Elsewhere they wait.</summary>
[UIWidget((int)WidgetEnum.Broadcast, "WidgetWindows/UIWidget_Broadcast/UIWidget_Broadcast")]
public sealed class UIWidget_Broadcast(string path) : WidgetWindow(path)
{
    private const float ShortestSeconds = 10, UnitsPerSecond = 150;

    private readonly Queue<string[]> value = [];

    [TransformPath("Broadcast/Scroll View/Viewport/Content/broadcast")] private readonly Text broadcastText = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqAnimatorTotalCommander commander = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqMovementAnimator animator = null!;

    private bool isOpen;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private bool CanRun => isOpen && Hub.netManager.GameNowState == GameState.InHall;

    public override void Init()
    {
        Hub.Data.AddListener("Broadcast", texts =>
        {
            value.Enqueue((string[])texts!);
            Begin();
        }, false);
        Hub.MainSceneMgr.Data.AddListener("OpenMain", _ =>
        {
            isOpen = true;
            Begin();
        }, false);
        Hub.MainSceneMgr.Data.AddListener("CloseMain", _ => isOpen = false, false);
        Hub.netManager.Data.AddListener("ChangeGameNowState", state =>
        {
            if (state is not GameState.InHall) Hide();
        }, false);
        Hub.settingMgr.Data.AddListener("logout", _ =>
        {
            value.Clear();
            Hide();
        }, false);
    }

    public override void Hide()
    {
        commander.StopAll();
        base.Hide();
    }

    private void Begin()
    {
        if (!IsOpen) GoOn();
    }

    private void GoOn()
    {
        if (!CanRun || !value.TryDequeue(out string[]? texts))
        {
            Hide();
            return;
        }
        broadcastText.text = Markup.Escape(texts[SettingMgr.GetLastchoice()]);
        float width = broadcastText.PreferredWidth;
        animator.TargetPosition = animator.TargetPosition with { X = -width };
        animator.AnimationLength = Math.Max(ShortestSeconds, width / UnitsPerSecond);
        if (!IsOpen) Show(null);
        commander.PlayAll(GoOn);
    }
}
