namespace Valley.Interpreter;

/// <summary>An instruction that can go on elsewhere. Where is known when the whole method is translated.</summary>
internal class Branch(int target) : Instruction
{
    /// <summary>The offset in the module's code.</summary>
    public int TargetOffset => target;

    public Instruction? Target;

    public override Instruction? Execute(Frame frame) => Target;
}

internal sealed class BranchWhen<T, TComparison>(int a, int b, int target) : Branch(target)
    where T : unmanaged
    where TComparison : IComparison<T>
{
    public override Instruction? Execute(Frame frame) => TComparison.Holds(frame.Value<T>(a), frame.Value<T>(b)) ? Target : Next;
}

internal sealed class BranchWhenObjects(int a, int b, bool same, int target) : Branch(target)
{
    public override Instruction? Execute(Frame frame) => ReferenceEquals(frame.At(a).Ref, frame.At(b).Ref) == same ? Target : Next;
}

/// <summary>On a number: whether it is something else than zero.</summary>
internal sealed class BranchOnNumber<T>(int a, bool on, int target) : Branch(target) where T : unmanaged, IEquatable<T>
{
    public override Instruction? Execute(Frame frame) => frame.Value<T>(a).Equals(default) != on ? Target : Next;
}

/// <summary>On an object: whether there is one.</summary>
internal sealed class BranchOnObject(int a, bool on, int target) : Branch(target)
{
    public override Instruction? Execute(Frame frame) => frame.At(a).Ref is not null == on ? Target : Next;
}

internal sealed class Switch(int a, Branch[] cases) : Instruction
{
    public Branch[] Cases => cases;

    public override Instruction? Execute(Frame frame)
    {
        uint choice = frame.Value<uint>(a);
        return choice < (uint)cases.Length ? cases[choice].Target : Next;
    }
}
