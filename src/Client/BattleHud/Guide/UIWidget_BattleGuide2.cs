using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Draws a ring around something to press, and says why. It takes no pointer: the press is for what lies below.</summary>
[UIWidget(WidgetEnum.BattleGuide2, Path)]
public sealed class UIWidget_BattleGuide2(string path) : WidgetWindow(path)
{
    public const string Path = "MobaBattle/Windows/UIWidget_BattleGuide2";

    /// <summary>Position, anchors and pivot of the ring.</summary>
    private const int NumbersOfAPlace = 8;
    private const float EdgeOfScreen = 40;

    [TransformPath("Panel")] private readonly Rect _panel = null!;
    [TransformPath("Panel/txt_info")] private readonly Text _infoText = null!;
    [TransformPath("img_line")] private readonly Image _lineImage = null!;
    [TransformPath("img_arrow")] private readonly Image _arrowImage = null!;
    [TransformPath("btn_step")] private readonly Rect _step = null!;

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is not Novice step) return;
        if (step.ClickOnLocation is not { Count: >= NumbersOfAPlace } place)
        {
            BDebug.LogError($"[策划]: 新手引导Novice表, Id=[{step.Id}]的ClickOnLocation参数配置错误", LogType.UI);
            return;
        }
        AnalysisInTranslate.SetText(_infoText, step.Description);
        // Everything is placed by the ring; it has to stand on the screen for that.
        base.Show(data, ok, cancel);
        PlaceRing(place, step.Radius);
        PlaceArrow(step.Radius);
        PlaceText();
    }

    private void PlaceRing(List<float> place, float radius)
    {
        _step.AnchorMin = new Vector2(place[2], place[3]);
        _step.AnchorMax = new Vector2(place[4], place[5]);
        _step.Pivot = new Vector2(place[6], place[7]);
        _step.AnchoredPosition = new Vector2(place[0], place[1]);
        _step.SetSize(new Vector2(2 * radius));
    }

    /// <summary>Beside the middle of the ring, but whole on the screen.</summary>
    private void PlaceArrow(float radius)
    {
        Rect arrow = _arrowImage.Rect;
        arrow.Node.Position = _step.Node.Position;
        Vector2 at = arrow.AnchoredPosition;
        arrow.AnchoredPosition = new Vector2(Math.Min(at.X + radius / 2, -arrow.Width), Math.Max(at.Y - radius / 2, arrow.Height));
    }

    /// <summary>The line leads from the ring to the words, which are whole on the screen.</summary>
    private void PlaceText()
    {
        Rect line = _lineImage.Rect;
        line.Node.Position = _step.Node.Position;
        Vector2 at = line.AnchoredPosition;
        line.Node.LocalScale = new Vector3(at.X >= 0 ? 1 : -1, at.Y >= 0 ? -1 : 1, 1);
        _panel.Pivot = new Vector2(at.X > 0 ? 1 : 0, 0.5f);
        _panel.Node.Position = line.Node.Need("ConstraintTarget").Position;
        float farthest = _panel.Node.Parent!.Rect!.Width / 2 - EdgeOfScreen;
        _panel.AnchoredPosition = _panel.AnchoredPosition with { X = Math.Clamp(_panel.AnchoredPosition.X, -farthest, farthest) };
    }
}
