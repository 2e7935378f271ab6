using Valley.Battle;

namespace Valley.BattleView;

/// <summary>How much life is left, for all that shows or sounds it. Whoever only watches runs no hooks.</summary>
public static class UnitLife
{
    /// <summary>Thousandths.</summary>
    private const int Dangerous = 300;

    extension(BaseEntity unit)
    {
        /// <summary>From 0 to 1; nothing for what has no life to lose.</summary>
        public float? Life => unit.UnitAttr.GetStored(EAttrType.HpLimit) is > 0 and var limit
            ? unit.UnitAttr.GetStored(EAttrType.Hp) / (float)limit
            : null;

        /// <summary>Whether a hero with so much life is warned, by the edges of the screen and by a sound.</summary>
        public bool IsEndangeredWith(int hp) => hp * 1000L < unit.UnitAttr.GetStored(EAttrType.HpLimit) * (long)Dangerous;
    }
}
