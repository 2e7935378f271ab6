namespace Valley.Battle;

public sealed class BattleCampSignalSet
{
    /// <summary>The camp that lost its main base.</summary>
    public readonly Signal<ECamp> OnMainBaseEntityDieSignal = new();

    /// <summary>A hero gives his camp an order.</summary>
    public readonly Signal<HeroEntity, InputType> OnCampOrderSignal = new();
}
