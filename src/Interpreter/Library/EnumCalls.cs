namespace Valley.Interpreter;

/// <summary>What <see cref="Enum"/> tells of enumerations, also of those that the module declares.</summary>
internal static class EnumCalls
{
    public static void AddTo(Redirections calls)
    {
        calls.Add(typeof(Enum), nameof(Enum.GetValues), (in NativeCall call) => call.Result.Ref = Values(TypeOf(call)));
        calls.Add(typeof(Enum), nameof(Enum.GetNames), (in NativeCall call) => call.Result.Ref = Names(TypeOf(call)));
        calls.Add(typeof(Enum), nameof(Enum.GetName), (in NativeCall call) => call.Result.Ref = Name(TypeOf(call), call.Object(call.Count - 1)!));
        calls.Add(typeof(Enum), nameof(Enum.IsDefined), IsDefined);
        calls.Add(typeof(Enum), nameof(Enum.Parse), Parse);
        calls.Add(typeof(Enum), nameof(Enum.TryParse), TryParse);
        calls.Add(typeof(Enum), nameof(Enum.ToObject), (in NativeCall call) => call.Result.Ref = ToObject(TypeOf(call), call.Object(1)!));
        calls.Add(typeof(Enum), nameof(ToString), (in NativeCall call) =>
            call.Result.Ref = ((IFormattable)call.Object(0)!).ToString(call.Count > 1 ? (string?)call.Object(1) : null, null));
        calls.Add(typeof(Enum), nameof(Enum.CompareTo), (in NativeCall call) => call.Return(((IComparable)call.Object(0)!).CompareTo(call.Object(1))));
        calls.Add(typeof(Enum), nameof(Equals), (in NativeCall call) => call.Return(call.Object(0)!.Equals(call.Object(1))));
        calls.Add(typeof(Enum), nameof(GetHashCode), (in NativeCall call) => call.Return(call.Object(0)!.GetHashCode()));
        calls.Add(typeof(Enum), nameof(Enum.HasFlag), (in NativeCall call) => call.Return((Bits(call.Object(1)!) & ~Bits(call.Object(0)!)) == 0));
    }

    private static Type TypeOf(in NativeCall call) => call.TypeArguments is [{ } type] ? ReflectionType.Of(type) : (Type)call.Object(0)!;

    private static long Bits(object value) => Convert.ToInt64(value is EnumValue own ? own.Number : value, null);

    private static Array Values(Type type)
    {
        if (type is not ReflectionType { Interpreted: var own }) return Enum.GetValues(type);
        object[] values = [.. EnumNames.All(own).Select(one => one.Value)];
        Array array = Array.CreateInstance(own.Code.Compiled, values.Length);
        values.CopyTo(array, 0);
        return array;
    }

    private static string[] Names(Type type) => type is ReflectionType own ? [.. EnumNames.All(own.Interpreted).Select(one => one.Name)] : Enum.GetNames(type);

    private static string? Name(Type type, object value) => type is ReflectionType own
        ? EnumNames.All(own.Interpreted).FirstOrDefault(one => Bits(one.Value) == Bits(value)).Name
        : Enum.GetName(type, value);

    private static void IsDefined(in NativeCall call)
    {
        object value = call.Object(call.Count - 1)!;
        Type type = TypeOf(call);
        call.Return(value is string name ? Names(type).Contains(name) : type is ReflectionType ? Name(type, value) is not null : Enum.IsDefined(type, value));
    }

    private static object ToObject(Type type, object value) => type is ReflectionType { Interpreted: var own }
        ? new EnumValue(own, Convert.ChangeType(value, own.Code.Compiled, null))
        : Enum.ToObject(type, value);

    private static void Parse(in NativeCall call)
    {
        int first = call.TypeArguments.Length == 0 ? 1 : 0;
        string text = call.Object(first)!.ToString()!;
        bool ignoreCase = call.Count > first + 1 && call.Get<bool>(first + 1);
        object value = Find(TypeOf(call), text, ignoreCase) ?? throw new ArgumentException($"Requested value '{text}' was not found.");
        if (first == 0) call.TypeArguments[0].Unbox(value, ref call.Result);
        else call.Result.Ref = ToObject(TypeOf(call), value);
    }

    private static void TryParse(in NativeCall call)
    {
        int first = call.TypeArguments.Length == 0 ? 1 : 0;
        string? text = call.Object(first)?.ToString();
        bool ignoreCase = call.Count > first + 2 && call.Get<bool>(first + 1);
        object? value = text is null ? null : Find(TypeOf(call), text, ignoreCase);
        call.Put(call.Count - 1, first == 0 || value is null ? value : ToObject(TypeOf(call), value));
        call.Return(value is not null);
    }

    private static object? Find(Type type, string text, bool ignoreCase) => type is ReflectionType own
        ? EnumNames.Parse(own.Interpreted, text, ignoreCase)
        : Enum.TryParse(type, text, ignoreCase, out object? value) ? value : null;
}
