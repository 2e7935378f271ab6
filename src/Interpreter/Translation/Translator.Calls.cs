using Mono.Cecil;

namespace Valley.Interpreter;

internal sealed partial class Translator
{
    /// <summary>The type that the next call is made on through a pointer, whatever it is.</summary>
    private CodeType? _constrained;

    private bool TranslateCall(Step next)
    {
        switch (next.OpCode.Code)
        {
            case StepCode.Call or StepCode.Callvirt: Call((MethodReference)next.Operand, next.OpCode.Code == StepCode.Callvirt); break;
            case StepCode.Newobj: New((MethodReference)next.Operand); break;
            case StepCode.Constrained: _constrained = _types.Of((TypeReference)next.Operand, method); break;
            case StepCode.Tail: break;
            default: return false;
        }
        return true;
    }

    private void Call(MethodReference reference, bool isVirtual)
    {
        CodeType owner = _types.Of(reference.DeclaringType, method);
        CodeType? exact = _constrained;
        _constrained = null;
        Operand[] given = PopMany(reference.Parameters.Count + (reference.HasThis ? 1 : 0));
        if (owner is ObjectType { Element: not null } grid && owner.Compiled.IsVariableBoundArray) CallGrid(reference, grid, given);
        else if (IsInvoke(reference, owner)) CallDelegate(reference, owner, given);
        else if (owner.Own is not null) CallOwn(OwnMethod(reference, owner.Own), given, isVirtual, exact);
        else CallCompiled(CompiledMethods.Find(reference, owner, method), given, isVirtual, exact);
    }

    private Operand[] PopMany(int count)
    {
        Operand[] popped = [.. _stack.TakeLast(count)];
        _stack.RemoveRange(_stack.Count - count, count);
        return popped;
    }

    private int PushResult(CodeType? result) => result is null ? Top : Push(result);

    /// <summary>All slots of some operands, one after the other.</summary>
    private static int[] Places(IEnumerable<Operand> operands) => [.. operands.SelectMany(operand => Enumerable.Range(operand.At, operand.Type.Size))];

    private InterpretedMethod OwnMethod(MethodReference reference, InterpretedType type)
    {
        MethodDefinition definition = reference.Resolve() ?? throw new InterpreterException($"The module has no {reference.FullName}.");
        while (type.Definition != definition.DeclaringType) type = type.Base!;
        return type.Method(definition, CompiledMethods.ArgumentsOf(reference, method));
    }

    private void CallOwn(InterpretedMethod called, Operand[] given, bool isVirtual, CodeType? exact)
    {
        if (called.IsStatic && exact?.Own is { } chosen)
        {
            called = chosen.StaticTarget(called);
            exact = null;
        }
        if (called.IsStatic && !called.DeclaringType.IsReady) Emit(new EnsureReady(called.DeclaringType));
        if (exact is StructType { Own: { } type }) called = type.Target(called);
        else if (exact is not null) given[0] = ReadSelf(given[0], exact);
        int to = PushResult(called.Result), size = called.Result?.Size ?? 0;
        int[] places = Places(given);
        bool isOnObject = !called.IsStatic && given[0].Kind == Kind.Object;
        if (isOnObject && isVirtual && called.Definition.IsVirtual) Emit(new CallVirtual(called, places, to, size));
        else if (isOnObject) Emit(new CallOnObject(called, places, to, size));
        else Emit(new CallOwn(called, places, to, size));
    }

    /// <summary>Puts the object itself in place of the pointer to it.</summary>
    private Operand ReadSelf(Operand pointer, CodeType type)
    {
        if (type.IsValue) Emit(new BoxAt(pointer.Home, pointer.At, type));
        else Emit(new LoadAt(pointer.Home, pointer.At, type));
        return new Operand(pointer.Home, pointer.Home, type.IsValue ? _types.Object : type);
    }

    private void New(MethodReference reference)
    {
        CodeType type = _types.Of(reference.DeclaringType, method);
        Operand[] given = PopMany(reference.Parameters.Count);
        if (IsDelegate(type))
        {
            Emit(new NewDelegate(Push(type), given[0].At, given[1].At, type));
            return;
        }
        if (type is ObjectType { Element: not null } grid)
        {
            CallGrid(reference, grid, given);
            return;
        }
        if (type.Own is not { } own)
        {
            NewCompiled(CompiledMethods.Find(reference, type, method), given);
            return;
        }
        InterpretedMethod constructor = OwnMethod(reference, own);
        if (!own.IsReady) Emit(new EnsureReady(own));
        int[] places = Places(given);
        if (own.IsValue) Emit(new NewStruct(constructor, places, Push(type), type.Size));
        else Emit(new NewObject(constructor, places, Push(type)));
    }

    private static bool IsDelegate(CodeType type) => type.Compiled == typeof(InterpretedDelegate) || type.Compiled.IsSubclassOf(typeof(MulticastDelegate));

    private static bool IsInvoke(MethodReference reference, CodeType owner) => reference.Name == "Invoke" && IsDelegate(owner);
}
