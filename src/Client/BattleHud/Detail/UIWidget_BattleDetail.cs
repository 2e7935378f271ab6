/*
 * Lays out both teams with the viewer's own first, and keeps the rows it has made for the next
 * time. Prepare and Show both set _info and run UpdateInfo, which works out the best damage and
 * has Fill bring each team's rows up to date. Prepare does so without opening the window, so the
 * rows already exist when Show comes. The tip for an icon is a separate widget, found through
 * _info whenever it is needed.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The numbers, blueprints and skills of all players: in a battle, after it, and for old ones.</summary>
[UIWidget(WidgetEnum.BattleDetail, Path)]
public sealed class UIWidget_BattleDetail(string path) : WidgetWindow(path)
{
    public const string Path = "WidgetWindows/UIWidget_BattleOver/UIWidget_BattleDetail";

    private const int CloseHint = 90300112;

    [TransformPath("template")] private readonly Node _template = null!;
    [TransformPath("InDetail_Back")] private readonly IButton _backButton = null!;
    [TransformPath("Panel/detailsTex")] private readonly Text _detailsText = null!;
    [TransformPath("Panel/team0")] private readonly Node _team0 = null!;
    [TransformPath("Panel/team1")] private readonly Node _team1 = null!;
    [TransformPath("Panel/txt_Tip")] private readonly Text _tipText = null!;
    [TransformPath("Panel/btn_Close")] private readonly IButton _closeButton = null!;

    /// <summary>The viewer's team, then the other.</summary>
    private readonly List<DetailRow>[] _rows = [[], []];

    /// <summary>
    /// Null until the first Prepare or Show, and again when Show is given something else;
    /// UpdateInfo then leaves the rows as they are.
    /// </summary>
    private BattleDetailInfo? _info;

    public override void Init()
    {
        base.Init();
        // The template is only copied from; Fill sets for each copy whether it is seen.
        _template.Active = false;
        // One's own side is blue, whatever its camp.
        SetGround(_team0, BattleOverConst.blueteam_base);
        SetGround(_team1, BattleOverConst.redteam_base);
        _backButton.onClick.AddListener(Hide);
        _closeButton.onClick.AddListener(Hide);
    }

    /// <summary>Before the battle's pictures are collected: faces and pets would else come late when it is first opened.</summary>
    public void Prepare(BattleDetailInfo info)
    {
        _info = info;
        UpdateInfo();
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        _info = data as BattleDetailInfo;
        SetLanguage();
        // Filled before the window opens, so that it does not appear with the numbers of the last
        // time.
        UpdateInfo();
        base.Show(data, ok);
    }

    public override void Hide()
    {
        // The tip is a window of its own and would stay open when this one closes under a held
        // finger.
        TipOf(_info)?.Hide();
        base.Hide();
    }

    public void UpdateInfo()
    {
        if (_info is null) return;
        // Taken over both teams, so that all bars share one scale. DefaultIfEmpty gives 0 when
        // there are no players, where Max alone would throw.
        int mostDamage = _info.teamPlayerList.SelectMany(static team => team).Select(static player => player.HeroDamage).DefaultIfEmpty().Max();
        for (int side = 0; side < _rows.Length; side++)
        {
            // With myCamp 1, side 0 shows team 1 and side 1 shows team 0. This needs two teams in
            // the list and a myCamp of 0 or 1.
            int team = side == 0 ? _info.myCamp : 1 - _info.myCamp;
            Fill(_rows[side], _info.teamPlayerList[team], (side == 0 ? _team0 : _team1).Need("ctrl_Team"), isOwn: side == 0, mostDamage);
        }
    }

    private static UIWidget_SkillDes? TipOf(BattleDetailInfo? info) =>
        info is null ? null : info.uiWidget ?? UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SkillDes) as UIWidget_SkillDes;

    private void SetLanguage()
    {
        AnalysisInTranslate.SetText(_detailsText, BattleOverConst.detailsTex_num);
        AnalysisInTranslate.SetText(_tipText, CloseHint);
    }

    private static void SetGround(Node team, string picture) => team.Need<Image>("img_TeamBg").Sprite = BResources.Load<Sprite>(picture);

    private void Fill(List<DetailRow> rows, List<PlayerBattleData> players, Node parent, bool isOwn, int mostDamage)
    {
        while (rows.Count < players.Count) rows.Add(new DetailRow(_template.Copy(parent), ShowTip, HideTip));
        // Rows are never removed: with three rows and two players, the third is switched off and
        // waits for a larger team.
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Root.Active = i < players.Count;
            if (i < players.Count) rows[i].Show(players[i], isOwn, mostDamage);
        }
    }

    /// <summary>
    /// Rows keep this method for good, but it reads _info at the press, so the tip belongs to the
    /// battle shown now.
    /// </summary>
    private void ShowTip(SkillDesInfo tip) => TipOf(_info)?.Show(tip);

    private void HideTip() => TipOf(_info)?.Hide();
}
