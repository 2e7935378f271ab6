using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The road of rewards along the season's trophies.</summary>
[UIAttribute((int)Windows.CupReward, "Windows/CupReward/Window_CupReward")]
public sealed class Window_CupReward(string path) : AWindow(path)
{
    private const string Cell = "Windows/CupReward/CupRewardItem";
    private const int SeasonEnds = 92500102;
    private const int GlidesOver = 3;
    private const float GlideSeconds = 0.6f, TipSeconds = 0.3f, TipAwaySeconds = 0.1f;

    /// <summary>How far a reward may be from the middle and still count as there.</summary>
    private const float faultTolerant = 10;

    [TransformPath("pagelist_Rward")] private readonly IPageList pagelist_Rward = null!;
    [TransformPath("ctrl_Top/btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("ctrl_Top/txt_Cup")] private readonly Text txt_Cup = null!;
    [TransformPath("btn_JumpL")] private readonly IButton btn_JumpL = null!;
    [TransformPath("btn_JumpR")] private readonly IButton btn_JumpR = null!;
    [TransformPath("btn_TimeTip")] private readonly IButton btn_TimeTip = null!;
    [TransformPath("btn_TimeTip/txt_Time")] private readonly Text txt_Time = null!;
    [TransformPath("btn_TimeTip/ctrl_Grid")] private readonly Node ctrl_Grid = null!;
    [TransformPath("btn_CloseTip")] private readonly IButton btn_CloseTip = null!;

    private readonly Countdown season = new();
    private readonly CupRewardModels models = new();
    private CupRewardCell stop = null!;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static CupRewardMgr m_Mgr => Hub.cupRewardMgr;

    private Rect Content => pagelist_Rward.Content!;

    public override void Init()
    {
        base.Init();
        btn_Close.onClick.AddListener(BackTrack);
        btn_JumpL.onClick.AddListener(GlideToFocus);
        btn_JumpR.onClick.AddListener(GlideToFocus);
        btn_TimeTip.onClick.AddListener(OnClickTip);
        btn_CloseTip.onDownClick.AddListener(OnClickCloseTip);
        stop = new CupRewardCell(models);
        pagelist_Rward.Init(Cell, OnUpdate);
        pagelist_Rward.onItemRemoveAction = (_, cell) => models.Clear(cell.Find(CupRewardCell.Model)!);
        pagelist_Rward.ValueChanged.AddListener(_ => ShowJumps());
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
        btn_CloseTip.Node.Active = ctrl_Grid.Active = false;
        txt_Cup.text = Hub.personalDateMgr.personalDateInfo.seasonTrophy.ToString("N0");
        season.Start(m_Mgr.GetRemainTime(), left =>
            txt_Time.text = left > 0 ? AnalysisInTranslate.GetTableInTranslate2(SeasonEnds, [TimeLeft.Tell(left)]) : "");
        pagelist_Rward.Data(m_Mgr.GetCupRewardList.Count);
        pagelist_Rward.UpdateList();
        Content.AnchoredPosition = GetTargetPos(m_Mgr.GetFocus() - GlidesOver);
        GlideToFocus();
    }

    public override void Close()
    {
        season.Stop();
        models.Clear();
        base.Close();
    }

    /// <summary>Where the content lies when this reward is in the middle, or as near to it as it gets.</summary>
    private Vector2 GetTargetPos(int index)
    {
        float view = pagelist_Rward.Rect.Width, cell = pagelist_Rward.m_CellObjectWidth + pagelist_Rward.m_SpacingX;
        return new Vector2(-Math.Clamp((index + 0.5f) * cell - view / 2, 0, Math.Max(0, Content.Width - view)), Content.AnchoredPosition.Y);
    }

    private void GlideToFocus()
    {
        pagelist_Rward.Inertia = false;
        Tweens.Kill(Content);
        Content.MoveAnchoredTo(GetTargetPos(m_Mgr.GetFocus()), GlideSeconds).SetEase(Ease.OutCubic).OnComplete(() => pagelist_Rward.Inertia = true);
    }

    private void ShowJumps()
    {
        float way = Content.AnchoredPosition.X - GetTargetPos(m_Mgr.GetFocus()).X;
        UIUtils.SetActive(btn_JumpL.Node, way < -faultTolerant);
        UIUtils.SetActive(btn_JumpR.Node, way > faultTolerant);
    }

    private void OnUpdate(int index, Node cell) =>
        stop.Show(cell, index, () => pagelist_Rward.UpdateItemByIndex(index));

    private void OnClickTip()
    {
        btn_CloseTip.Node.Active = true;
        UIWindowEffect.ShowWindow_Scale(ctrl_Grid, TipSeconds);
    }

    private void OnClickCloseTip()
    {
        btn_CloseTip.Node.Active = false;
        UIWindowEffect.HideWindow_Scale(ctrl_Grid, TipAwaySeconds);
    }
}
