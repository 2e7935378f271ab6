namespace Valley.Battle;

/// <summary>Stands for the map itself where a buff or damage comes from no unit. It never acts and is never found.</summary>
public sealed class NaturalEntity : BaseEntity
{
    private NaturalEntity(int entityId)
        : base(entityId, EUnitType.ENatual, ECamp.ENeutral, SVector3.zero, SVector3.forward)
    {
    }

    /// <summary>That of the battle under way.</summary>
    public static NaturalEntity Get() => BattleScene.instance.NaturalEntity ??= Create();

    private static NaturalEntity Create()
    {
        NaturalEntity natural = new(PvpTool.GenerateUnitId());
        natural.SetEntityView(Stage.Art.CreateView(EUnitType.ENatual, UnitModel.None));
        natural.EntityView.BindEntity(natural);
        natural.SetLogicPos(SVector3.zero);
        natural.SetForward(SVector3.forward, true);
        return natural;
    }
}
