using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The road of rewards along the season's trophies.</summary>
[UIAttribute(Windows.CupReward, "Windows/CupReward/Window_CupReward")]
public sealed class Window_CupReward(string path) : LobbyWindow(path)
{
    private const string Cell = "Windows/CupReward/CupRewardItem";
    private const int SeasonEnds = 92500102;
    private const int GlidesOver = 3;
    private const float GlideSeconds = 0.6f, TipSeconds = 0.3f, TipAwaySeconds = 0.1f;

    /// <summary>How far a reward may be from the middle and still count as there.</summary>
    private const float faultTolerant = 10;

    [TransformPath("pagelist_Rward")] private readonly IPageList _pagelist_Rward = null!;
    [TransformPath("ctrl_Top/btn_Close")] private readonly IButton _btn_Close = null!;
    [TransformPath("ctrl_Top/txt_Cup")] private readonly Text _txt_Cup = null!;
    [TransformPath("btn_JumpL")] private readonly IButton _btn_JumpL = null!;
    [TransformPath("btn_JumpR")] private readonly IButton _btn_JumpR = null!;
    [TransformPath("btn_TimeTip")] private readonly IButton _btn_TimeTip = null!;
    [TransformPath("btn_TimeTip/txt_Time")] private readonly Text _txt_Time = null!;
    [TransformPath("btn_TimeTip/ctrl_Grid")] private readonly Node _ctrl_Grid = null!;
    [TransformPath("btn_CloseTip")] private readonly IButton _btn_CloseTip = null!;

    private readonly Countdown _season = new();
    private readonly CupRewardModels _models = new();
    private CupRewardCell _stop = null!;

    private static CupRewardMgr m_Mgr => Hub.cupRewardMgr;

    private Rect Content => _pagelist_Rward.Content!;

    public override void Init()
    {
        base.Init();
        _btn_Close.onClick.AddListener(BackTrack);
        _btn_JumpL.onClick.AddListener(GlideToFocus);
        _btn_JumpR.onClick.AddListener(GlideToFocus);
        _btn_TimeTip.onClick.AddListener(OnClickTip);
        _btn_CloseTip.onDownClick.AddListener(OnClickCloseTip);
        _stop = new CupRewardCell(_models);
        _pagelist_Rward.Init(Cell, OnUpdate);
        _pagelist_Rward.onItemRemoveAction = (_, cell) => _models.Clear(cell.Find(CupRewardCell.Model)!);
        _pagelist_Rward.ValueChanged.AddListener(_ => ShowJumps());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _btn_CloseTip.Node.Active = _ctrl_Grid.Active = false;
        _txt_Cup.text = Hub.personalDateMgr.personalDateInfo.seasonTrophy.ToString("N0");
        _season.Start(m_Mgr.GetRemainTime(), left =>
            _txt_Time.text = left > 0 ? AnalysisInTranslate.GetTableInTranslate2(SeasonEnds, [TimeLeft.Tell(left)]) : "");
        _pagelist_Rward.Data(m_Mgr.GetCupRewardList.Count);
        _pagelist_Rward.UpdateList();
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
        float view = _pagelist_Rward.Rect.Width, cell = _pagelist_Rward.m_CellObjectWidth + _pagelist_Rward.m_SpacingX;
        return new Vector2(-Math.Clamp((index + 0.5f) * cell - view / 2, 0, Math.Max(0, Content.Width - view)), Content.AnchoredPosition.Y);
    }

    private void GlideToFocus()
    {
        _pagelist_Rward.Inertia = false;
        Tweens.Kill(Content);
        Content.MoveAnchoredTo(GetTargetPos(m_Mgr.GetFocus()), GlideSeconds).SetEase(Ease.OutCubic).OnComplete(() => _pagelist_Rward.Inertia = true);
    }

    private void ShowJumps()
    {
        float way = Content.AnchoredPosition.X - GetTargetPos(m_Mgr.GetFocus()).X;
        UIUtils.SetActive(_btn_JumpL.Node, way < -faultTolerant);
        UIUtils.SetActive(_btn_JumpR.Node, way > faultTolerant);
    }

    private void OnUpdate(int index, Node cell) =>
        _stop.Show(cell, index, () => _pagelist_Rward.UpdateItemByIndex(index));

    private void OnClickTip()
    {
        _btn_CloseTip.Node.Active = true;
        UIWindowEffect.ShowWindow_Scale(_ctrl_Grid, TipSeconds);
    }

    private void OnClickCloseTip()
    {
        _btn_CloseTip.Node.Active = false;
        UIWindowEffect.HideWindow_Scale(_ctrl_Grid, TipAwaySeconds);
    }
}
