namespace Valley.Foundation;

/// <summary>The base of a class of which there is one, made when it is first asked for, from whichever thread.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static readonly Lock m_cLock = new();
    private static volatile T? m_cInstance;

    public static T instance
    {
        get
        {
            if (m_cInstance is { } made) return made;
            lock (m_cLock) return m_cInstance ??= new T();
        }
    }
}
