using System.Reflection;
using Mono.Cecil;

namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private bool TranslateField(Step next)
    {
        if (next.Operand is not FieldReference reference || next.OpCode.Code == StepCode.Ldtoken) return false;
        if (next.OpCode.Code == StepCode.Ldsflda && reference is FieldDefinition { InitialValue.Length: > 0 })
        {
            // The bytes of a constant. They only become a span.
            Load(reference);
            return true;
        }
        CodeType owner = _types.Of(reference.DeclaringType, method);
        if (owner.Own is { } type) OwnField(next.OpCode.Code, owner, type.Fields.First(field => field.Name == reference.Name));
        else CompiledField(next.OpCode.Code, owner, reference);
        return true;
    }

    private void OwnField(StepCode code, CodeType owner, InterpretedField field)
    {
        CodeType type = field.Code;
        if (field.IsStatic && !field.DeclaringType.IsReady) Emit(new EnsureReady(field.DeclaringType));
        switch (code)
        {
            case StepCode.Ldsfld: Emit(new LoadStatic(Push(type), field.DeclaringType, field.Offset, type.Size)); break;
            case StepCode.Ldsflda: Emit(new AddressOfStatic(Push(_types.PointerTo(type)), field.DeclaringType, field.Offset)); break;
            case StepCode.Stsfld: Emit(new StoreStatic(field.DeclaringType, Pop().At, field.Offset, type.Size)); break;
            case StepCode.Ldfld: LoadFrom(Pop(), owner, type, field.Offset); break;
            case StepCode.Ldflda: PointInto(Pop(), owner, type, field.Offset); break;
            default: StoreTo(Pop(), Pop(), owner, type, field.Offset); break;
        }
    }

    private void LoadFrom(Operand instance, CodeType owner, CodeType type, int offset)
    {
        int to = Push(type);
        if (instance.Kind == Kind.Struct) Copy(instance.At + offset, to, type);
        else if (instance.Kind == Kind.Pointer) Emit(new LoadFieldAt(to, instance.At, owner, offset, type.Size));
        else if (type.IsNumber) Emit(new LoadNumberField(to, instance.At, offset));
        else if (type.Size == 1) Emit(new LoadField(to, instance.At, offset));
        else Emit(new LoadFields(to, instance.At, offset, type.Size));
    }

    private void StoreTo(Operand value, Operand instance, CodeType owner, CodeType type, int offset)
    {
        if (instance.Kind == Kind.Pointer) Emit(new StoreFieldAt(instance.At, value.At, owner, offset, type.Size, _domain));
        else if (type.IsNumber) Emit(new StoreNumberField(instance.At, value.At, offset));
        else Emit(new StoreField(instance.At, value.At, offset, type.Size));
    }

    private void PointInto(Operand instance, CodeType owner, CodeType type, int offset)
    {
        int to = Push(_types.PointerTo(type));
        if (instance.Kind == Kind.Pointer) Emit(new AddressOfFieldAt(to, instance.At, owner, type, offset, _domain));
        else Emit(new AddressOfField(to, instance.At, offset));
    }

    private void CompiledField(StepCode code, CodeType owner, FieldReference reference)
    {
        FieldInfo field = owner.Compiled.GetField(reference.Name, CompiledMethods.All)
            ?? throw new InterpreterException($"{owner} has no field {reference.Name}.");
        CodeType type = _types.Of(reference.FieldType, CompiledMethods.ArgumentsOf(reference.DeclaringType, method), []);
        if (owner.Kind == Kind.Struct && !field.IsStatic)
        {
            BoundField(code, owner, type, Array.IndexOf(owner.Compiled.GetFields(CompiledMethods.AllOfObjects), field));
            return;
        }
        Operand value = code is StepCode.Stfld or StepCode.Stsfld ? Pop() : default;
        Operand self = field.IsStatic ? default : Pop();
        Kind kind = field.IsStatic ? Kind.Object : self.Kind;
        Emit(code switch
        {
            StepCode.Ldfld or StepCode.Ldsfld => new LoadCompiledField(Push(type), self.At, field, type, owner, kind, _domain),
            StepCode.Ldflda or StepCode.Ldsflda => new AddressOfCompiledField(Push(_types.PointerTo(type)), self.At, field, owner, kind, _domain),
            _ => new StoreCompiledField(self.At, value.At, field, type, owner, kind, _domain),
        });
    }

    private void BoundField(StepCode code, CodeType owner, CodeType type, int offset)
    {
        if (code == StepCode.Ldfld) LoadFrom(Pop(), owner, type, offset);
        else if (code == StepCode.Ldflda) PointInto(Pop(), owner, type, offset);
        else StoreTo(Pop(), Pop(), owner, type, offset);
    }
}
