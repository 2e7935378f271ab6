using Valley.Engine;

namespace Valley.Client;

/// <summary>The form in which a player registers his real name.</summary>
[UIWidget((int)WidgetEnum.AntiAddiction, "WidgetWindows/UIWidget_AntiAddiction/UIWidget_AntiAddiction")]
public sealed class UIWidget_AntiAddiction(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main")] private readonly Node ctrl_Main = null!;
    [TransformPath("ctrl_Main/img_Bg/btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("ctrl_Main/input_Name")] private readonly InputField input_Name = null!;
    [TransformPath("ctrl_Main/input_ID")] private readonly InputField input_ID = null!;
    [TransformPath("ctrl_Main/btn_Cancel")] private readonly IButton btn_Cancel = null!;
    [TransformPath("ctrl_Main/btn_Commit")] private readonly IButton btn_Commit = null!;

    private readonly PressLimit limit = new();
    private AntiAddictionInfo? info;

    public string InputName => input_Name.text;

    public string InputID => input_ID.text;

    public override void Init()
    {
        btn_Close.onClick.AddListener(OnCancel);
        btn_Cancel.onClick.AddListener(OnCancel);
        btn_Commit.onClick.AddListener(OnCommit);
        input_Name.Submitted.AddListener(_ => input_ID.Focus());
        input_ID.Submitted.AddListener(_ => OnCommit());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        info = data as AntiAddictionInfo;
        input_Name.text = input_ID.text = "";
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(ctrl_Main, PopSeconds);
        input_Name.Focus();
    }

    public void OnCancel()
    {
        Hide();
        info?.onCancelCallback?.Invoke(this);
    }

    public void OnCommit()
    {
        if (string.IsNullOrWhiteSpace(InputName)) Popups.Toast(AntiAddictionConst.word_8);
        else if (!IdentityNumber.TryGetAge(InputID, out _)) Popups.Toast(AntiAddictionConst.word_7);
        else if (limit.Pass()) info?.onCommitCallback?.Invoke(this);
    }
}
