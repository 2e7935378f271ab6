using System.Diagnostics.CodeAnalysis;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The root of all that the engine owns: nodes, components and assets.</summary>
public abstract class EngineObject : IListenerOwner
{
    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; internal set; }

    bool IListenerOwner.IsGone => IsDestroyed;

    /// <summary>The one test for "is there still something": a destroyed object counts as nothing.</summary>
    public static bool Exists([NotNullWhen(true)] EngineObject? it) => it is { IsDestroyed: false };

    public override string ToString() => $"{Name} ({GetType().Name})";
}
