/*
 * Carries out calls from interpreted code into compiled methods and constructors. Each instruction
 * takes its arguments from the frame through an Invocation, makes the call, and lets a CodeType
 * spread the returned value over the slots at the target. The classes differ in what they call on:
 * nothing, an object, a base part, a structure in place, or something new.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

internal sealed class CallStatic(Invocation invocation, int to, CodeType? result) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? value = invocation.Call(frame, null);
        // Without a result type there is nothing to store, and the slot at To stays as it is.
        result?.TakeOver(value, ref frame.At(To));
        return Next;
    }
}

/// <summary>Calls a method on an object, which can be one of the module that has its own in its place.</summary>
internal sealed class CallCompiled(CompiledMethod method, Invocation invocation, int[] places, int to, InterpreterDomain domain)
    : Call(places, to, method.Result?.Size ?? 0)
{
    private Found? _last;

    public override Instruction? Execute(Frame frame)
    {
        object self = frame.At(Arguments[0]).Ref ?? throw new NullReferenceException();
        if (self is InterpretedObject instance)
        {
            Found? known = _last;
            // The first run finds null here and looks the method up. A class without a method of
            // its own is remembered too, with a null Method, so the search isn't repeated while
            // the same class comes.
            if (known?.Type != instance.Type) _last = known = new Found(instance.Type, instance.Type.Target(method));
            if (known.Method is { } own)
            {
                // Run stores the result itself, with the size given to the base constructor, so
                // TakeOver must not follow.
                Run(frame, own, instance);
                return Next;
            }
            // A compiled method needs an instance of its declaring type, which Outside supplies.
            // Methods declared by object accept the interpreted object directly.
            if (method.Method.DeclaringType != typeof(object)) self = domain.Outside(instance, method.Method.DeclaringType!)!;
        }
        else if (self is InterpretedObject?[] boxes) InterpretedObject.Share(boxes);
        object? value = invocation.Call(frame, self);
        method.Result?.TakeOver(value, ref frame.At(To));
        return Next;
    }
}

/// <summary>Calls exactly the named method of a compiled base, as "base.Method()" does.</summary>
internal sealed class CallBase(CompiledMethod method, Invocation invocation, int self, int to, InterpreterDomain domain) : Producer(to)
{
    private readonly Type _shape = DelegateShapes.Of(method.Method);
    private readonly MethodInfo _invoke = DelegateShapes.Of(method.Method).GetMethod("Invoke")!;

    public override Instruction? Execute(Frame frame)
    {
        object? instance = domain.Outside(frame.At(self).Ref, method.Method.DeclaringType!);
        // A delegate made from the function pointer calls this very method. Reflection on the
        // method itself would pick the most derived override, which could be the one that is just
        // calling its base, and so never end.
        Delegate exact = (Delegate)Activator.CreateInstance(_shape, instance, method.Method.MethodHandle.GetFunctionPointer())!;
        // Without this flag the module would see a TargetInvocationException around the one that
        // was thrown.
        object? value = _invoke.Invoke(exact, BindingFlags.DoNotWrapExceptions, null, invocation.HandOver(frame), null);
        method.Result?.TakeOver(value, ref frame.At(To));
        return Next;
    }
}

/// <summary>Calls a method of a structure where it lies, and puts back what the call made of it.</summary>
internal sealed class CallOnValue(CompiledMethod method, CodeType owner, Invocation invocation, int pointer, int to, InterpreterDomain domain) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        Slot place = frame.At(pointer);
        object box = !method.LeavesValue && owner is BoxedType type ? type.ToChange(place) : Pointer.Load(place, owner)!;
        object? value = invocation.Call(frame, box);
        // The call worked on a box, so a change would be lost unless it is written back. For an
        // int or a readonly structure there is no change, and the write is spared.
        if (!method.LeavesValue) Put(place, box);
        method.Result?.TakeOver(value, ref frame.At(To));
        return Next;
    }

    private void Put(in Slot place, object box)
    {
        Slot[] slots = new Slot[owner.Size];
        owner.TakeOver(box, ref slots[0]);
        Pointer.Write(place, owner, ref slots[0], domain);
    }
}

internal sealed class NewCompiled(Invocation invocation, int to, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        type.TakeOver(invocation.Call(frame, null), ref frame.At(To));
        return Next;
    }
}

/// <summary>Makes a structure and puts it where a pointer leads.</summary>
internal sealed class NewCompiledAt(Invocation invocation, int pointer, CodeType type, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        // The structure is taken apart into slots of its own first, since the target is known only
        // by a pointer.
        Slot[] slots = new Slot[type.Size];
        type.TakeOver(invocation.Call(frame, null), ref slots[0]);
        Pointer.Write(frame.At(pointer), type, ref slots[0], domain);
        return Next;
    }
}

/// <summary>The constructor of a compiled base runs on the bridge of the object.</summary>
internal sealed class ConstructBase(Invocation invocation, int self, InterpreterDomain domain) : Instruction
{
    public override Instruction? Execute(Frame frame)
    {
        object bridge = domain.Outside(frame.At(self).Ref, invocation.Method.DeclaringType!)!;
        // Invoking a constructor with a target runs it on that existing object and makes no new
        // one.
        invocation.Method.Invoke(bridge, BindingFlags.DoNotWrapExceptions, null, invocation.HandOver(frame), null);
        return Next;
    }
}
