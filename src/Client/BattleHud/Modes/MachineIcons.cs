/*
 * Draws the capture point and the life of its guards as fill amounts. Follow must run first, as it
 * sorts the guards that later signals are matched against; its listeners belong to the caller, who
 * has to clear them.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The capture point and its two guards, seen from the player's side: each icon is as full as its guard is alive.</summary>
internal sealed class MachineIcons(Node machine)
{
    private readonly Image _first = machine.Need<Image>("img_guard1/image"), _second = machine.Need<Image>("img_guard2/image");
    private List<BaseEntity> _guards = [];

    public Image Point { get; } = machine.Need<Image>("img_machine/image");

    public void Follow(BattleListeners listeners)
    {
        // Red looks from the other end, so the order turns round: with guards at x -10 and 10,
        // blue has -10 first, red has 10.
        int turn = Sides.Own == ECamp.ERed ? -1 : 1;
        _guards = [.. BattleScene.instance.GetEntitiesByUnitType([EUnitType.EGuard]).OrderBy(guard => guard.LogicPos.x * turn)];
        foreach (BaseEntity guard in _guards)
        {
            listeners.Add(guard.SignalSet.OnBeHurtSignal, OnGuardBeHurt);
            listeners.Add(guard.SignalSet.OnDeath2Signal, OnGuardDeath2);
        }
    }

    public void Fill(float share)
    {
        Point.Fill = share;
        FillGuards(share);
    }

    public void FillGuards(float share) => _first.Fill = _second.Fill = share;

    private void OnGuardBeHurt(DamageInfo damage)
    {
        if (damage.Defenser is { Life: { } share } guard) GetGuardIcon(guard)?.Fill = share;
    }

    private void OnGuardDeath2(BaseEntity guard, BaseEntity? killer) => GetGuardIcon(guard)?.Fill = 0;

    /// <summary>
    /// A unit that isn't in the list gives -1 and changes no icon.
    /// </summary>
    private Image? GetGuardIcon(BaseEntity guard) => _guards.IndexOf(guard) switch
    {
        < 0 => null,
        0 => _first,
        _ => _second,
    };
}
