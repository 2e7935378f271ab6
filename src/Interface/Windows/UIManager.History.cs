namespace Valley.Interface;

/// <summary>The trail of windows from the main one to the present one.</summary>
public sealed partial class UIManager
{
    private List<int> _windowProcess = [];

    /// <summary>The main window begins a new trail; a window that is on the trail cuts off what lies behind it.</summary>
    public void AddwindowProcess(int id)
    {
        CutFrom(id == MainWindow ? 0 : _windowProcess.IndexOf(id));
        _windowProcess.Add(id);
    }

    public void RemovewindowProcess(int id) => _windowProcess.Remove(id);

    /// <summary>The present window; 0 while there is none.</summary>
    public int FindNowWindow() => _windowProcess.Count > 0 ? _windowProcess[^1] : 0;

    private void CutFrom(int place)
    {
        if (place >= 0) _windowProcess.RemoveRange(place, _windowProcess.Count - place);
    }
}
