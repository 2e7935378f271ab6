/*
 * Collects a name and an identity number and checks them before handing itself to the callbacks of
 * the AntiAddictionInfo it was shown with. The commit callback reads InputName and InputID from
 * the form and is responsible for hiding it, so a refused registration can be corrected.
 * Cancelling hides the form first and then reports it.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The form in which a player registers his real name.</summary>
[UIWidget(WidgetEnum.AntiAddiction, "WidgetWindows/UIWidget_AntiAddiction/UIWidget_AntiAddiction")]
public sealed class UIWidget_AntiAddiction(string path) : WidgetWindow(path)
{
    [TransformPath("ctrl_Main")] private readonly Node _main = null!;
    [TransformPath("ctrl_Main/img_Bg/btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("ctrl_Main/input_Name")] private readonly InputField _nameInput = null!;
    [TransformPath("ctrl_Main/input_ID")] private readonly InputField _idInput = null!;
    [TransformPath("ctrl_Main/btn_Cancel")] private readonly IButton _cancelButton = null!;
    [TransformPath("ctrl_Main/btn_Commit")] private readonly IButton _commitButton = null!;

    private readonly PressLimit _limit = new();
    private AntiAddictionInfo? _info;

    public string InputName => _nameInput.text;

    public string InputID => _idInput.text;

    public override void Init()
    {
        _closeButton.onClick.AddListener(OnCancel);
        _cancelButton.onClick.AddListener(OnCancel);
        _commitButton.onClick.AddListener(OnCommit);
        _nameInput.Submitted.AddListener(_ => _idInput.Focus());
        _idInput.Submitted.AddListener(_ => OnCommit());
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Data of another type gives null, and then both buttons invoke no callback.
        _info = data as AntiAddictionInfo;
        // Nothing typed at an earlier showing is kept.
        _nameInput.text = _idInput.text = "";
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_main);
        _nameInput.Focus();
    }

    public void OnCancel()
    {
        // Hidden before the callback, which may open something else, such as the login after a
        // guest refuses.
        Hide();
        _info?.onCancelCallback?.Invoke(this);
    }

    public void OnCommit()
    {
        // The checks run before the press limit, so a mistake in the input does not use up a
        // press. The number only has to be valid here; the age read from it is dropped.
        if (string.IsNullOrWhiteSpace(InputName)) Popups.Toast(AntiAddictionConst.word_8);
        else if (!IdentityNumber.TryGetAge(InputID, DateOnly.FromDateTime(DateTime.Now), out _)) Popups.Toast(AntiAddictionConst.word_7);
        else if (_limit.Pass()) _info?.onCommitCallback?.Invoke(this);
    }
}
