/*
 * Holds one hero's waiting time, half-way flag and current portal area, plus cooldowns by group.
 * StandIn changes the area and restarts the wait, but the cooldowns stay.
 */
namespace Valley.Battle;

/// <summary>How far one hero is with his journey.</summary>
public sealed class TransmitTimer(HeroEntity hero, int groups)
{
    /// <summary>
    /// The FrameSyncSys.time from which each group may be used again, not a remaining span.
    /// </summary>
    private readonly int[] _cooledAt = new int[groups];

    public HeroEntity Entity => hero;

    /// <summary>Milliseconds that he has waited.</summary>
    public int Timer { get; set; }

    public AreaPortal? PortalArea { get; private set; }

    public bool IsHalfWaySent { get; set; }

    public bool CanUse(int group) => FrameSyncSys.time >= _cooledAt[group];

    public void CoolDown(int group, int time) => _cooledAt[group] = FrameSyncSys.time + time;

    public void StandIn(AreaPortal? portal)
    {
        PortalArea = portal;
        Restart();
    }

    public void Restart()
    {
        Timer = 0;
        IsHalfWaySent = false;
    }
}
