/*
 * Shows the search for a battle that BattleMatchingMgr runs. Init subscribes to its signals: the
 * begin of a search opens the window or refreshes the count, PlayersFound moves the signs, and the
 * end hides the window and brings back the main one. Show starts a routine that swaps riddle and
 * answer until Hide stops it. The back button only asks the server to cancel; the window stays
 * until SearchEnded comes.
 */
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
    /// <summary>
    /// The nodes symbol_img0 to symbol_img5, each of which must exist. If more players are needed,
    /// the text still tells the full number.
    /// </summary>
    private const int Signs = 6;
    private const float RiddleSeconds = 5, AnswerSeconds = 2, FadeSeconds = 0.5f;

    [TransformPath("btn_back")] private readonly IButton _backButton = null!;
    [TransformPath("matctips_tex")] private readonly Text _searchText = null!;
    [TransformPath("count")] private readonly Node _count = null!;
    [TransformPath("ImgLoop")] private readonly Node _loop = null!;
    [TransformPath("ImgLoop/hero_img")] private readonly Image _heroImage = null!;
    [TransformPath("ImgLoop/shadow_img")] private readonly Image _shadowImage = null!;
    [TransformPath("ImgLoop/hero_tex")] private readonly Text _heroText = null!;
    [TransformPath("ImgLoop/warm_tex")] private readonly Text _warningText = null!;
    [TransformPath("Anim")] private readonly VqAnimatorTotalCommander _animator = null!;

    private readonly RoutineSlot _pictures = new();

    private static BattleMatchingMgr Match => Hub.battleMatchingMgr;

    public override void Init()
    {
        base.Init();
        _backButton.onClick.AddListener(Match.SendMsg_CancelMatch);
        // The manager stores startMatch before it sends this signal, so both ways find the new
        // numbers: SetNumP reads the needed number there, and Show reads both.
        Match.SearchBegun.AddListener(match =>
        {
            if (IsOpen) SetNumP(match.userNum);
            else UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleMatching)?.Show(null);
        });
        Match.PlayersFound.AddListener(SetNumP);
        Match.SearchEnded.AddListener(() =>
        {
            // A search can end while this window is closed; then the main window must not be
            // brought up.
            if (!IsOpen) return;
            Hide();
            UIManager.Inst.ShowWindow(Windows.Main);
        });
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Pictures and numbers are set before the base class shows the window, so that nothing of
        // an earlier search is seen.
        ResetPictures();
        _pictures.Run(LoopPictures());
        SetNumP(Match.startMatch.userNum);
        base.Show(data, ok, cancel);
        _animator.PlayAll();
        // Whoever is ready may look around until his team is.
        UIManager.Inst.CloseAllWindows();
    }

    public override void Hide()
    {
        _pictures.Stop();
        _animator.StopAll();
        _animator.ResetStaticAll();
        base.Hide();
    }

    /// <summary>
    /// The signal brings only the number found; the needed one comes from startMatch. With 2 of 6,
    /// all six signs are there and the masks of the first two fade away. With 2 needed, signs 2 to
    /// 5 are hidden. With 0 needed, the count and its text vanish as well.
    /// </summary>
    private void SetNumP(int found)
    {
        int needed = Match.startMatch.needNum;
        _count.Active = _searchText.Node.Active = needed > 0;
        _searchText.text = $"{found}/{needed}";
        for (int i = 0; i < Signs; i++)
        {
            Node sign = _loop.Need($"symbol_img{i}");
            sign.Active = i < needed;
            Image mask = sign.Need<Image>("mask");
            // An earlier fade may still run when the next player comes; it would pull the mask
            // towards its old goal.
            Tweens.Kill(mask);
            mask.FadeTo(i < found ? 0 : 1, FadeSeconds);
        }
    }

    /// <summary>Another hero hides in the shadow.</summary>
    private void ResetPictures()
    {
        // Without rows there is nothing to choose from, and the pictures stay as they are.
        if (Match.LoadingImgsIntro.Count == 0) return;
        Loadinganimation riddle = Match.LoadingImgsIntro[Random.Shared.Next(Match.LoadingImgsIntro.Count)];
        // A fade left over from the last answer would go on and uncover the new hero at once.
        // White also brings back the opacity which that fade took away.
        Tweens.Kill(_shadowImage);
        _shadowImage.Color = Color.White;
        _shadowImage.Sprite = BResources.Load<Sprite>($"{AnalysisInTranslate.GetResourcePath(riddle.IconShow)}_riddle");
        _heroImage.Sprite = AnalysisInTranslate.GetResourceObj(riddle.IconShow) as Sprite;
        AnalysisInTranslate.SetText(_heroText, riddle.IconName);
        AnalysisInTranslate.SetText(_warningText, LogoConst.logotips[Random.Shared.Next(LogoConst.logotips.Length)]);
    }

    /// <summary>
    /// One round takes 7 seconds: 5 for the riddle, 2 for the answer. The fade isn't waited for, so
    /// its half second is part of the 2 and the hero stands uncovered for about 1.5. It has no end
    /// of its own; Hide stops it through the slot.
    /// </summary>
    private IEnumerator LoopPictures()
    {
        while (true)
        {
            yield return Wait.Seconds(RiddleSeconds);
            _shadowImage.FadeTo(0, FadeSeconds);
            _heroText.text = "";
            yield return Wait.Seconds(AnswerSeconds);
            ResetPictures();
        }
    }
}
