using System.Reflection;

namespace Valley.Engine;

/// <summary>
/// Reads and writes one field or property. Most of them are used a few times only: compiling something for each would take
/// longer than all its calls.
/// </summary>
internal abstract class MemberAccess
{
    public abstract object? Get(object owner);

    public abstract void Set(object owner, object? value);

    public static MemberAccess To(MemberInfo member) => member is PropertyInfo property
        ? (MemberAccess)Activator.CreateInstance(typeof(OfProperty<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!
        : new OfField((FieldInfo)member);

    private sealed class OfField(FieldInfo field) : MemberAccess
    {
        public override object? Get(object owner) => field.GetValue(owner);

        public override void Set(object owner, object? value) => field.SetValue(owner, value);
    }

    private sealed class OfProperty<TOwner, TValue>(PropertyInfo property) : MemberAccess where TOwner : class
    {
        private readonly Func<TOwner, TValue> _get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        private readonly Action<TOwner, TValue> _set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

        public override object? Get(object owner) => _get((TOwner)owner);

        public override void Set(object owner, object? value) => _set((TOwner)owner, (TValue)value!);
    }
}
