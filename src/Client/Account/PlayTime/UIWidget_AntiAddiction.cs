using Valley.Engine;

namespace Valley.Client;

/// <summary>The form in which a player registers his real name.</summary>
[UIWidget(WidgetEnum.AntiAddiction, "WidgetWindows/UIWidget_AntiAddiction/UIWidget_AntiAddiction")]
public sealed class UIWidget_AntiAddiction(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main")] private readonly Node _ctrl_Main = null!;
    [TransformPath("ctrl_Main/img_Bg/btn_Close")] private readonly IButton _btn_Close = null!;
    [TransformPath("ctrl_Main/input_Name")] private readonly InputField _input_Name = null!;
    [TransformPath("ctrl_Main/input_ID")] private readonly InputField _input_ID = null!;
    [TransformPath("ctrl_Main/btn_Cancel")] private readonly IButton _btn_Cancel = null!;
    [TransformPath("ctrl_Main/btn_Commit")] private readonly IButton _btn_Commit = null!;

    private readonly PressLimit _limit = new();
    private AntiAddictionInfo? _info;

    public string InputName => _input_Name.text;

    public string InputID => _input_ID.text;

    public override void Init()
    {
        _btn_Close.onClick.AddListener(OnCancel);
        _btn_Cancel.onClick.AddListener(OnCancel);
        _btn_Commit.onClick.AddListener(OnCommit);
        _input_Name.Submitted.AddListener(_ => _input_ID.Focus());
        _input_ID.Submitted.AddListener(_ => OnCommit());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        _info = data as AntiAddictionInfo;
        _input_Name.text = _input_ID.text = "";
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_ctrl_Main, PopSeconds);
        _input_Name.Focus();
    }

    public void OnCancel()
    {
        Hide();
        _info?.onCancelCallback?.Invoke(this);
    }

    public void OnCommit()
    {
        if (string.IsNullOrWhiteSpace(InputName)) Popups.Toast(AntiAddictionConst.word_8);
        else if (!IdentityNumber.TryGetAge(InputID, out _)) Popups.Toast(AntiAddictionConst.word_7);
        else if (_limit.Pass()) _info?.onCommitCallback?.Invoke(this);
    }
}
