using System.Text.Json;

namespace Valley.Interpreter;

/// <summary>A redirected call: its arguments, the object first if there is one, and the place for its result.</summary>
public readonly ref struct NativeCall
{
    private readonly Frame _frame;
    private readonly CallNative _call;

    internal NativeCall(Frame frame, CallNative call)
    {
        _frame = frame;
        _call = call;
    }

    public InterpreterDomain Domain => _call.Domain;

    public int Count => _call.Given.Length;

    /// <summary>What the module's code put in place of the type parameters: first those of the method's class, then its own.</summary>
    public Type[] Types => [.. _call.Method.OwnerArguments.Concat(_call.Method.TypeArguments).Select(ReflectionType.Of)];

    /// <summary>What the module's code put in place of the type parameters of one of these types, if that is a compiled one.</summary>
    public Type[] TypesWithin(int type) =>
        _call.Method.OwnerArguments.Concat(_call.Method.TypeArguments).ElementAt(type) is ObjectType generic ? [.. generic.Arguments.Select(ReflectionType.Of)] : [];

    /// <summary>What the module's code put in place of the method's type parameters.</summary>
    internal CodeType[] TypeArguments => _call.Method.TypeArguments;

    /// <summary>The method of the module that calls.</summary>
    internal InterpretedMethod Caller => _call.Caller;

    internal CompiledMethod Method => _call.Method;

    /// <summary>An argument. Where the method takes a place (ref, out, or the object of a structure), what lies there.</summary>
    public T Get<T>(int argument)
    {
        Argument given = _call.Given[argument];
        ref Slot slot = ref _frame.At(given.At);
        if (given.Type is not PointerType pointer) return Read<T>(ref slot, given.Type, given.Expected);
        if (slot.Ref is Slot[] slots) return Read<T>(ref slots[(int)slot.Bits], pointer.Element, typeof(T));
        return (T)given.HandOver(_frame, Domain)!;
    }

    /// <summary>Writes to the place that an argument names.</summary>
    public void Set<T>(int argument, T value)
    {
        Argument given = _call.Given[argument];
        CodeType type = ((PointerType)given.Type).Element;
        Slot slot = _frame.At(given.At);
        if (slot.Ref is Slot[] slots) Write(ref slots[(int)slot.Bits], type, value);
        else given.TakeBack(_frame, value, Domain);
    }

    /// <summary>Also for a constructor that makes a new value. One that is called on a place has this place as first argument.</summary>
    public void Return<T>(T value) => Write(ref _frame.At(_call.To), _call.Method.Result ?? _call.Method.Owner, value);

    /// <summary>Returns what a JSON text holds, read as the first of the types that the call names. It can be one of the module.</summary>
    public void ReturnJson(string text, JsonSerializerOptions? options)
    {
        using JsonDocument json = JsonDocument.Parse(text);
        CodeType type = TypeArguments[0];
        type.Unbox(InterpreterDomain.Inside(new JsonValues(Domain, options).Read(json.RootElement, type)), ref Result);
    }

    /// <summary>The JSON text of an argument.</summary>
    public string ToJson(int argument, JsonSerializerOptions? options) => JsonText.Of(Object(argument), options)?.ToJsonString(options) ?? "null";

    /// <summary>An argument as module code holds it.</summary>
    internal object? Object(int argument)
    {
        Argument given = _call.Given[argument];
        ref Slot slot = ref _frame.At(given.At);
        return given.Type is PointerType pointer ? Pointer.Load(slot, pointer.Element) : given.Type.Box(ref slot);
    }

    /// <summary>An argument as compiled code takes it.</summary>
    internal object? Outside(int argument) => _call.Given[argument].HandOver(_frame, Domain);

    /// <summary>Writes an object of module code to the place that an argument names.</summary>
    internal void Put(int argument, object? value)
    {
        Argument given = _call.Given[argument];
        CodeType type = ((PointerType)given.Type).Element;
        Slot[] slots = new Slot[type.Size];
        type.Unbox(value, ref slots[0]);
        Pointer.Write(_frame.At(given.At), type, ref slots[0], Domain);
    }

    /// <summary>Puts into a variable of a type whose calls are redirected whatever these want to find there.</summary>
    internal void Hold(int argument, object value)
    {
        ref Slot pointer = ref SlotOf(argument);
        ((Slot[])pointer.Ref!)[pointer.Bits].Ref = value;
    }

    /// <summary>The argument's own slot.</summary>
    internal ref Slot SlotOf(int argument) => ref _frame.At(_call.Given[argument].At);

    internal ref Slot Result => ref _frame.At(_call.To);

    private T Read<T>(ref Slot slot, CodeType type, Type expected) =>
        type is IHolds<T> typed ? typed.Read(ref slot) : (T)type.HandOver(ref slot, expected, Domain)!;

    private static void Write<T>(ref Slot slot, CodeType type, T value)
    {
        if (type is IHolds<T> typed) typed.Write(value, ref slot);
        else type.TakeOver(value, ref slot);
    }
}
