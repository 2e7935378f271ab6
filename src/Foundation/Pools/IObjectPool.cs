/*
 * Lets pools of different record types be used through IPoolable alone.
 */
namespace Valley.Foundation;

public interface IObjectPool
{
    IPoolable GetPoolable(params object?[] param);

    void SavePoolable(IPoolable obj);

    void Clear();
}
