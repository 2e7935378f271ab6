namespace Valley.Engine;

/// <summary>On or off. In a group at most one is on.</summary>
public sealed class Toggle : InterfaceBehaviour, IPointerClick
{
    private bool _isOn;
    private ToggleGroup? _group;
    private Node? _mark;

    public bool Interactable { get; set; } = true;

    /// <summary>What all toggles do when somebody presses them, beside their own business.</summary>
    public static Action<bool>? Pressed { get; set; }

    /// <summary>Each real change, also one made by code.</summary>
    public Listeners<bool> ValueChanged { get; } = new();

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || !value && IsActive && _group is { AllowNone: false } && _group.Chosen == this) return;
            Set(value);
            if (value && IsActive) _group?.Choose(this);
        }
    }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            if (_group == value) return;
            if (IsActive) _group?.Remove(this);
            _group = value;
            if (IsActive) _group?.Add(this);
        }
    }

    /// <summary>Only shown while the toggle is on.</summary>
    public Node? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowMark();
        }
    }

    private bool IsActive => WasCreated && IsActiveAndEnabled;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!Interactable || pointer.dragging) return;
        IsOn = !IsOn;
        Pressed?.Invoke(IsOn);
    }

    protected internal override void OnCreated() => ShowMark();

    protected internal override void OnEnabled() => _group?.Add(this);

    protected internal override void OnDisabled() => _group?.Remove(this);

    internal void Set(bool isOn)
    {
        if (_isOn == isOn) return;
        _isOn = isOn;
        ShowMark();
        if (WasCreated) ValueChanged.Invoke(isOn);
    }

    private void ShowMark()
    {
        if (WasCreated && _mark) _mark.Active = _isOn;
    }
}
