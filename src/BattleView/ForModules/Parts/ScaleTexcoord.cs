using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Marks an image whose picture is fitted by its shader. It changes nothing itself.</summary>
public sealed class ScaleTexcoord : Behaviour;
