using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A main base: the battle ends with it.</summary>
public sealed class MainBaseEntityView(Node? model) : BuildingView(model);
