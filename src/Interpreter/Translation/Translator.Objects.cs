using Mono.Cecil;

namespace Valley.Interpreter;

/// <summary>Boxes, casts, and what the code says of types and methods themselves.</summary>
internal sealed partial class Translator
{
    private bool TranslateObject(Step next)
    {
        StepCode code = next.OpCode.Code;
        switch (code)
        {
            case StepCode.Ldtoken or StepCode.Ldftn: Load(TokenOf(next.Operand)); return true;
            case StepCode.Ldvirtftn:
                int self = Pop().At;
                Emit(new LoadVirtualMethod(Push(_types.Object), self, MethodOf((MethodReference)next.Operand)));
                return true;
            case StepCode.Box or StepCode.Unbox or StepCode.Unbox_Any or StepCode.Castclass or StepCode.Isinst or StepCode.Sizeof: break;
            default: return false;
        }
        CodeType type = _types.Of((TypeReference)next.Operand, method);
        if (code == StepCode.Sizeof) throw new InterpreterException($"{method} asks for the size of {type}.");
        if (code == StepCode.Box && !type.IsValue) return true;
        int from = Pop().At;
        Emit(code switch
        {
            StepCode.Box => new Box(Push(_types.Object), from, type),
            StepCode.Unbox => new UnboxPointer(Push(_types.PointerTo(type)), from, type),
            StepCode.Isinst => new IsInstance(Push(_types.Object), from, type),
            _ when type.IsValue => new Unbox(Push(type), from, type),
            _ => new Cast(Push(type), from, type),
        });
        return true;
    }

    private void Load(object value) => Emit(new LoadConstant(Push(_types.Object), new Slot { Ref = value }));

    /// <summary>Types stand for themselves, without a handle; fields for their first content.</summary>
    private object TokenOf(object operand) => operand switch
    {
        TypeReference type => _types.Of(type, method) is { Own: { } own } ? own.ReflectionType : _types.Of(type, method).Compiled,
        FieldReference field => field.Resolve(),
        MethodReference called => MethodOf(called) switch { CompiledMethod compiled => compiled.Method, var own => own },
        _ => throw new InterpreterException($"{method} names {operand}, which is not known."),
    };

    private object MethodOf(MethodReference reference)
    {
        CodeType owner = _types.Of(reference.DeclaringType, method);
        return owner.Own is not null ? OwnMethod(reference, owner.Own) : CompiledMethods.Find(reference, owner, method);
    }
}
