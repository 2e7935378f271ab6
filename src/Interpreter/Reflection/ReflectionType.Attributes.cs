namespace Valley.Interpreter;

public sealed partial class ReflectionType
{
    public override object[] GetCustomAttributes(bool inherit) => GetCustomAttributes(typeof(Attribute), inherit);

    /// <summary>Inherited ones come after the type's own, as far as their class lets them be inherited.</summary>
    public override object[] GetCustomAttributes(Type type, bool inherit)
    {
        AttributeReader reader = Interpreted.Domain.Attributes;
        object[] own = reader.Of(Interpreted.Definition, type);
        if (!inherit || Interpreted.Base is null) return own;
        IEnumerable<object> inherited = Interpreted.Base.ReflectionType.GetCustomAttributes(type, true)
            .Where(one => AttributeReader.IsInherited(one) && !own.Any(other => other.GetType() == one.GetType()));
        object[] all = [.. own, .. inherited];
        Array result = Array.CreateInstance(own.GetType().GetElementType()!, all.Length);
        all.CopyTo(result, 0);
        return (object[])result;
    }

    public override bool IsDefined(Type type, bool inherit) => GetCustomAttributes(type, inherit).Length > 0;
}
