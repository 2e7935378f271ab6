using System.Runtime.InteropServices;

namespace Valley.Interpreter;

/// <summary>An object of a class that the module declares, or a boxed structure of it.</summary>
public sealed class InterpretedObject : IComparable
{
    internal readonly Slot[] Fields;
    private Bridges? _bridges;

    internal InterpretedObject(InterpretedType type)
    {
        Type = type;
        Fields = new Slot[type.Size];
    }

    public InterpretedType Type { get; }

    /// <summary>Whether compiled code has seen the box of a structure: then other arrays and lists can hold it too, as their value.</summary>
    internal bool IsShared { get; set; }

    internal ref Slot First => ref MemoryMarshal.GetArrayDataReference(Fields);

    /// <summary>The compiled objects that stand for this one.</summary>
    internal Bridges Bridges => _bridges ??= new Bridges(this);

    /// <summary>What compiled code holds that takes any object: the bridge, if the class has one.</summary>
    public object Outside => Type.HasBridge ? Bridges.Main : this;

    /// <summary>Before compiled code gets an array with boxes of structures.</summary>
    internal static void Share(InterpretedObject?[] boxes)
    {
        foreach (InterpretedObject? box in boxes)
        {
            if (box is { Type.IsValue: false }) return;
            box?.IsShared = true;
        }
    }

    internal InterpretedObject Copy()
    {
        InterpretedObject copy = new(Type);
        Fields.CopyTo(copy.Fields, 0);
        return copy;
    }

    public int CompareTo(object? other) => Type.Domain.Objects.Compare(this, other);

    public override bool Equals(object? other) => Type.Domain.Objects.Equals(this, other);

    public override int GetHashCode() => Type.Domain.Objects.Hash(this);

    public override string ToString() => Type.Domain.Objects.Text(this);
}
