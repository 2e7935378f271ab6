using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The card of a task, in the window of tasks and in the battle pass.</summary>
internal static class TaskCell
{
    public const string Path = "Windows/Task/Item_task";

    private const int Progress = 91000117;
    private const int ClaimSound = 20008;

    /// <summary>A claimed card makes room for the next one under a finger that still presses.</summary>
    private const float SecondsToSettle = 0.4f;

    private static readonly (int Name, Color Color)[] _periods =
        [(91000121, Color.FromRgb(0x4F8EE0)), (91000122, Color.FromRgb(0x7F62CC)), (91000123, Color.FromRgb(0xE08A3C))];

    /// <param name="go">Brings the player to where he can do it; nothing when there is no such place.</param>
    public static void Show(Node cell, LobbyTask task, Action? go, Action claim)
    {
        cell.Need<Text>("taskName").text = task.TaskName;
        (int period, Color color) = _periods[Math.Clamp(task.type, 1, _periods.Length) - 1];
        cell.Need<Text>("period").text = AnalysisInTranslate.GetTableInTranslate(period);
        cell.Need<Image>("scene").Color = color;
        cell.Need<Text>("taskexp_img/taskexp_text").text = $"+{task.exp}";
        cell.Need<Image>("picture/sign").Sprite = BResources.Load<Sprite>(task.Sign);
        cell.Need<Slider>("bar").Value = task.rate > 0 ? (float)task.rateAt / task.rate : 0;
        cell.Need<Text>("taskplan").text = $"{AnalysisInTranslate.GetTableInTranslate(Progress)} {task.rateAt}/{task.rate}";
        cell.Need("ready").Active = task.state == LobbyTask.Done;
        cell.Need("end_btn").Active = task.state == LobbyTask.Claimed;
        double shown = Clock.RealTime;
        SetButton(cell, "go_btn", task.state != LobbyTask.Open || go is null ? null : () =>
        {
            if (Clock.RealTime - shown >= SecondsToSettle) go();
        });
        SetButton(cell, "get_btn", task.state == LobbyTask.Done ? claim : null);
    }

    public static void PlayClaimSound() => InterfaceSound.Play(ClaimSound);

    /// <summary>A button without an action does not show.</summary>
    public static void SetButton(Node cell, string name, Action? action)
    {
        IButton button = cell.Need<IButton>(name);
        button.Node.Active = action is not null;
        button.onClick.SetListener(action);
    }
}
