/*
 * Asks of a manager what IMgr does, but with text keys and an Update.
 */
namespace Valley.Foundation;

public interface M_IMgr
{
    void Init();

    void Start();

    void Update();

    void CheckType(Type type);

    X? CreateInstance<X>(string typeName, params ReadOnlySpan<object?> args) where X : class;

    M_ClassData? GetClassData(string typeName);
}
