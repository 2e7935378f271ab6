/*
 * Runs server news across the main scene, one line at a time, from a queue. News and the opening
 * of the main scene both call Begin, which starts GoOn only if nothing is showing; GoOn then calls
 * itself through the end of each animation until the queue is empty or the place is wrong. Leaving
 * the hall hides the widget but keeps the waiting lines, and only the state None clears them.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>News of the server, one line after another, running over the main scene. Elsewhere they wait.</summary>
[UIWidget(WidgetEnum.Broadcast, "WidgetWindows/UIWidget_Broadcast/UIWidget_Broadcast")]
public sealed class UIWidget_Broadcast(string path) : WidgetWindow(path)
{
    private const float ShortestSeconds = 10, UnitsPerSecond = 150;

    private readonly Queue<(string Chinese, string English)> _value = [];

    [TransformPath("Broadcast/Scroll View/Viewport/Content/broadcast")] private readonly Text _broadcastText = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqAnimatorTotalCommander _commander = null!;
    [TransformPath("Broadcast/Anim/BroadcastInAnim")] private readonly VqMovementAnimator _animator = null!;

    private bool _isOpen;

    private bool CanRun => _isOpen && Hub.netManager.GameNowState == GameState.InHall;

    public override void Init()
    {
        Hub.Announced.AddListener(news =>
        {
            _value.Enqueue(news);
            Begin();
        });
        Hub.MainSceneMgr.MainSceneOpened.AddListener(() =>
        {
            _isOpen = true;
            Begin();
        });
        // Hides nothing by itself: GoOn finds CanRun false when the current line ends, and hides
        // then.
        Hub.MainSceneMgr.MainSceneClosed.AddListener(() => _isOpen = false);
        Hub.netManager.StateChanged.AddListener(state =>
        {
            if (state == GameState.None) _value.Clear();
            if (state != GameState.InHall) Hide();
        });
    }

    public override void Hide()
    {
        // The animation is stopped first, so that it does not run on behind a hidden widget.
        _commander.StopAll();
        base.Hide();
    }

    private void Begin()
    {
        if (!IsOpen) GoOn();
    }

    private void GoOn()
    {
        // CanRun is asked before the queue is touched, so a line that can't run now stays in it.
        if (!CanRun || !_value.TryDequeue(out (string Chinese, string English) news))
        {
            Hide();
            return;
        }
        _broadcastText.text = Markup.Escape(SettingMgr.GetLastchoice() == 0 ? news.Chinese : news.English);
        float width = _broadcastText.PreferredWidth;
        _animator.TargetPosition = _animator.TargetPosition with { X = -width };
        // Long lines keep a steady speed and short ones get the least time: a width of 3000 takes
        // 3000 / 150 = 20 seconds, while 900 would take 6 and gets 10.
        _animator.AnimationLength = Math.Max(ShortestSeconds, width / UnitsPerSecond);
        if (!IsOpen) Show(null);
        _commander.PlayAll(GoOn);
    }
}
