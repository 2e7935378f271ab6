namespace Valley.Client;

/// <summary>Where to go next: to the maps, to the training camps, or nowhere.</summary>
[UIWidget(WidgetEnum.Guidance, "WidgetWindows/UIWidget_Guidance/UIWidget_Guidance")]
public sealed class UIWidget_Guidance(string path) : WidgetWindow(path)
{
    [TransformPath("BG/Close")] private readonly IButton _closeButton = null!;
    [TransformPath("1")] private readonly IButton _one = null!;
    [TransformPath("2")] private readonly IButton _two = null!;
    [TransformPath("3")] private readonly IButton _three = null!;

    public override void Init()
    {
        _one.onClick.AddListener(() => GoTo(Windows.Dungeon));
        _two.onClick.AddListener(() => GoTo(Windows.NoviceGuide));
        _three.onClick.AddListener(Hide);
        _closeButton.onClick.AddListener(Hide);
    }

    private void GoTo(Windows window)
    {
        Hide();
        UIManager.Inst.ShowWindow(window);
    }
}
