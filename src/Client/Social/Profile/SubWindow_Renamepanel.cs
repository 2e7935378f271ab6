/*
 * Asks for a new name, sends it through personalDateMgr and reports success to the owner by
 * OnRenamed. The lowest bit of the player's Guide records whether the free change is spent, and
 * only the text about the price depends on it here.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class SubWindow_Renamepanel(Node transform) : SubWindow(transform)
{
    /// <summary>The step of the guide that stands for the first, free change of the name.</summary>
    private const int ChangeNickname = 1;

    private const int Free = 90400117, Price = 90400120, Done = 90400132, NoName = 90400133;

    [TransformPath("BgButton")] private readonly IButton _backgroundButton = null!;
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/back_Button")] private readonly IButton _backButton = null!;
    [TransformPath("panel/diamondText")] private readonly Text _goldText = null!;
    [TransformPath("panel/InputField")] private readonly InputField _inputField = null!;
    [TransformPath("panel/affirm_Button")] private readonly IButton _confirmButton = null!;

    public Action? OnRenamed { get; set; }

    public override void Init()
    {
        base.Init();
        _backgroundButton.onClick.AddListener(Close);
        _backButton.onClick.AddListener(Close);
        _confirmButton.onClick.AddListener(Rename);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        // Tests one bit among others: a Guide of 6 (binary 110) lacks it and shows Free, 7 has it
        // and shows Price.
        AnalysisInTranslate.SetText(_goldText, (Hub.mUserInfo.Guide & ChangeNickname) == 0 ? Free : Price);
        UIWindowEffect.ShowWindow_Scale(_panel);
    }

    public override void Close()
    {
        // The next opening starts with an empty field.
        _inputField.text = "";
        base.Close();
    }

    private void Rename()
    {
        // A name of nothing but spaces becomes "" and is turned away below without asking the
        // server.
        string name = _inputField.text.Trim();
        if (name == "")
        {
            Popups.Say(NoName);
            return;
        }
        // Runs only after a success, so a refused name stays in the field to be changed. Setting
        // the bit with "or" keeps the other steps of the guide: 6 becomes 7.
        Hub.personalDateMgr.SendMsg_ChangedName(name, () =>
        {
            Hub.mUserInfo.Guide |= ChangeNickname;
            OnRenamed?.Invoke();
            Popups.Rejoice(Done, Close);
        });
    }
}
