using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Sounds with every step that a hero has walked.</summary>
public sealed class FootSteps : Behaviour
{
    private const float StepLength = 1.25f, PlazaRadius = 9.2f, BaseRadius = 8.5f;

    private Vector3 _last;
    private float _walked;

    public HeroEntity? Walker { get; set; }

    protected override void OnUpdate()
    {
        Vector3 now = Node.Position;
        float way = Vector3.Distance(now, _last);
        _last = now;
        if (Walker is not { UnitMove: { } move } || !move.IsMoving() || way > StepLength) return;
        _walked += way;
        if (_walked < StepLength) return;
        _walked = 0;
        BattleCue.Play(IsOnStone(now) ? BattleCue.StepOnStone : BattleCue.StepOnGrass, Node);
    }

    /// <summary>The plaza in the middle and those around the bases are paved, and so is the whole field for two.</summary>
    private static bool IsOnStone(Vector3 place) =>
        MobaGameSys.instance.EBattleGameMode == EBattleMode.EServer1v1 || place.Length() < PlazaRadius
        || IsAtBase(place, ECamp.EBlue) || IsAtBase(place, ECamp.ERed);

    private static bool IsAtBase(Vector3 place, ECamp camp) =>
        BattleScene.instance.GetBattleCamp(camp)?.MainTowerEntity is { } mainBase
        && Vector3.Distance(place, mainBase.LogicPos.InMetres) < BaseRadius;
}
