namespace Valley.Client;

/// <summary>Where to go next: to the maps, to the training camps, or nowhere.</summary>
[UIWidget((int)WidgetEnum.Guidance, "WidgetWindows/UIWidget_Guidance/UIWidget_Guidance")]
public sealed class UIWidget_Guidance(string path) : WidgetWindow(path)
{
    [TransformPath("BG/Close")] private readonly IButton colse = null!;
    [TransformPath("1")] private readonly IButton one = null!;
    [TransformPath("2")] private readonly IButton two = null!;
    [TransformPath("3")] private readonly IButton three = null!;

    public override void Init()
    {
        one.onClick.AddListener(() => GoTo(Windows.Dungeon));
        two.onClick.AddListener(() => GoTo(Windows.NoviceGuide));
        three.onClick.AddListener(Hide);
        colse.onClick.AddListener(Hide);
    }

    private void GoTo(Windows window)
    {
        Hide();
        UIManager.Inst.ShowWindow((int)window, UILayer.Bottom);
    }
}
