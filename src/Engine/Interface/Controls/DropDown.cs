/*
 * Keeps an index into an array of words and builds the list of them only while it is open. A click
 * runs Open, which makes a clipped, scrolling child node with one button for each word. A button
 * sets Value, which updates the label and tells the listeners, then closes the list. Close
 * destroys the node; a press outside, disabling and new options lead there too.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>One of several words. A press opens the list of them below, another one chooses or closes it.</summary>
public sealed class DropDown : InterfaceBehaviour, IPointerClick
{
    private const int MostRows = 8;

    /// <summary>In front of everything that shares the sorting layer.</summary>
    private const int ListOrder = 30000;

    private static readonly Color _ground = Color.FromRgb(0x0D1433, 0.98f), _chosen = Color.FromRgb(0x3C58B8);

    private string[] _options = [];
    private int _value;
    private Node? _list;

    public string[] Options
    {
        get => _options;
        set
        {
            // Open rows were built from the old words, so they go. The index stays; if it is now
            // out of range, the label turns empty.
            _options = value;
            Close();
            ShowValue();
        }
    }

    public int Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            _value = value;
            ShowValue();
            // Before creation a value is set silently, and OnCreated shows it.
            if (WasCreated) ValueChanged.Invoke(value);
        }
    }

    /// <summary>Shows the chosen word: the child "Label" unless another one is set.</summary>
    public Text? Label { get; set; }

    /// <summary>Each real change, also one made by code.</summary>
    public Listeners<int> ValueChanged { get; } = new();

    public bool IsOpen => _list is not null;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.dragging) return;
        if (IsOpen) Close();
        else if (_options.Length > 0) Open();
    }

    protected internal override void OnCreated()
    {
        Label ??= Node.Find<Text>("Label");
        ShowValue();
    }

    protected internal override void OnDisabled() => Close();

    protected internal override void OnUpdate()
    {
        if (IsOpen && HitTest.WasPressedOutside(Node)) Close();
    }

    private void ShowValue()
    {
        if (Exists(Label)) Label.text = _value >= 0 && _value < _options.Length ? _options[_value] : "";
    }

    private void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    private void Open()
    {
        // With rows of 40 and 12 words the list is 320 high and its content 480. Placed at -row,
        // it begins at the lower edge of this control.
        float row = Rect.Height, shown = Math.Min(_options.Length, MostRows) * row;
        _list = AddPart("List", Node, -row, shown, _ground);
        // Sorting itself takes the list out of the outer canvas's walk. The layer is copied from
        // above, since ListOrder counts only within one layer.
        Canvas canvas = _list.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, Canvas.Of(Node.Parent!)?.SortingLayer ?? SortingLayers.Default, ListOrder);
        _list.Add<RectMask>();
        Node content = AddPart("Content", _list, 0, _options.Length * row, Color.Clear);
        _list.Add(new ScrollView { Content = content.Rect, Horizontal = false });
        for (int i = 0; i < _options.Length; i++) AddOption(content, i, row);
    }

    private void AddOption(Node content, int index, float row)
    {
        Node option = AddPart($"{index}", content, -index * row, row, index == _value ? _chosen : Color.Clear);
        option.Add<Button>().Clicked.AddListener(() =>
        {
            // Listeners of ValueChanged run before the list closes. Choosing the current word
            // again tells nobody and only closes.
            Value = index;
            Close();
        });
        Text word = AddPart("text", option, 0, row, null).Add<Text>();
        (word.text, word.Size, word.Wrap) = (_options[index], Label?.Size ?? word.Size, false);
    }

    /// <summary>As wide as its parent, hanging from its upper edge.</summary>
    private static Node AddPart(string name, Node parent, float y, float height, Color? color)
    {
        Node node = new(name, parent);
        Rect rect = node.Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (rect.AnchoredPosition, rect.SizeDelta) = (new Vector2(0, y), new Vector2(0, height));
        // Null adds no Image, as for the text; Color.Clear still adds one.
        if (color is { } ground) node.Add<Image>().Color = ground;
        return node;
    }
}
