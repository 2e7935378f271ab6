/*
 * A concrete GlowOfCamera that adds nothing to what it inherits.
 */
namespace Valley.BattleView;

public sealed class SceneBloom : GlowOfCamera;
