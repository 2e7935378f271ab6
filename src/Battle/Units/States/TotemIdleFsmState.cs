/*
 * Gives a totem the attack tower's behaviour: skill 0 every frame.
 */
namespace Valley.Battle;

public sealed class TotemIdleFsmState : AtkTowerIdleFsmState;
