namespace Valley.Foundation;

/// <summary>Work that another thread hands to the main thread.</summary>
internal readonly record struct ActionTask(Action willDoAction, Action? callBackAction)
{
    public void Run()
    {
        willDoAction();
        callBackAction?.Invoke();
    }
}
