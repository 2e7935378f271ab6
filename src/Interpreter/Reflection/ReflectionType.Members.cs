using System.Globalization;
using System.Reflection;

namespace Valley.Interpreter;

public sealed partial class ReflectionType
{
    public override ConstructorInfo[] GetConstructors(BindingFlags flags) =>
        [.. Interpreted.Definition.Methods.Where(method => method.IsConstructor && Flags.Fit(flags, method.IsStatic, method.IsPublic))
            .Select(method => new ReflectionConstructor(this, Interpreted.Method(method, [])))];

    public override MethodInfo[] GetMethods(BindingFlags flags) =>
        [.. Line(flags).SelectMany(type => type.Methods.Where(method => Flags.Fit(flags, method.IsStatic, method.IsPublic))
            .Select(method => new ReflectionMethod((ReflectionType)type.ReflectionType, method)))];

    public override FieldInfo[] GetFields(BindingFlags flags) =>
        [.. Line(flags).SelectMany(type => Constants(type, flags).Concat(type.Fields.Where(field => Flags.Fit(flags, field.IsStatic, field.IsPublic))
            .Select(field => new ReflectionField((ReflectionType)type.ReflectionType, field))))];

    public override PropertyInfo[] GetProperties(BindingFlags flags) =>
        [.. Line(flags).SelectMany(type => type.Definition.Properties.Select(property => new ReflectionProperty((ReflectionType)type.ReflectionType, property)))
            .Where(property => Flags.Fit(flags, property.IsStatic, property.IsPublic))];

    public override FieldInfo? GetField(string name, BindingFlags flags) => Array.Find(GetFields(flags), field => Flags.IsNamed(field, name, flags));

    public override MemberInfo[] GetMembers(BindingFlags flags) =>
        [.. GetConstructors(flags), .. GetMethods(flags), .. GetFields(flags), .. GetProperties(flags)];

    public override EventInfo[] GetEvents(BindingFlags flags) => [];

    public override EventInfo? GetEvent(string name, BindingFlags flags) => null;

    public override Type[] GetNestedTypes(BindingFlags flags) =>
        [.. Interpreted.Definition.NestedTypes.Where(type => !type.HasGenericParameters).Select(type => Of(Interpreted.Domain.Code.Of(type, [], [])))];

    public override Type? GetNestedType(string name, BindingFlags flags) => Array.Find(GetNestedTypes(flags), type => Flags.IsNamed(type, name, flags));

    public override object? InvokeMember(string name, BindingFlags flags, Binder? binder, object? target, object?[]? args,
        ParameterModifier[]? modifiers, CultureInfo? culture, string[]? names) =>
        throw new NotSupportedException("Members of the module are called by their method or property.");

    protected override ConstructorInfo? GetConstructorImpl(
        BindingFlags flags, Binder? binder, CallingConventions convention, Type[] types, ParameterModifier[]? modifiers) =>
        Array.Find(GetConstructors(flags), constructor => Flags.Takes(constructor, types));

    protected override MethodInfo? GetMethodImpl(
        string name, BindingFlags flags, Binder? binder, CallingConventions convention, Type[]? types, ParameterModifier[]? modifiers) =>
        Array.Find(GetMethods(flags), method => Flags.IsNamed(method, name, flags) && Flags.Takes(method, types));

    protected override PropertyInfo? GetPropertyImpl(
        string name, BindingFlags flags, Binder? binder, Type? result, Type[]? types, ParameterModifier[]? modifiers) =>
        Array.Find(GetProperties(flags), property => Flags.IsNamed(property, name, flags));

    private static IEnumerable<FieldInfo> Constants(InterpretedType type, BindingFlags flags) =>
        type.Definition.Fields.Where(field => field.HasConstant && Flags.Fit(flags, true, field.IsPublic))
            .Select(field => new ReflectionConstant((ReflectionType)type.ReflectionType, field));

    /// <summary>The type and, unless only its own members are wanted, its bases in the module.</summary>
    private IEnumerable<InterpretedType> Line(BindingFlags flags)
    {
        for (InterpretedType? type = Interpreted; type is not null; type = type.Base)
        {
            yield return type;
            if (flags.HasFlag(BindingFlags.DeclaredOnly)) yield break;
        }
    }
}
