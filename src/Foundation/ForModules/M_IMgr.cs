/*
 * Sets what a manager offers, and gives managers built on M_ManagerBase an Update that does
 * nothing until overridden. Creating by name looks the class data up first and hands the result,
 * null included, to the overload that takes class data.
 */
namespace Valley.Foundation;

public interface M_IMgr
{
    void Init();

    void Start();

    void Update();

    void CheckType(Type type);

    X? CreateInstance<X>(string typeName, params ReadOnlySpan<object?> args) where X : class;

    ClassData? GetClassData(string typeName);
}

public abstract partial class M_ManagerBase<T, V> : M_IMgr
{
    protected Dictionary<string, ClassData> ClassDataMap => ClassDataMap_StringKey;

    public virtual void Update() { }

    /// <summary>Unlike other managers it says nothing when there is no such class.</summary>
    public new X? CreateInstance<X>(string typeName, params ReadOnlySpan<object?> args) where X : class =>
        CreateInstance<X>(GetClassData(typeName), args);
}
