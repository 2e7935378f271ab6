/*
 * Shows the statistics while the book button is held, or leaves them open after a short press.
 * PrepareBook builds one BattleDetailInfo and hands it to the widget; a press then refreshes its
 * rows in place from the battle's counters and shows it. PrepareBook has to run before the first
 * press, because OnBtnBookClick takes the info as given.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Opens the statistics of all players.</summary>
public sealed partial class Panel_Battle
{
    /// <summary>The battle counts thousandths.</summary>
    private const int OnePoint = 1000;

    /// <summary>Seconds. Whoever holds the button or its key longer wants no more than a look.</summary>
    private const double Tap = 0.4;

    private BattleDetailInfo? _battleDetailInfo;
    private double _bookPressedAt;

    private void FindBook()
    {
        SkillButton book = _topRight.Need<SkillButton>("btn_book");
        book.onDownClick.AddListener(OnBtnBookClick);
        book.onUpClick.AddListener(() =>
        {
            // Let go after 0.3 seconds, the statistics stay open; after 0.5 they close.
            if (Clock.RealTime - _bookPressedAt > Tap) MobaGameSys.instance.WidgetBattleDetail?.Hide();
        });
    }

    private void PrepareBook()
    {
        _battleDetailInfo = CreateDetailInfo();
        MobaGameSys.instance.WidgetBattleDetail?.Prepare(_battleDetailInfo);
    }

    private void OnBtnBookClick()
    {
        _bookPressedAt = Clock.RealTime;
        foreach (List<PlayerBattleData> side in _battleDetailInfo!.teamPlayerList) side.ForEach(Refresh);
        MobaGameSys.instance.WidgetBattleDetail?.Show(_battleDetailInfo, null, null);
    }

    private BattleDetailInfo CreateDetailInfo()
    {
        // A player of any camp but blue lands in the second list. myCamp is the index of the
        // hero's own list: 0 for blue, otherwise 1, also while there is no hero.
        List<PlayerBattleData> blue = [], others = [];
        foreach (PlayerInfo player in MobaGameSys.instance.AllPlayerInfos)
            (player.Camp == (int)ECamp.EBlue ? blue : others).Add(new PlayerBattleData { PlayerInfoData = player });
        return new BattleDetailInfo
        {
            myCamp = _hero?.Camp == ECamp.EBlue ? 0 : 1,
            teamPlayerList = [blue, others],
            uiWidget = MobaGameSys.instance.WidgetSkillDes1,
        };
    }

    private static void Refresh(PlayerBattleData player)
    {
        HeroEntity? hero = BattleScene.instance.GetHeroEntityByServerId(player.PlayerInfoData.Uid);
        // Without a hero or his counters the row keeps what the last refresh wrote.
        if (hero is null || MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.EBattleInfoGame) is not BattleInfoGameCore core) return;
        if (core.GetBattleHeroData(hero.EntityId) is not { } data) return;
        player.KillCount = data.KillCount;
        player.DieCount = data.DieCount;
        player.DoubleKillCount = data.DoubleKillCount;
        player.TripleKillCount = data.TripleKillCount;
        player.GodLikeCount = data.SuperGodCount;
        player.ToppleTowersCount = data.TowerKillCount;
        player.HeroDamage = data.Damage / OnePoint;
        player.HeroTakeDamage = data.TakeDamage / OnePoint;
        player.GoldCount = 0;
        Refill(player.DwgList, hero.GetPaperList());
        Refill(player.ActiveSkillList, data.ActiveSkillList);
        Refill(player.PassiveSkillList, data.PassiveSkillList);
    }

    /// <summary>
    /// The row keeps its own list and gets a copy of the entries, so what changes in the battle
    /// shows only after the next press.
    /// </summary>
    private static void Refill(List<int> list, List<int> with)
    {
        list.Clear();
        list.AddRange(with);
    }
}
