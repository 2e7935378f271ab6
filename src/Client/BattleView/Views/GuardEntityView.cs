using Valley.Engine;

namespace Valley.Client;

/// <summary>Monsters, guards and scarecrows.</summary>
public sealed class GuardEntityView(Node? model) : BaseEntityView(model);
