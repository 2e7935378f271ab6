namespace Valley.Foundation;

/// <summary>The base of a class of which there is one, made when it is first asked for, from whichever thread.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static readonly Lock _lock = new();
    private static volatile T? _instance;

    public static T instance
    {
        get
        {
            if (_instance is { } made) return made;
            lock (_lock) return _instance ??= new T();
        }
    }
}
