using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A turret that a hero builds, or a totem.</summary>
public sealed class ArtificialGunEntityView(Node? model) : BuildingView(model);
