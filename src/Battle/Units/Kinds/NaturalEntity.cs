namespace Valley.Battle;

/// <summary>Stands for the map itself where a buff or damage comes from no unit. It never acts and is never found.</summary>
public sealed class NaturalEntity : BaseEntity
{
    private static NaturalEntity? _naturalEntity;

    private NaturalEntity(int entityId)
        : base(entityId, EUnitType.ENatual, ECamp.ENeutral, SVector3.zero, SVector3.forward)
    {
    }

    public static NaturalEntity Get()
    {
        if (_naturalEntity is not null) return _naturalEntity;

        NaturalEntity natural = new(PvpTool.GenerateUnitId());
        _naturalEntity = natural;
        natural.SetEntityView(Stage.Art.CreateView(EUnitType.ENatual, UnitModel.None));
        natural.EntityView.BindEntity(natural);
        natural.SetLogicPos(SVector3.zero);
        natural.SetForward(SVector3.forward, true, EForwardType.ENone);
        return natural;
    }

    /// <summary>Forgets the battle's natural unit; the next <see cref="Get"/> makes a new one.</summary>
    public static new void Clear() => _naturalEntity = null;
}
