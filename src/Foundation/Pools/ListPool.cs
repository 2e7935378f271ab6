namespace Valley.Foundation;

/// <summary>Empty lists for code that runs in every frame and must not allocate. Each thread has its own.</summary>
public static class ListPool<T>
{
    [ThreadStatic]
    private static SimplePool<List<T>>? _listPool;

    private static SimplePool<List<T>> Pool => _listPool ??= new SimplePool<List<T>>(100);

    public static List<T> Get() => Pool.Get();

    public static void Recycle(List<T>? element)
    {
        if (element is null)
        {
            Log.Error("ListPool<T>.Recycle 参数不能为 null");
            return;
        }
        element.Clear();
        Pool.Recycle(element);
    }
}
