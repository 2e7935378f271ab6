using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Marks a figure whose pictures are set one by one. It does nothing itself.</summary>
public sealed class AnimatorFrameSet : Behaviour;
