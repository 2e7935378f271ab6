using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The first two questions to a newcomer: whether he wants a tutorial, and his name.</summary>
[UIWidget(WidgetEnum.GiveName, "WidgetWindows/UIWidget_Guidance/UIWidget_GiveName")]
public sealed class UIWidget_GiveName(string path) : WidgetWindow(path)
{
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("panel/btn_Sure")] private readonly IButton _sureButton = null!;
    [TransformPath("panel/name")] private readonly InputField _inputField = null!;
    [TransformPath("guide")] private readonly Node _guide = null!;
    [TransformPath("guide/btn_Sure")] private readonly IButton _guideSureButton = null!;
    [TransformPath("guide/btn_Cancel")] private readonly IButton _guideCancelButton = null!;

    private static GuideMgr GuideMgr => Hub.GuideMgr;

    public override void Init()
    {
        _sureButton.onClick.AddListener(GiveName);
        _inputField.Submitted.AddListener(_ => GiveName());
        // There is nothing else to type here: a press beside the field, left over from the battle, costs no letters.
        _inputField.EditEnded.AddListener(_ =>
        {
            if (IsOpen && IsFieldInSight()) _inputField.Focus();
        });
        _guideSureButton.onClick.AddListener(() =>
        {
            if (Hub.battleWay.Begin(new BattleLoadData(EBattleMode.ENoviceGuide))) Hide();
        });
        _guideCancelButton.onClick.AddListener(() =>
        {
            GuideMgr.AnswerOffer();
            Hide();
            GuideMgr.OnceOpen();
        });
        // The name may have been accepted, and only the answer got lost with the line.
        Hub.PlayerEntered.AddListener(() =>
        {
            if (IsOpen && !GuideMgr.IsNewcomer) GoOn();
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        base.Show(data, ok, cancel);
        bool isNaming = GuideMgr.IsOfferAnswered;
        _panel.Active = isNaming;
        _guide.Active = !isNaming;
        UIWindowEffect.ShowWindow_Scale(isNaming ? _panel : _guide);
        if (!isNaming) return;
        _inputField.text = "";
        _inputField.Focus();
    }

    public override void Hide()
    {
        base.Hide();
        _inputField.Unfocus();
    }

    /// <summary>A message that lies over it needs the keys itself.</summary>
    private bool IsFieldInSight()
    {
        Rect field = _inputField.Rect;
        return HitTest.Reaches(_inputField.Node, field.LocalToScreen(field.LocalArea.Center));
    }

    /// <summary>Also without a name: the answer says what is missing.</summary>
    private void GiveName() => GuideMgr.SendMsg_ChangedName(_inputField.text.Trim(), GoOn);

    private void GoOn()
    {
        Hide();
        Hub.NewPlayerGuideMgr.Begin(NewPlayerGuideMgr.FirstBattle);
    }
}
