using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Marks an effect that comes on top of another one. It does nothing itself.</summary>
public sealed class Effect_Addition : Behaviour;
