using Valley.Battle;

namespace Valley.Client;

/// <summary>Not everybody's display looks like a hero's.</summary>
internal static class HeadKinds
{
    /// <summary>What heroes put up: many of them stand in a siege, and their life matters only while somebody strikes them.</summary>
    private const EUnitType Devices = EUnitType.EArtificialGun | EUnitType.ESummon1;

    private const EUnitType Fighters = EUnitType.EHero | EUnitType.EWild | EUnitType.EGuard;

    /// <summary>Whoever tries something out there wants to see all numbers.</summary>
    public static bool IsSandbox => MobaGameSys.instance.EBattleGameMode == EBattleMode.EDefault;

    extension(BaseEntity unit)
    {
        /// <summary>A short bar without a number is enough for them.</summary>
        public bool IsDevice => (unit.UnitType & Devices) != 0 && !IsSandbox;

        /// <summary>Whom one has to see, whatever lies over him.</summary>
        public bool IsFighter => (unit.UnitType & Fighters) != 0;
    }
}
