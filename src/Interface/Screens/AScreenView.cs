namespace Valley.Interface;

/// <summary>What all screens share; they call the base first.</summary>
public abstract class AScreenView : IScreenView
{
    public int Name { get; set; }

    public bool IsLoad { get; private set; }

    public virtual void BeginInit() => IsLoad = true;

    public virtual void BeginExit() => IsLoad = false;
}
