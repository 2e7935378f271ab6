using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Calls a callback: of the module, or a compiled one.</summary>
internal sealed class CallDelegate(Invocation? invocation, int[] places, int to, CodeType? result) : Call(places, to, result?.Size ?? 0)
{
    private static readonly MethodInfo _clone = typeof(object).GetMethod(nameof(MemberwiseClone), CompiledMethods.AllOfObjects)!;

    public override Instruction? Execute(Frame frame)
    {
        object callback = frame.At(Arguments[0]).Ref ?? throw new NullReferenceException();
        if (callback is InterpretedDelegate own) Invoke(frame, own);
        else
        {
            // The runtime would copy an object of the module together with the place where its fields lie.
            bool isClone = ((Delegate)callback).Method == _clone;
            object? value = isClone ? TypeCalls.Copy(frame.At(Arguments[1]).Ref!) : invocation!.Call(frame, callback);
            result?.TakeOver(value, ref frame.At(To));
        }
        return Next;
    }

    private void Invoke(Frame frame, InterpretedDelegate callback)
    {
        foreach (InterpretedDelegate earlier in callback.Earlier) Invoke(frame, earlier);
        if (callback.Target is InterpretedObject self && !callback.Method.IsStatic) Run(frame, callback.Method, self);
        else if (callback.Target is null && !callback.Method.IsStatic) Run(frame, callback.Method, (InterpretedObject)frame.At(Arguments[1]).Ref!, 1);
        else if (callback.Target is null) Run(frame, callback.Method, 1);
        else RunExtension(frame, callback);
    }

    private void RunExtension(Frame frame, InterpretedDelegate callback)
    {
        Slot self = frame.At(Arguments[0]);
        frame.At(Arguments[0]).Ref = callback.Target;
        Run(frame, callback.Method, 0);
        if (To != Arguments[0]) frame.At(Arguments[0]) = self;
    }
}

internal sealed class NewDelegate(int to, int target, int method, CodeType type) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object? self = frame.At(target).Ref;
        frame.At(To).Ref = frame.At(method).Ref switch
        {
            InterpretedMethod own => new InterpretedDelegate(type, self, own),
            MethodInfo compiled => Compiled(compiled, self),
            _ => throw new NullReferenceException(),
        };
        return Next;
    }

    private Delegate Compiled(MethodInfo called, object? self)
    {
        Type shape = type.Own is null ? type.Compiled : DelegateShapes.Of(called);
        if (self is InterpretedObject instance) self = instance.Type.Domain.Outside(instance, called.DeclaringType!);
        return called.IsStatic && self is null ? Delegate.CreateDelegate(shape, called) : Delegate.CreateDelegate(shape, self, called);
    }
}

/// <summary>Names the method that an object has for a virtual one.</summary>
internal sealed class LoadVirtualMethod(int to, int instance, object method) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        object self = frame.At(instance).Ref ?? throw new NullReferenceException();
        frame.At(To).Ref = (self, method) switch
        {
            (InterpretedObject own, InterpretedMethod called) => own.Type.Target(called),
            (InterpretedObject own, CompiledMethod called) => (object?)own.Type.Target(called) ?? called.Method,
            (_, CompiledMethod called) => called.Method,
            _ => method,
        };
        return Next;
    }
}
