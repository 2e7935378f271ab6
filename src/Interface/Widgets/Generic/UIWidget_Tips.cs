using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Lines that rise and fade. Each has its own way; their root stays shown.</summary>
[UIWidget(WidgetEnum.Tips, "WidgetWindows/UIWidget_Tips/UIWidget_Tips")]
public sealed class UIWidget_Tips(string path) : WidgetWindow(path)
{
    private const string TipTemplate = "WidgetWindows/UIWidget_Tips/tips_Item";
    private const float RiseSeconds = 3.5f, LifeSeconds = 2.5f;
    private const float Rise = 350, Margin = 500;
    private const float LastAlpha = 0.8f;

    private static readonly Vector2 _start = new(0, 100);

    /// <summary>How much higher than elsewhere lines appear, where something to press lies at the lower edge.</summary>
    public static float Lift { get; set; }

    private readonly List<Node> _list = [];
    private Template? _item;

    public override void Init() => _item = BResources.Load<Template>(TipTemplate);

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (_item is not null) AddLine(_item, TextOf(data));
        base.Show(data, ok, cancel);
    }

    public override void Hide()
    {
        BDebug.Log($"Tips.Hide = {_list.Count}", "red", LogType.UI);
        foreach (Node line in _list) line.DestroyNow();
        _list.Clear();
        base.Hide();
    }

    private void AddLine(Template template, string message)
    {
        Node line = template.Copy(Transform);
        _list.Add(line);
        line.Active = true;
        line.Need("NotDone").Active = true;
        Text text = line.Need<Text>("NotDone/txt_Text");
        Rect place = line.Rect!;
        Vector2 lift = new(0, Lift), goal = place.AnchoredPosition + new Vector2(0, Rise) + lift;
        place.AnchoredPosition = _start + lift;
        // Most messages have a band of one length, which the template's own words give; only a long one needs more.
        float usual = text.PreferredWidth;
        text.text = message;
        place.SizeDelta = place.SizeDelta with { X = Math.Max(usual, text.PreferredWidth) + Margin };
        place.MoveAnchoredTo(goal, RiseSeconds);
        line.Need<CanvasGroup>().FadeTo(LastAlpha, LifeSeconds).OnComplete(() =>
        {
            _list.Remove(line);
            line.DestroyNow();
        });
    }
}
