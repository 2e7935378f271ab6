using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// While a battle is being found: a sign lights up for everybody who has come, and a riddle passes the time. After a
/// while its hero steps out of the shadow.
/// </summary>
[UIWidget(WidgetEnum.BattleMatching, "WidgetWindows/UIWidget_BattleMatching/UIWidget_BattleMatching")]
public sealed class UIWidget_BattleMatching(string path) : WidgetWindow(path)
{
    private const int NotRunning = -1, Signs = 6;
    private const float RiddleSeconds = 5, AnswerSeconds = 2, FadeSeconds = 0.5f;

    private static readonly Color _shadow = Color.FromRgb(0x120E38);

    [TransformPath("btn_back")] private readonly IButton _btn_back = null!;
    [TransformPath("matctips_tex")] private readonly Text _matctips_tex = null!;
    [TransformPath("ImgLoop")] private readonly Node _imgLoop = null!;
    [TransformPath("ImgLoop/hero_img")] private readonly Image _hero_img = null!;
    [TransformPath("ImgLoop/hero_tex")] private readonly Text _hero_tex = null!;
    [TransformPath("ImgLoop/warm_tex")] private readonly Text _warm_tex = null!;
    [TransformPath("Anim")] private readonly VqAnimatorTotalCommander _anim = null!;

    private int _iELoopImgId = NotRunning;

    private static BattleMatchingMgr Match => Hub.battleMatchingMgr;

    public override void Init()
    {
        base.Init();
        _btn_back.onClick.AddListener(Match.SendMsg_CancelMatch);
        Match.Data.AddListener("OnStartMatch", _ =>
        {
            if (IsOpen) SetNumP(Match.startMatch.userNum);
            else UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleMatching)?.Show(null);
        }, false);
        Match.Data.AddListener("OnUpdateMatchUserNum", found => SetNumP((int)found!), false);
        Match.Data.AddListener("OnCancelMatch", _ =>
        {
            if (!IsOpen) return;
            Hide();
            UIManager.Inst.ShowWindow(Windows.Main, UILayer.Bottom);
        }, false);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        ResetImg();
        if (_iELoopImgId == NotRunning) _iELoopImgId = IEnumeratorTool.StartRoutine(LoopImg());
        SetNumP(Match.startMatch.userNum);
        base.Show(data, ok, cancel);
        _anim.PlayAll();
        // Whoever is ready may look around until his team is.
        UIManager.Inst.CloseAllWindows();
    }

    public override void Hide()
    {
        if (_iELoopImgId != NotRunning) IEnumeratorTool.StopRoutineImmediately(_iELoopImgId);
        _iELoopImgId = NotRunning;
        _anim.StopAll();
        _anim.ResetStaticAll();
        base.Hide();
    }

    private void SetNumP(int found)
    {
        int needed = Match.startMatch.needNum;
        _matctips_tex.text = $"{found}/{needed}";
        for (int i = 0; i < Signs; i++)
        {
            Node sign = _imgLoop.Find($"symbol_img{i}")!;
            sign.Active = i < needed;
            Image mask = sign.Find<Image>("mask")!;
            Tweens.Kill(mask);
            mask.FadeTo(i < found ? 0 : 1, FadeSeconds);
        }
    }

    /// <summary>Another hero hides in the shadow.</summary>
    private void ResetImg()
    {
        if (Match.LoadingImgsIntro.Count == 0) return;
        Loadinganimation riddle = Match.LoadingImgsIntro[Random.Shared.Next(Match.LoadingImgsIntro.Count)];
        Tweens.Kill(_hero_img);
        _hero_img.Color = _shadow;
        _hero_img.Sprite = AnalysisInTranslate.GetResourceObj(riddle.IconShow) as Sprite;
        AnalysisInTranslate.SetText(_hero_tex, riddle.IconName);
        AnalysisInTranslate.SetText(_warm_tex, LogoConst.logotips[Random.Shared.Next(LogoConst.logotips.Length)]);
    }

    private IEnumerator LoopImg()
    {
        while (true)
        {
            yield return Wait.Seconds(RiddleSeconds);
            _hero_img.ColorTo(Color.White, FadeSeconds);
            _hero_tex.text = "";
            yield return Wait.Seconds(AnswerSeconds);
            ResetImg();
        }
    }
}
