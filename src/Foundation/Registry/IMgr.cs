namespace Valley.Foundation;

/// <summary>What the start of the program needs of a manager, whatever its family.</summary>
public interface IMgr
{
    void Init();

    void Start();

    void CheckType(Type type);

    X? CreateInstance<X>(int tag, params ReadOnlySpan<object?> args) where X : class;

    ClassData? GetClassData(int tag);
}
