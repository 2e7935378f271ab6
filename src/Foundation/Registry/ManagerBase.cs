/*
 * Collects the classes that carry one attribute and makes objects of them by tag. Managers.Fill
 * gets each manager through Inst and passes the types to CheckType, which files matches in one of
 * two maps. The CreateInstance overloads then look up a ClassData there and let it build the
 * object, so a tag is unknown until its type has been checked.
 */
using System.Reflection;

namespace Valley.Foundation;

/// <summary>
/// The manager of a family of classes. It is shown every type once, keeps those that carry its attribute,
/// and makes them by tag from then on.
/// </summary>
public abstract class ManagerBase<T, V> : IMgr
    where T : ManagerBase<T, V>, new()
    where V : ManagerAtrribute
{
    private static T? _instance;

    protected readonly Dictionary<int, ClassData> ClassDataMap_IntKey = [];
    protected readonly Dictionary<string, ClassData> ClassDataMap_StringKey = [];

    /// <summary>
    /// Managers.InstanceOf reads this property by its name through reflection, so renaming it
    /// breaks the filling.
    /// </summary>
    public static T Inst => _instance ??= Make();

    public virtual void CheckType(Type type)
    {
        if (type.GetCustomAttribute<V>(inherit: false) is { } attribute) Save(attribute, type);
    }

    protected void Save(ManagerAtrribute attribute, Type type)
    {
        ClassData found = new(attribute, type);
        // One class lands in one map only: a text tag counts just when the integer is NoIntTag,
        // -1.
        if (attribute.IntTag != ManagerAtrribute.NoIntTag) SaveAttribute(attribute.IntTag, found);
        else if (attribute.Tag is { } tag) SaveAttribute(tag, found);
    }

    public virtual void Init() { }

    public virtual void Start() { }

    public ClassData? GetClassData(int tag) => ClassDataMap_IntKey.GetValueOrDefault(tag);

    public ClassData? GetClassData(string tag) => ClassDataMap_StringKey.GetValueOrDefault(tag);

    public ClassData? GetClassData(Type type) => GetAllClassDatas().FirstOrDefault(found => found.Type == type);

    public ClassData? GetClassData<X>() => GetClassData(typeof(X));

    /// <summary>Those with an integer tag if there are any, else those with a text tag.</summary>
    public IEnumerable<ClassData> GetAllClassDatas() =>
        ClassDataMap_IntKey.Count > 0 ? ClassDataMap_IntKey.Values : ClassDataMap_StringKey.Values;

    /// <summary>
    /// Assigns instead of calling Add, so a later type with the same tag replaces the earlier one
    /// rather than throwing.
    /// </summary>
    public void SaveAttribute(int tag, ClassData data) => ClassDataMap_IntKey[tag] = data;

    public void SaveAttribute(string tag, ClassData data) => ClassDataMap_StringKey[tag] = data;

    /// <summary>
    /// Gives null without a log line when the data is null or the object made is not an X.
    /// </summary>
    public X? CreateInstance<X>(ClassData? data, params ReadOnlySpan<object?> args) where X : class =>
        data?.Create(args) as X;

    public X? CreateInstance<X>(int tag, params ReadOnlySpan<object?> args) where X : class =>
        GetClassData(tag) is { } data ? CreateInstance<X>(data, args) : NotFound<X>(tag);

    public X? CreateInstance<X>(string tag, params ReadOnlySpan<object?> args) where X : class =>
        GetClassData(tag) is { } data ? CreateInstance<X>(data, args) : NotFound<X>(tag);

    private static T Make()
    {
        // Managers.Forget runs this action, after which the next Inst makes a new manager with
        // empty maps.
        Managers.Made(() => _instance = null);
        return new T();
    }

    private static X? NotFound<X>(object tag) where X : class
    {
        BDebug.LogError($"没有找到:{tag} -{typeof(X).Name}", LogType.UI);
        return null;
    }
}
