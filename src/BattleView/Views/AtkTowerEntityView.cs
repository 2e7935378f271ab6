/*
 * Shows a capture tower rising and sinking. The revive and death signals of its unit play the two
 * animation groups, while the states given to SetAnimation switch the tower's effect and the alert
 * that lets the base class show its range ring. Clear removes the listeners that BindEntity added
 * here.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>A tower of the capture point: it lies in the ground until its side has taken the point.</summary>
public sealed class AtkTowerEntityView : BuildingView
{
    private readonly Node? _ownEffect, _inAnim, _outAnim;
    private readonly ModelRenderer? _picture;

    public AtkTowerEntityView(Node? model) : base(model)
    {
        _ownEffect = model?.Find("Tower/TowerEffect");
        _inAnim = model?.Find("InAnim");
        _outAnim = model?.Find("OutAnim");
        model?.Find("AtkRange")?.Active = false;
        _picture = model?.GetAll<ModelRenderer>().FirstOrDefault();
        // Starts sunk, before any unit is bound; a revive signal brings it up.
        Die();
    }

    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        unit.SignalSet.OnReviveSignal.AddListener(Revive);
        unit.SignalSet.OnDeathSignal.AddListener(OnDeath);
    }

    /// <summary>What has sunk into the ground wholly would still be drawn.</summary>
    public override void Update()
    {
        base.Update();
        // Judged by the head point: the picture is drawn only while that is above height 0.
        if (GetTransformByHangPoint(EHangPoint.EHeadPoint) is { } top) _picture?.Enabled = top.Position.Y > 0;
    }

    public override void SetAnimation(string state)
    {
        switch (state)
        {
            case Motions.Die:
                _ownEffect?.Active = false;
                break;
            case Motions.Attack:
                // Lets BuildingView work out the ring's strength from the distance of the player's
                // hero; Idle takes it back.
                IsAlert = true;
                break;
            case Motions.Idle:
                _ownEffect?.Active = true;
                IsAlert = false;
                break;
        }
        base.SetAnimation(state);
    }

    public override void Clear()
    {
        m_cEntity.SignalSet.OnReviveSignal.RemoveListener(Revive);
        m_cEntity.SignalSet.OnDeathSignal.RemoveListener(OnDeath);
        base.Clear();
    }

    private static void Play(Node? group) => group?.Get<VqAnimatorTotalCommander>()?.PlayAll();

    private void Revive() => Play(_inAnim);

    private void Die() => Play(_outAnim);

    /// <summary>
    /// A named method that fits the signal, so that Clear can remove the same listener.
    /// </summary>
    private void OnDeath(BaseEntity? killer) => Die();
}
