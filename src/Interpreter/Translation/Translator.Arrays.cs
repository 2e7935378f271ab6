using Mono.Cecil;

namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private bool TranslateArray(Step next)
    {
        StepCode code = next.OpCode.Code;
        switch (code)
        {
            case StepCode.Newarr:
                int length = Pop().At;
                CodeType array = _types.ArrayOf(_types.Of((TypeReference)next.Operand, method));
                Emit(new NewArray(Push(array), length, array.Compiled));
                return true;
            case StepCode.Ldlen:
                int from = Pop().At;
                Emit(new LoadLength(Push(_types.Int), from));
                return true;
            case StepCode.Ldelema:
                Operand index = Pop(), holder = Pop();
                CodeType element = _types.Of((TypeReference)next.Operand, method);
                Emit(new AddressOfElement(Push(_types.PointerTo(element)), holder.At, index.At, element));
                return true;
            case >= StepCode.Ldelem_I1 and <= StepCode.Ldelem_Ref or StepCode.Ldelem_Any: LoadElement(next); return true;
            case >= StepCode.Stelem_I and <= StepCode.Stelem_Ref or StepCode.Stelem_Any: StoreElement(next); return true;
            default: return false;
        }
    }

    private void CallGrid(MethodReference reference, ObjectType grid, Operand[] given)
    {
        CodeType? result = reference.Name switch { ".ctor" => grid, "Get" => grid.Element, "Address" => _types.PointerTo(grid.Element!), _ => null };
        int[] places = [.. given.Select(operand => operand.At)];
        Emit(new CallGrid(reference.Name, places, PushResult(result), grid, _domain));
    }

    private void LoadElement(Step next)
    {
        int index = Pop().At, array = Pop().At;
        Emit(next.OpCode.Code switch
        {
            StepCode.Ldelem_I1 => new LoadElement<sbyte, int>(Push(_types.Int), array, index),
            StepCode.Ldelem_U1 => new LoadElement<byte, int>(Push(_types.Int), array, index),
            StepCode.Ldelem_I2 => new LoadElement<short, int>(Push(_types.Int), array, index),
            StepCode.Ldelem_U2 => new LoadElement<ushort, int>(Push(_types.Int), array, index),
            StepCode.Ldelem_I4 or StepCode.Ldelem_U4 => new LoadElement<int, int>(Push(_types.Int), array, index),
            StepCode.Ldelem_I8 or StepCode.Ldelem_I => new LoadElement<long, long>(Push(_types.Long), array, index),
            StepCode.Ldelem_R4 => new LoadElement<float, float>(Push(_types.Float), array, index),
            StepCode.Ldelem_R8 => new LoadElement<double, double>(Push(_types.Double), array, index),
            StepCode.Ldelem_Ref => new LoadObjectElement(Push(_types.Object), array, index),
            _ => LoadElement(_types.Of((TypeReference)next.Operand, method), array, index),
        });
    }

    private Instruction LoadElement(CodeType type, int array, int index) =>
        type is ObjectType ? new LoadObjectElement(Push(type), array, index) : new LoadValueElement(Push(type), array, index, type);

    private void StoreElement(Step next)
    {
        int value = Pop().At, index = Pop().At, array = Pop().At;
        Emit(next.OpCode.Code switch
        {
            StepCode.Stelem_I1 => new StoreElement<byte>(array, index, value),
            StepCode.Stelem_I2 => new StoreElement<short>(array, index, value),
            StepCode.Stelem_I4 => new StoreElement<int>(array, index, value),
            StepCode.Stelem_I8 or StepCode.Stelem_I => new StoreElement<long>(array, index, value),
            StepCode.Stelem_R4 => new StoreElement<float>(array, index, value),
            StepCode.Stelem_R8 => new StoreElement<double>(array, index, value),
            StepCode.Stelem_Ref => new StoreObjectElement(array, index, value, _domain),
            _ => StoreElement(_types.Of((TypeReference)next.Operand, method), array, index, value),
        });
    }

    private Instruction StoreElement(CodeType type, int array, int index, int value) =>
        type is ObjectType ? new StoreObjectElement(array, index, value, _domain) : new StoreValueElement(array, index, value, type, _domain);
}
