using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The first two questions to a newcomer: whether he wants a tutorial, and his name.</summary>
[UIWidget((int)WidgetEnum.GiveName, "WidgetWindows/UIWidget_Guidance/UIWidget_GiveName")]
public sealed class UIWidget_GiveName(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("panel/btn_Sure")] private readonly IButton btn_Sure = null!;
    [TransformPath("panel/name")] private readonly InputField inputField = null!;
    [TransformPath("guide")] private readonly Node guide = null!;
    [TransformPath("guide/btn_Sure")] private readonly IButton guide_btn_Sure = null!;
    [TransformPath("guide/btn_Cancel")] private readonly IButton guide_btn_Cancel = null!;

    private static GuideMgr GuideMgr => GameDataManager.Inst.UserData!.GuideMgr;

    public override void Init()
    {
        btn_Sure.onClick.AddListener(GiveName);
        inputField.Submitted.AddListener(_ => GiveName());
        guide_btn_Sure.onClick.AddListener(() =>
        {
            Hide();
            UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.BattleLoad)?.Show(new BattleLoadData(EBattleMode.ENoviceGuide));
        });
        guide_btn_Cancel.onClick.AddListener(() =>
        {
            GuideMgr.AnswerOffer();
            Hide();
            GuideMgr.OnceOpen();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        bool isNaming = GuideMgr.IsOfferAnswered;
        panel.Active = isNaming;
        guide.Active = !isNaming;
        UIWindowEffect.ShowWindow_Scale(isNaming ? panel : guide, PopSeconds);
        if (!isNaming) return;
        inputField.text = "";
        inputField.Focus();
    }

    private void GiveName()
    {
        if (inputField.text.Trim() is { Length: > 0 } name) GuideMgr.SendMsg_ChangedName(name, () =>
        {
            Hide();
            GameDataManager.Inst.UserData!.NewPlayerGuideMgr.Begin(NewPlayerGuideMgr.FirstBattle);
        });
    }
}
