using Valley.Battle;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

public static class UnitViews
{
    private static readonly NatualEntityView _nobody = new();

    extension(BaseEntity unit)
    {
        /// <summary>The unit's picture; one without a model when nobody watches the battle.</summary>
        public BaseEntityView View => (unit.EntityView as GuardedView)?.Inner as BaseEntityView ?? _nobody;

        public float RadiusInMetres => unit.Radius * Thousandth;

        /// <summary>The hero whom the player at this machine leads.</summary>
        public bool IsMainHero => unit == InputSys.instance.MainHeroEntity;
    }
}
