namespace Valley.Interface;

/// <summary>A phase of the lobby: entering and leaving it shows and hides its windows.</summary>
public interface IScreenView
{
    /// <summary>Its <see cref="ScreenViewTag"/>, set by the manager.</summary>
    int Name { get; set; }

    bool IsLoad { get; }

    void BeginInit();

    void BeginExit();
}
