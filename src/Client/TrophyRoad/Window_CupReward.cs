/*
 * Shows the season's rewards as a sideways list, with the trophy count, a countdown and two jump
 * buttons. Init wires the controls once; each Open fills the list and glides to the reward that
 * CupRewardMgr.GetFocus picks. Every scroll runs ShowJumps, which compares the content's place
 * with that same target. Close stops the countdown and takes the models away.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The road of rewards along the season's trophies.</summary>
[UIAttribute(Windows.CupReward, "Windows/CupReward/Window_CupReward")]
public sealed class Window_CupReward(string path) : LobbyWindow(path)
{
    private const string Cell = "Windows/CupReward/CupRewardItem";
    /// <summary>
    /// The same text id as CupRewardConst.SeasonEnds; the two have to stay equal.
    /// </summary>
    private const int SeasonEnds = 92500102;
    private const int GlidesOver = 3;
    private const float GlideSeconds = 0.6f, TipAwaySeconds = 0.1f;

    /// <summary>How far a reward may be from the middle and still count as there.</summary>
    private const float Tolerance = 10;

    [TransformPath("pagelist_Rward")] private readonly IPageList _rewardList = null!;
    [TransformPath("ctrl_Top/btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("ctrl_Top/txt_Cup")] private readonly Text _cupText = null!;
    [TransformPath("btn_JumpL")] private readonly IButton _jumpLeftButton = null!;
    [TransformPath("btn_JumpR")] private readonly IButton _jumpRightButton = null!;
    [TransformPath("btn_TimeTip")] private readonly IButton _timeTipButton = null!;
    [TransformPath("btn_TimeTip/txt_Time")] private readonly Text _timeText = null!;
    [TransformPath("btn_TimeTip/ctrl_Grid")] private readonly Node _grid = null!;
    [TransformPath("btn_CloseTip")] private readonly IButton _closeTipButton = null!;

    private readonly Countdown _season = new();
    private readonly CupRewardModels _models = new();
    /// <summary>
    /// One object draws all cells, so it must exist before the list is given OnUpdate.
    /// </summary>
    private CupRewardCell _stop = null!;

    private static CupRewardMgr m_Mgr => Hub.cupRewardMgr;

    private Rect Content => _rewardList.Content!;

    public override void Init()
    {
        base.Init();
        _closeButton.onClick.AddListener(BackTrack);
        _jumpLeftButton.onClick.AddListener(GlideToFocus);
        _jumpRightButton.onClick.AddListener(GlideToFocus);
        _timeTipButton.onClick.AddListener(OnClickTip);
        _closeTipButton.onDownClick.AddListener(OnClickCloseTip);
        _stop = new CupRewardCell(_models);
        _rewardList.Init(Cell, OnUpdate);
        // Models are kept by their holder node, so a cell that leaves the list must give its model
        // up here.
        _rewardList.onItemRemoveAction = (_, cell) => _models.Clear(cell.Need(CupRewardCell.Model));
        _rewardList.ValueChanged.AddListener(_ => ShowJumps());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _closeTipButton.Node.Active = _grid.Active = false;
        _cupText.text = Hub.personalDateMgr.personalDateInfo.seasonTrophy.ToString("N0");
        _season.Start(m_Mgr.GetRemainTime(), left =>
            _timeText.text = left > 0 ? AnalysisInTranslate.GetTableInTranslate2(SeasonEnds, [TimeLeft.Tell(left)]) : "");
        _rewardList.Data(m_Mgr.GetCupRewardList.Count);
        // Starts three rewards before the focus so that the glide can be seen. The list is filled
        // first because GetTargetPos reads the content's width. An index below 0 is harmless, as
        // the place is clamped.
        Content.AnchoredPosition = GetTargetPos(m_Mgr.GetFocus() - GlidesOver);
        GlideToFocus();
    }

    public override void Close()
    {
        _season.Stop();
        _models.Clear();
        base.Close();
    }

    /// <summary>Where the content lies when this reward is in the middle, or as near to it as it gets.</summary>
    private Vector2 GetTargetPos(int index)
    {
        float view = _rewardList.Rect.Width, cell = _rewardList.m_CellObjectWidth + _rewardList.m_SpacingX;
        // With cells of 200, a view of 1000 and content of 4000, index 5 gives 5.5 * 200 - 500 =
        // 600, so X is -600. Index 0 gives -400, clamped to 0. Content narrower than the view
        // stays at 0.
        return new Vector2(-Math.Clamp((index + 0.5f) * cell - view / 2, 0, Math.Max(0, Content.Width - view)), Content.AnchoredPosition.Y);
    }

    private void GlideToFocus()
    {
        // Inertia would pull at the content during the glide; it comes back once the glide
        // completes.
        _rewardList.Inertia = false;
        Tweens.Kill(Content);
        Content.MoveAnchoredTo(GetTargetPos(m_Mgr.GetFocus()), GlideSeconds).SetEase(Ease.OutCubic).OnComplete(() => _rewardList.Inertia = true);
    }

    private void ShowJumps()
    {
        // Content at -900 with its target at -600 gives -300: the focus lies to the left, so the
        // left button shows.
        float way = Content.AnchoredPosition.X - GetTargetPos(m_Mgr.GetFocus()).X;
        UIUtils.SetActive(_jumpLeftButton.Node, way < -Tolerance);
        UIUtils.SetActive(_jumpRightButton.Node, way > Tolerance);
    }

    private void OnUpdate(int index, Node cell) => _stop.Show(cell, index, () =>
    {
        // Behind a closed window nobody would take the model away again.
        if (!IsClose) _rewardList.UpdateItemByIndex(index);
    });

    private void OnClickTip()
    {
        _closeTipButton.Node.Active = true;
        UIWindowEffect.ShowWindow_Scale(_grid);
    }

    private void OnClickCloseTip()
    {
        _closeTipButton.Node.Active = false;
        // Without a callback the grid only shrinks to scale 0 and stays active; the next Open
        // switches it off.
        UIWindowEffect.HideWindow_Scale(_grid, TipAwaySeconds);
    }
}
