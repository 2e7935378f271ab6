using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The numbers, blueprints and skills of all players: in a battle, after it, and for old ones.</summary>
[UIWidget((int)WidgetEnum.BattleDetail, Path)]
public sealed class UIWidget_BattleDetail(string path) : WidgetWindow(path)
{
    public const string Path = "WidgetWindows/UIWidget_BattleOver/UIWidget_BattleDetail";

    private const int CloseHint = 90300112;

    /// <summary>A red viewer sees the grounds of the teams from the other side.</summary>
    private const float HalfTurn = 180;

    [TransformPath("template")] private readonly Node template = null!;
    [TransformPath("InDetail_Back")] private readonly IButton InDetail_Back = null!;
    [TransformPath("Panel/detailsTex")] private readonly Text detailsTex = null!;
    [TransformPath("Panel/team0")] private readonly Node team0 = null!;
    [TransformPath("Panel/team1")] private readonly Node team1 = null!;
    [TransformPath("Panel/txt_Tip")] private readonly Text txt_Tip = null!;
    [TransformPath("Panel/btn_Close")] private readonly IButton btn_Close = null!;

    /// <summary>The viewer's team, then the other.</summary>
    private readonly List<DetailRow>[] playerGOList = [[], []];

    private BattleDetailInfo? info;

    public override void Init()
    {
        base.Init();
        template.Active = false;
        InDetail_Back.onClick.AddListener(Hide);
        btn_Close.onClick.AddListener(Hide);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        info = data as BattleDetailInfo;
        SetLanguage();
        UpdateInfo();
        base.Show(data, ok);
    }

    public override void Hide()
    {
        TipOf(info)?.Hide();
        base.Hide();
    }

    public void UpdateInfo()
    {
        if (info is null) return;
        UpdateBg(info.myCamp);
        UpdatePlayerInfo(info);
    }

    private static UIWidget_SkillDes? TipOf(BattleDetailInfo? info) =>
        info is null ? null : info.uiWidget ?? UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.SkillDes) as UIWidget_SkillDes;

    private void SetLanguage()
    {
        AnalysisInTranslate.SetText(detailsTex, BattleOverConst.detailsTex_num);
        AnalysisInTranslate.SetText(txt_Tip, CloseHint);
    }

    private void UpdateBg(int myCamp)
    {
        bool isBlue = myCamp == 0;
        SetGround(team0, isBlue ? BattleOverConst.blueteam_base : BattleOverConst.redteam_base);
        SetGround(team1, isBlue ? BattleOverConst.redteam_base : BattleOverConst.blueteam_base);

        void SetGround(Node team, string picture)
        {
            Image ground = team.Find<Image>("img_TeamBg")!;
            ground.Sprite = BResources.Load<Sprite>(picture);
            ground.Node.LocalRotation = Angles.FromEuler(new(0, 0, isBlue ? 0 : HalfTurn));
        }
    }

    private void UpdatePlayerInfo(BattleDetailInfo shown)
    {
        for (int side = 0; side < playerGOList.Length; side++)
        {
            int team = side == 0 ? shown.myCamp : 1 - shown.myCamp;
            Fill(playerGOList[side], shown.teamPlayerList[team], (side == 0 ? team0 : team1).Find("ctrl_Team")!);
        }
    }

    private void Fill(List<DetailRow> rows, List<PlayerBattleData> players, Node parent)
    {
        while (rows.Count < players.Count) rows.Add(new DetailRow(template.Copy(parent), ShowTip, HideTip));
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Root.Active = i < players.Count;
            if (i < players.Count) rows[i].Show(players[i]);
        }
    }

    private void ShowTip(SkillDesInfo tip) => TipOf(info)?.Show(tip);

    private void HideTip() => TipOf(info)?.Hide();
}
