using Valley.Battle;

namespace Valley.Client;

public static class UnitViews
{
    private static readonly NatualEntityView Nobody = new();

    extension(BaseEntity unit)
    {
        /// <summary>The unit's picture; one without a model when nobody watches the battle.</summary>
        public BaseEntityView View => (unit.EntityView as GuardedView)?.Inner as BaseEntityView ?? Nobody;
    }
}
