namespace Valley.Battle;

/// <summary>
/// The living units that touch a circle on the ground, in the order in which they joined. Walking them leaves no garbage
/// behind: every unit searches in every frame.
/// </summary>
public struct LivingUnits(List<BaseEntity> units, SVector3 middle, int radius)
{
    private int _next;

    public BaseEntity Current { get; private set; } = null!;

    public readonly LivingUnits GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < units.Count)
        {
            Current = units[_next++];
            if (!Current.IsDie && Current.Overlaps(middle, radius)) return true;
        }

        return false;
    }
}
