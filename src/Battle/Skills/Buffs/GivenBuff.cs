namespace Valley.Battle;

/// <summary>
/// A buff that somebody may want to take back. Buff objects are used again for later buffs, so it is known by its unit
/// and its uid.
/// </summary>
public readonly record struct GivenBuff(BaseEntity? Unit, int Uid)
{
    public bool IsRunning => Unit?.UnitBuff.GetBuff(Uid) is { IsEnd: false };

    /// <summary>Keeps nothing of a buff that was refused or is over already.</summary>
    public static GivenBuff Of(BaseBuff? buff) => buff is { IsEnd: false } ? new GivenBuff(buff.Owner, buff.Uid) : default;

    public void Remove()
    {
        if (IsRunning) BuffManager.instance.RemoveBuff(Unit!, Uid);
    }
}
