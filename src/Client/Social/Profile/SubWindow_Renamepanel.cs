using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class SubWindow_Renamepanel(Node transform) : SubWindow(transform)
{
    /// <summary>The step of the guide that stands for the first, free change of the name.</summary>
    private const int ChangeNickname = 1;

    private const int Free = 90400117, Price = 90400120, Done = 90400132, NoName = 90400133;
    private const float PopSeconds = 0.3f;

    [TransformPath("BgButton")] private readonly IButton BgButton = null!;
    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("panel/back_Button")] private readonly IButton back_Button = null!;
    [TransformPath("panel/diamondText")] private readonly Text gold_Text = null!;
    [TransformPath("panel/InputField")] private readonly InputField inputField = null!;
    [TransformPath("panel/affirm_Button")] private readonly IButton affirm_Button = null!;

    public Action? OnRenamed { get; set; }

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        BgButton.onClick.AddListener(Close);
        back_Button.onClick.AddListener(Close);
        affirm_Button.onClick.AddListener(Rename);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        AnalysisInTranslate.SetText(gold_Text, (Hub.mUserInfo.Guide & ChangeNickname) == 0 ? Free : Price);
        UIWindowEffect.ShowWindow_Scale(panel, PopSeconds);
    }

    public override void Close()
    {
        inputField.text = "";
        base.Close();
    }

    private void Rename()
    {
        string name = inputField.text.Trim();
        if (name == "")
        {
            Popups.Say(NoName);
            return;
        }
        affirm_Button.interactable = false;
        Hub.personalDateMgr.SendMsg_ChangedName(name, () =>
        {
            Hub.mUserInfo.Guide |= ChangeNickname;
            OnRenamed?.Invoke();
            Popups.Say(Done, Close);
        }, () => affirm_Button.interactable = true);
    }
}
