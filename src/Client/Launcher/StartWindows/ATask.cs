namespace Valley.Client;

/// <summary>One piece of the start.</summary>
public abstract class ATask
{
    public virtual void DO() { }

    public virtual void OnExit() { }
}
