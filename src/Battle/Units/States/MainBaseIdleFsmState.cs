/*
 * Gives the main base the tower's idle behaviour unchanged.
 */
namespace Valley.Battle;

public sealed class MainBaseIdleFsmState : TowerIdleFsmState;
