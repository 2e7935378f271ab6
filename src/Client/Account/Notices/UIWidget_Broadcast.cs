using Valley.Engine;

namespace Valley.Client;

/// <summary>News of the server, one line after another, running over the main scene. Elsewhere they wait.</summary>
[UIWidget(WidgetEnum.Broadcast, "WidgetWindows/UIWidget_Broadcast/UIWidget_Broadcast")]
public sealed class UIWidget_Broadcast(string path) : WidgetWindow(path)
{
    private const float ShortestSeconds = 10, UnitsPerSecond = 150;

    private readonly Queue<string[]> _value = [];

    [TransformPath("Broadcast/Scroll View/Viewport/Content/broadcast")] private readonly Text _broadcastText = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqAnimatorTotalCommander _commander = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqMovementAnimator _animator = null!;

    private bool _isOpen;

    private bool CanRun => _isOpen && Hub.netManager.GameNowState == GameState.InHall;

    public override void Init()
    {
        Hub.Data.AddListener("Broadcast", texts =>
        {
            _value.Enqueue((string[])texts!);
            Begin();
        }, false);
        Hub.MainSceneMgr.Data.AddListener("OpenMain", _ =>
        {
            _isOpen = true;
            Begin();
        }, false);
        Hub.MainSceneMgr.Data.AddListener("CloseMain", _ => _isOpen = false, false);
        Hub.netManager.Data.AddListener("ChangeGameNowState", state =>
        {
            if (state is not GameState.InHall) Hide();
        }, false);
        Hub.settingMgr.Data.AddListener("logout", _ =>
        {
            _value.Clear();
            Hide();
        }, false);
    }

    public override void Hide()
    {
        _commander.StopAll();
        base.Hide();
    }

    private void Begin()
    {
        if (!IsOpen) GoOn();
    }

    private void GoOn()
    {
        if (!CanRun || !_value.TryDequeue(out string[]? texts))
        {
            Hide();
            return;
        }
        _broadcastText.text = Markup.Escape(texts[SettingMgr.GetLastchoice()]);
        float width = _broadcastText.PreferredWidth;
        _animator.TargetPosition = _animator.TargetPosition with { X = -width };
        _animator.AnimationLength = Math.Max(ShortestSeconds, width / UnitsPerSecond);
        if (!IsOpen) Show(null);
        _commander.PlayAll(GoOn);
    }
}
