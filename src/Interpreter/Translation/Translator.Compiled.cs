using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Calls into compiled code.</summary>
internal sealed partial class Translator
{
    private void CallCompiled(CompiledMethod called, Operand[] given, bool isVirtual, CodeType? exact)
    {
        if (called.Method.IsStatic && exact is not null) called = called.StaticFor(exact.Compiled);
        bool isOnValue = !called.Method.IsStatic && given[0].Kind == Kind.Pointer;
        if (!called.Method.IsStatic && exact is StructType { Own: { } type } && type.Target(called) is { } own)
        {
            CallOwn(own, given, false, null);
            return;
        }
        if (!called.Method.IsStatic && exact is not null && (!exact.IsValue || exact.Own is not null))
        {
            given[0] = ReadSelf(given[0], exact);
            isOnValue = false;
        }
        // A value that is missing has no object to ask for its text.
        if ((exact is NullableType ? _domain.Redirections.Find(typeof(Nullable<>).GetMethod(called.Name)!) : called.Native) is { } native)
        {
            Emit(new CallNative(called, native, [.. Arguments(called, given)], PushResult(called.Result), method));
            return;
        }
        Invocation invocation = new(called.Method, [.. Arguments(called, given).Skip(called.Method.IsStatic ? 0 : 1)], _domain);
        if (called.Method is ConstructorInfo) Construct(called, invocation, given[0]);
        else if (called.Method.IsStatic) Emit(new CallStatic(invocation, PushResult(called.Result), called.Result));
        else if (isOnValue) Emit(new CallOnValue(called, exact ?? called.Owner, invocation, given[0].At, PushResult(called.Result), _domain));
        else if (!isVirtual && called.Method.IsVirtual && called.Method.DeclaringType is { } basic && (basic == typeof(object) || basic == typeof(ValueType)))
            Emit(CallPlain.Make(called.Name, [.. given.Select(operand => operand.At)], PushResult(called.Result)));
        else if (!isVirtual && called.Method is { IsVirtual: true, IsFinal: false } && given[0].Type.Own is not null)
            Emit(new CallBase(called, invocation, given[0].At, PushResult(called.Result), _domain));
        else Emit(new CallCompiled(called, invocation, Places(given), PushResult(called.Result), _domain));
    }

    private void Construct(CompiledMethod constructor, Invocation invocation, Operand self)
    {
        if (self.Kind == Kind.Pointer) Emit(new NewCompiledAt(invocation, self.At, constructor.Owner, _domain));
        else if (constructor.Owner != _types.Object) Emit(new ConstructBase(invocation, self.At, _domain));
    }

    private void NewCompiled(CompiledMethod constructor, Operand[] given)
    {
        Argument[] arguments = [.. given.Select((operand, i) => ArgumentFor(constructor, operand, i))];
        int to = Push(constructor.Owner);
        if (constructor.Native is { } native) Emit(new CallNative(constructor, native, arguments, to, method));
        else Emit(new NewCompiled(new Invocation(constructor.Method, arguments, _domain), to, constructor.Owner));
    }

    private static IEnumerable<Argument> Arguments(CompiledMethod called, Operand[] given)
    {
        int first = called.Method.IsStatic ? 0 : 1;
        if (first == 1) yield return new Argument(given[0].At, given[0].Type, called.Method.DeclaringType!);
        for (int i = first; i < given.Length; i++) yield return ArgumentFor(called, given[i], i - first);
    }

    /// <summary>The parameter decides what the slots hold: for the code on the stack a flag is a number.</summary>
    private static Argument ArgumentFor(CompiledMethod called, Operand given, int parameter)
    {
        CodeType type = called.Parameters[parameter];
        return new Argument(given.At, type, called.Native is null ? called.Method.GetParameters()[parameter].ParameterType : type.Compiled);
    }

    private void CallDelegate(MethodReference reference, CodeType owner, Operand[] given)
    {
        if (owner.Own is not null)
        {
            InterpretedMethod invoke = OwnMethod(reference, owner.Own);
            Emit(new CallDelegate(null, Places(given), PushResult(invoke.Result), invoke.Result));
            return;
        }
        CompiledMethod called = CompiledMethods.Find(reference, owner, method);
        Invocation invocation = new(called.Method, [.. Arguments(called, given).Skip(1)], _domain);
        Emit(new CallDelegate(invocation, Places(given), PushResult(called.Result), called.Result));
    }
}
