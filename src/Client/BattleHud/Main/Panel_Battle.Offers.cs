/*
 * Offers the hero his choices on three sets of cards and sends the picked card to the battle.
 * Signals of the hero drive it: one fills and shows a set, one counts its time down, one hides it.
 * Offer and ShowTimeLeft do this work for the three kinds, which differ in how a row fills its
 * card. FindOffers has to run first, since PreparePictures and the signal handlers use the lists
 * it makes. Battle skills and reinforcements also share the borrowed highlight effects, which go
 * back to their pool when either set is hidden.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;
using static Valley.BattleView.ViewVectors;

namespace Valley.Client;

/// <summary>The choices that a hero gets at each level: passives, a battle skill, its reinforcements.</summary>
public sealed partial class Panel_Battle
{
    /// <summary>Fewer are no choice.</summary>
    private const int FewestChoices = 2;

    private const int DrawnForYou = 2548;

    /// <summary>Short messages appear above them, below the player's hero.</summary>
    private const float HeightOfOffers = 160;

    private OfferList _passiveSkills = null!, _battleSkills = null!, _reinforceSkills = null!;
    /// <summary>
    /// Effects on loan from BattleUIObjectPool, each with the path it was taken by, because
    /// RecycleObj needs that path again.
    /// </summary>
    private readonly List<(string Pool, Node Effect)> _highlights = [];

    /// <summary>The share of the time to choose that a duel still leaves: when its fight begins, chance picks.</summary>
    private float _mostTimeLeft = 1;

    public bool IsOffering => _passiveSkills.IsShowing || _battleSkills.IsShowing || _reinforceSkills.IsShowing;

    private void FindOffers(Node root)
    {
        _passiveSkills = new OfferList(root.Need("PassiveSkillParent"), OnPassiveSkillClick);
        _battleSkills = new OfferList(root.Need("BattleSkillParent"), OnBattleSkillClick);
        _reinforceSkills = new OfferList(root.Need("ReinforceSkillParent"), OnReinforceSkillClick);
    }

    /// <summary>They lie unseen in the scene when its pictures are collected: what is first shown in the middle of a battle leaves its card empty for a moment.</summary>
    private void PreparePictures()
    {
        // The parent is inactive, so the pictures below it belong to the panel without being
        // drawn.
        Node unseen = new("pictures", Root) { Active = false };
        // Several rows may share an icon, so Distinct leaves one node for it. OfType drops
        // whatever doesn't load as a sprite, such as the 0 of a row without an icon.
        foreach (Sprite picture in FindPictures().Distinct().Select(AnalysisInTranslate.GetResourceObj).OfType<Sprite>())
        {
            Node place = new(picture.Name, unseen);
            // As large as on a card. This needs FindOffers to have run and the battle skills to
            // have at least one card.
            place.Add<Rect>().SetSize(_battleSkills.Options[0].skillIcon.Rect.Size);
            place.Add<Image>().Sprite = picture;
        }
    }

    /// <summary>
    /// The same columns that the three show handlers take their icons from: of the buff, of the
    /// skill, and for a reinforcement directly of its own row. An icon from another column would
    /// have to be added here too.
    /// </summary>
    private static IEnumerable<int> FindPictures() =>
    [
        .. SqliteHelper.DB.GetTable<Skillbattleground>().Select(row => TableBattleTool.GetBuffInfoDataById(row.BuffId)?.BuffIcon ?? 0),
        .. SqliteHelper.DB.GetTable<Skillinitiative>().Select(row => TableBattleTool.GetSkillInfoDataById(row.Skill)?.SkillIcon ?? 0),
        .. SqliteHelper.DB.GetTable<Skillreinforce>().Select(row => row.BuffInfo),
    ];

    /// <summary>
    /// The battle gets the place of the card and not the id of a skill, so the cards have to stand
    /// in the order of the rows it offered.
    /// </summary>
    private static void OnPassiveSkillClick(int i) => InputSys.instance.ReqPassiveSkill(i);

    private static void OnBattleSkillClick(int i) => InputSys.instance.ReqBattleSkill(i);

    private static void OnReinforceSkillClick(int i) => InputSys.instance.ReqReinforceSkill(i);

    private void ListenToOffers(EntitySignalSet signals)
    {
        _listeners.Add(signals.OnShowPassiveSkillSignal, OnShowPassiveSkill);
        _listeners.Add(signals.OnUpdatePassiveCountDownSignal, OnUpdatePassiveCountDown);
        _listeners.Add(signals.OnHidePassiveSkillSignal, OnHidePassiveSkill);
        _listeners.Add(signals.OnShowBattleSkillSignal, OnShowBattleSkill);
        _listeners.Add(signals.OnUpdateBattleCountDownSignal, OnUpdateBattleSkillCountDown);
        _listeners.Add(signals.OnHideBattleSkillSignal, OnHideBattleSkill);
        _listeners.Add(signals.OnShowReinforceSkillSignal, OnShowReinforceSkill);
        _listeners.Add(signals.OnUpdateReinforceSkillSignal, OnUpdateReinforceSkill);
        _listeners.Add(signals.OnHideReinforceSkillSignal, OnHideReinforceSkill);
        // Only a duel limits the time by its preparation; elsewhere _mostTimeLeft stays 1 and
        // changes nothing.
        if (MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.E1v1) is Mode1v1GameCore duel) _listeners.Add(duel.SignalSet.OnCountDownProgress, OnPreparation);
    }

    private void OnShowPassiveSkill(List<Skillbattleground> list) => Offer(_passiveSkills, list, static (option, row) =>
    {
        option.SetFamily(row.Variety);
        if (TableBattleTool.GetBuffInfoDataById(row.BuffId) is { } buff) option.Show(buff.BuffIcon, buff.BuffName, buff.BuffDesc, room: 0);
    });

    private void OnShowBattleSkill(List<Skillinitiative> list) => Offer(_battleSkills, list, (option, row) =>
    {
        BDebug.Log($"推荐战场主动技能id: {row.Id}", "green", LogType.UI);
        option.SetFamily(row.Variety);
        Highlight(option, row.Variety);
        if (TableBattleTool.GetSkillInfoDataById(row.Skill) is { } skill) option.Show(skill.SkillIcon, skill.SkillName, skill.SkillDescribe);
    });

    private void OnShowReinforceSkill(List<Skillreinforce> list) => Offer(_reinforceSkills, list, (option, row) =>
    {
        // A reinforcement belongs to the battle skill already learned and takes its family from
        // there; 0 when none is learned.
        option.SetFamily(_hero?.UnitSkill.BattleSkillLearned?.Variety ?? 0);
        Highlight(option, row.Genera);
        option.Show(row.BuffInfo, row.SkillUpgradeName, row.SkillUpgradeDes);
    }, NameOfBattleSkill());

    /// <summary>
    /// Null without a learned skill or its table row; the title then names no skill.
    /// </summary>
    private string? NameOfBattleSkill() =>
        _hero?.UnitSkill.BattleSkillLearned is { } learned && TableBattleTool.GetSkillInfoDataById(learned.Skill) is { } skill ? AnalysisInTranslate.GetTableInTranslate(skill.SkillName) : null;

    /// <summary>
    /// Fills as many cards as there are both cards and rows: with three cards and five rows, the
    /// first three rows.
    /// </summary>
    private void Offer<T>(OfferList offer, List<T>? rows, Action<SkillOption, T> show, string? improves = null)
    {
        if (rows is null || rows.Count < FewestChoices) return;
        for (int i = 0; i < offer.Options.Count && i < rows.Count; i++)
        {
            // The last choice left its mask wherever its countdown ended; a new one starts full.
            offer.Options[i].skillMask.Fill = 1;
            show(offer.Options[i], rows[i]);
        }
        // Comes after the cards are filled, so that they don't appear with the texts of the last
        // choice. The count is what still waits in the hero's queue.
        offer.Show(more: _hero?.UnitSkill.GetLearnSkillQueue().Count ?? 0, improves);
    }

    /// <summary>
    /// What is left of the preparation, as a share of the longest time to choose. With half of
    /// MAX_SELECT_PASSIVE left it is 0.5; with more than the whole it stays 1. Once the preparation
    /// is over it is 1 again and no longer limits anything.
    /// </summary>
    private void OnPreparation(int elapsed, int total) =>
        _mostTimeLeft = elapsed < total ? Math.Min(1, (total - elapsed) / (float)UnitSkill.MAX_SELECT_PASSIVE) : 1;

    private void OnUpdatePassiveCountDown(int left) => ShowTimeLeft(_passiveSkills, left);

    private void OnUpdateBattleSkillCountDown(int left) => ShowTimeLeft(_battleSkills, left);

    private void OnUpdateReinforceSkill(int left) => ShowTimeLeft(_reinforceSkills, left);

    private void ShowTimeLeft(OfferList offer, int left)
    {
        // The shorter time wins: with 0.6 of the countdown left but 0.4 until the fight, the cards
        // show 0.4.
        offer.ShowTimeLeft(Math.Min(left * Thousandth, _mostTimeLeft));
        // Whoever still reads would think that he has pressed the wrong key. What a duel draws when its fight begins needs no words.
        if (left <= 0 && !MobaGameSys.instance.IsChaseFrame) MobaGameSys.instance.WidgetTips?.Show(DrawnForYou);
    }

    /// <summary>
    /// Passives borrow no highlights, so there is nothing to give back.
    /// </summary>
    private void OnHidePassiveSkill() => _passiveSkills.IsShowing = false;

    private void OnHideBattleSkill()
    {
        _battleSkills.IsShowing = false;
        ReturnHighlights();
    }

    private void OnHideReinforceSkill()
    {
        _reinforceSkills.IsShowing = false;
        ReturnHighlights();
    }

    /// <summary>
    /// Varieties 1 to 3 have an effect of their own. For any other, or when the pool gives none,
    /// the card stays without.
    /// </summary>
    private void Highlight(SkillOption option, int variety)
    {
        string? path = variety switch
        {
            1 => BattleUIObjectPool.JINENG_GONGJI_001,
            2 => BattleUIObjectPool.JINENG_FANGYU_001,
            3 => BattleUIObjectPool.JINENG_FUZHU_001,
            _ => null,
        };
        if (path is null || BattleUIObjectPool.instance.GetObj(path) is not { } effect) return;
        effect.PutInto(option.skillIcon.Node, Vector3.Zero);
        effect.Active = true;
        _highlights.Add((path, effect));
    }

    private void ReturnHighlights()
    {
        foreach ((string pool, Node effect) in _highlights) BattleUIObjectPool.instance.RecycleObj(pool, effect);
        // Without this the next hiding would return the same effects a second time.
        _highlights.Clear();
    }
}
