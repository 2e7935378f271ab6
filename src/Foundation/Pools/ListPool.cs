namespace Valley.Foundation;

/// <summary>Empty lists for code that runs in every frame and must not allocate.</summary>
public static class ListPool<T>
{
    private static readonly SimplePool<List<T>> _listPool = new(100);

    public static List<T> Get() => _listPool.Get();

    public static void Recycle(List<T>? element)
    {
        if (element is null)
        {
            Log.Error("ListPool<T>.Recycle 参数不能为 null");
            return;
        }
        element.Clear();
        _listPool.Recycle(element);
    }
}
