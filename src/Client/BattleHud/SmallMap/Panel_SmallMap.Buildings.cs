/*
 * Shows the buildings of both camps on the small map. FindBuildings collects the icons of each
 * half and has to run before InitMapCamp, which gives them pictures and assigns units to them.
 * Follow records the pair of unit and icon in _icons, and the handlers for life, death and revival
 * look the icon up there. Each change of life ends in ShowLife, which sets the fill and the
 * paleness together. Own bases and towers also get an alarm ring through WarnOf.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Bases and towers: their icons stand at fixed places and empty with the building's life.</summary>
public sealed partial class Panel_SmallMap
{
    private const string BlueBaseGround = "Img/Dynamic_MobaBattle/map_base_01_1";
    private const string BlueBase = "Img/Dynamic_MobaBattle/map_base_01";
    private const string RedBaseGround = "Img/Dynamic_MobaBattle/map_base_02_1";
    private const string RedBase = "Img/Dynamic_MobaBattle/map_base_02";
    private const string BlueTowerGround = "Img/Dynamic_MobaBattle/map_tower_01_1";
    private const string BlueTower = "Img/Dynamic_MobaBattle/map_tower_01";
    private const string RedTowerGround = "Img/Dynamic_MobaBattle/map_tower_02_1";
    private const string RedTower = "Img/Dynamic_MobaBattle/map_tower_02";
    /// <summary>
    /// How many numbered icons the layout has on each half; FindSide asks for exactly these.
    /// </summary>
    private const int TowerIcons = 6, AtkTowerIcons = 2;

    private static readonly Color _ruin = new(1, 1, 1, 0.25f);

    /// <summary>The part of each building's icon that shows its life.</summary>
    private readonly Dictionary<BaseEntity, Image> _icons = [];

    /// <summary>
    /// Filled by WarnOf, thus for own buildings only.
    /// </summary>
    private readonly List<UnderFire> _sieges = [];
    private SideIcons _ownSide = null!, _farSide = null!;

    /// <summary>The icons on one half of the map. The attack towers that stand there belong to the other side.</summary>
    private sealed record SideIcons(Image MainTowerBase, Image MainTower, Image[] TowerBases, Image[] Towers, Image[] AtkTowers);

    private void FindBuildings()
    {
        // The names cross over: the blue half holds the icons of the red attack towers, and the
        // other way round.
        _ownSide = FindSide("BlueCamp", "img_redAtkTower");
        _farSide = FindSide("RedCamp", "img_blueAtkTower");
    }

    private SideIcons FindSide(string group, string atkTower)
    {
        Node side = _map.Need(group);
        // Numbers start at 1: "img_tower", 2 and "/image" give "img_tower2/image", the life part
        // within the second tower's icon.
        Image[] Find(string name, int count, string part) => [.. Enumerable.Range(1, count).Select(i => side.Need<Image>(name + i + part))];
        SideIcons icons = new(side.Need<Image>("img_mainTower"), side.Need<Image>("img_mainTower/image"),
            Find("img_tower", TowerIcons, ""), Find("img_tower", TowerIcons, "/image"), Find(atkTower, AtkTowerIcons, "/image"));
        // Attack towers begin empty and pale, until a revival or a change of life fills them.
        foreach (Image tower in icons.AtkTowers) ShowLife(tower, 0);
        return icons;
    }

    /// <summary>
    /// The player's own camp takes the blue half and the blue pictures, whichever camp it is in the
    /// battle. Attack towers are handed over crosswise, as each half shows those of the other camp.
    /// </summary>
    private void InitMapCamp(BattleScene scene)
    {
        BattleCamp? own = scene.GetBattleCamp(Sides.Own), other = scene.GetBattleCamp(CampTool.GetEnemyCamp(Sides.Own));
        ShowSide(_ownSide, own, BlueBaseGround, BlueBase, BlueTowerGround, BlueTower);
        ShowSide(_farSide, other, RedBaseGround, RedBase, RedTowerGround, RedTower);
        ShowAtkTowers(_ownSide, other);
        ShowAtkTowers(_farSide, own);
    }

    private void ShowSide(SideIcons side, BattleCamp? camp, string mainBase, string main, string towerBase, string tower)
    {
        side.MainTowerBase.Sprite = BResources.Load<Sprite>(mainBase);
        side.MainTower.Sprite = BResources.Load<Sprite>(main);
        foreach (Image icon in side.TowerBases) icon.Sprite = BResources.Load<Sprite>(towerBase);
        foreach (Image icon in side.Towers) icon.Sprite = BResources.Load<Sprite>(tower);
        // The pictures are set by now, so a half without a camp still has its icons, but they
        // follow nobody.
        if (camp is null) return;
        if (camp.MainTowerEntity is { } mainUnit)
        {
            Follow(mainUnit, side.MainTower);
            if (side == _ownSide) WarnOf(mainUnit, side.MainTowerBase);
        }
        // The place in this list decides which icon a tower gets, so its order has to match the
        // layout.
        List<TowerEntity> towers = FromOwnSide(camp.TowerEntities);
        for (int i = 0; i < TowerIcons; i++)
        {
            // A camp with fewer towers than the layout has icons leaves the rest out.
            side.TowerBases[i].Node.Active = i < towers.Count;
            // Goes on instead of stopping, so that the remaining spare icons are hidden as well.
            if (i >= towers.Count) continue;
            Follow(towers[i], side.Towers[i]);
            _listeners.Add(towers[i].SignalSet.OnDeath2Signal, OnTowerDeath2);
            if (side == _ownSide) WarnOf(towers[i], side.TowerBases[i]);
        }
    }

    private void ShowAtkTowers(SideIcons side, BattleCamp? camp)
    {
        if (camp is null) return;
        List<AtkTowerEntity> towers = FromOwnSide(camp.AtkTowerEntities);
        // Stops at whichever runs out first. Spare icons stay pale here instead of being hidden,
        // and towers beyond the second get none.
        for (int i = 0; i < towers.Count && i < AtkTowerIcons; i++)
        {
            Follow(towers[i], side.AtkTowers[i]);
            _listeners.Add(towers[i].SignalSet.OnRevive2Signal, OnAtkTowerRevive2);
        }
    }

    /// <summary>A red ring pulses around the sign as long as blows fall.</summary>
    private void WarnOf(BaseEntity building, Image sign)
    {
        // Each sign gets its own copy of the ring, so that buildings raise their alarms
        // independently.
        Node ring = _map.Need("alarm").Copy(sign.Node);
        ring.SiblingIndex = 0;
        // UnderFire switches the ring through this callback; each blow only calls Strike.
        UnderFire siege = new(LifeBar.SiegeTime, isOn => ring.Active = isOn);
        _sieges.Add(siege);
        _listeners.Add(building.SignalSet.OnBeHurtSignal, _ => siege.Strike());
    }

    /// <summary>
    /// Handlers find the icon through _icons alone: a unit that was not passed in here is ignored
    /// by them.
    /// </summary>
    private void Follow(BaseEntity unit, Image life)
    {
        _icons[unit] = life;
        _listeners.Add(unit.SignalSet.OnHpChange2Signal, OnHpChange2);
    }

    private void OnHpChange2(BaseEntity unit, int oldHp, int newHp)
    {
        int limit = unit.UnitAttr.GetValue(EAttrType.HpLimit);
        // A limit of 0 would spoil the division and is skipped. With 1500 of 6000 the fill is
        // 0.25.
        if (limit > 0 && _icons.TryGetValue(unit, out Image? life)) ShowLife(life, newHp / (float)limit);
    }

    private void OnTowerDeath2(BaseEntity unit, BaseEntity? killer)
    {
        SetFill(unit, 0);
        // The mark goes beside the life part, under the ground icon, so the emptied fill doesn't
        // touch it.
        if (_icons.TryGetValue(unit, out Image? life)) _map.Need("fallen").Copy(life.Node.Parent).Active = true;
    }

    /// <summary>
    /// Shows full life at once, without waiting for a change of life to be reported.
    /// </summary>
    private void OnAtkTowerRevive2(BaseEntity unit) => SetFill(unit, 1);

    private void SetFill(BaseEntity unit, float share)
    {
        if (_icons.TryGetValue(unit, out Image? life)) ShowLife(life, share);
    }

    /// <summary>What doesn't stand is pale, or it would look like something to strike or to keep.</summary>
    private static void ShowLife(Image life, float share)
    {
        life.Fill = share;
        // Needs the life part to hang directly under an icon with an Image, as FindSide's paths
        // provide. Only a share of 0 or less turns pale; 0.01 still counts as standing.
        life.Node.Parent!.Need<Image>().Color = share > 0 ? Color.White : _ruin;
    }
}
