using System.Reflection;

namespace Valley.Foundation;

/// <summary>The small sister of <see cref="ManagerBase{T, V}"/> for what shows before the game's code is loaded.</summary>
public abstract class M_ManagerBase<T, V> : M_IMgr
    where T : M_ManagerBase<T, V>, new()
    where V : M_ManagerAtrribute
{
    private static T? _i;

    protected readonly Dictionary<string, M_ClassData> ClassDataMap = [];

    public static T Inst => _i ??= new T();

    public virtual void CheckType(Type type)
    {
        if (type.GetCustomAttribute<V>(inherit: false) is { } attribute) SaveAttribute(attribute.Tag, new M_ClassData(attribute, type));
    }

    public virtual void Init() { }

    public virtual void Start() { }

    public virtual void Update() { }

    public M_ClassData? GetClassData(string typeName) => ClassDataMap.GetValueOrDefault(typeName);

    public void SaveAttribute(string tag, M_ClassData data) => ClassDataMap[tag] = data;

    public X? CreateInstance<X>(string typeName, params ReadOnlySpan<object?> args) where X : class =>
        GetClassData(typeName)?.Create(args) as X;
}
