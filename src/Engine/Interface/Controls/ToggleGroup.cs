namespace Valley.Engine;

/// <summary>Of its active toggles at most one is on.</summary>
public sealed class ToggleGroup : InterfaceBehaviour
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the one that is on can be switched off.</summary>
    public bool AllowNone { get; set; }

    public Toggle? Chosen => _toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (_toggles.Contains(toggle)) return;
        _toggles.Add(toggle);
        if (toggle.IsOn) Choose(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal void Choose(Toggle chosen)
    {
        foreach (Toggle toggle in _toggles.ToArray())
            if (toggle != chosen) toggle.Set(false);
    }
}
