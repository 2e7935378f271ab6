namespace Valley.Foundation;

public interface IPoolable
{
    /// <summary>Back to the empty state, before the record waits for its next use.</summary>
    void Reset();
}
