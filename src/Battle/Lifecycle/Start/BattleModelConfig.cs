/*
 * Plain switches for parts of the main battle panel and its skill buttons. All are false in a new
 * config, so nothing is left out until a mode sets one.
 */
namespace Valley.Battle;

/// <summary>What the main battle panel leaves out in a mode.</summary>
public sealed class BattleModelConfig
{
    public bool IsForbidSkill0 { get; set; }

    public bool IsForbidSkill1 { get; set; }

    public bool IsForbidSkill2 { get; set; }

    public bool IsForbidSkill3 { get; set; }

    public bool IsForbidSkill4 { get; set; }

    public bool IsForbidProp { get; set; }

    public bool IsForbidBattleCommunication { get; set; }

    public bool IsForbidSmallMap { get; set; }

    public bool IsForbidMachine { get; set; }

    public bool IsForbidKillBroadcast { get; set; }

    public bool IsForbidDieMask { get; set; }
}
