namespace Valley.Battle;

/// <summary>Whether a hero who defends a building of his side has a friend beside him.</summary>
internal sealed class CompanyCount(HeroEntity hero)
{
    private const int AtBuilding = 16000;
    private const int Beside = 16000;

    private readonly BattleCamp _own = BattleScene.instance.GetBattleCamp(hero.Camp)!;
    private readonly BattleCamp _enemy = BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(hero.Camp))!;
    private int _defending;
    private int _accompanied;

    /// <summary>Thousandths of the time in which a friend could be there; null when he never defended.</summary>
    public int? Share => _defending == 0 ? null : (int)CMath.Div(_accompanied * 1000L, _defending);

    public void Look()
    {
        if (hero.IsDie || !_own.HeroEntities.Exists(friend => friend != hero && !friend.IsDie)) return;
        if (!IsDefending(_own.MainTowerEntity) && !_own.TowerEntities.Exists(IsDefending)) return;
        _defending++;
        if (_own.HeroEntities.Exists(friend => friend != hero && !friend.IsDie && ScriptedView.IsNear(friend, hero.LogicPos, Beside))) _accompanied++;
    }

    private bool IsDefending(BaseEntity? building) => building is { IsDie: false }
        && ScriptedView.IsNear(hero, building.LogicPos, AtBuilding) && ScriptedView.FindHeroAt(building.LogicPos, AtBuilding, _enemy) is not null;
}
