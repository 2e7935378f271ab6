using System.Numerics;

namespace Valley.Engine;

/// <summary>A text with marks inside (<see cref="Markup"/>). Its sizes are known without a window.</summary>
public sealed partial class Text : Graphic, IMeasured
{
    private const float SmallestSize = 10;

    /// <summary>Pixels from which on letters are easy to read.</summary>
    private const float EasyHeight = 18;

    /// <summary>How much of what they lack to it smaller ones get: they stay smaller than others.</summary>
    private const float HelpForSmall = 0.6f;

    /// <summary>What a single line may need of its rectangle's height: above and below the letters it is empty.</summary>
    private const float HighestLine = 1.2f;

    private static readonly TextLayout _layout = new();

    private string _text = "";
    private Font? _font;
    private float _size = 28, _maxSize, _lineSpacing = 1, _outline;
    private Align _align = Align.Center;
    private bool _bold, _display, _wrap = true, _cut;
    private Vector2 _shadow;
    private Color _outlineColor = Color.Black;

    public Text() => RaycastTarget = false;

    public string text
    {
        get => _text;
        set
        {
            TextId = 0;
            ChangeSize(ref _text, value ?? "");
        }
    }

    /// <summary>The id of the words in the tables, when a template has given one and no code has written since.</summary>
    public int TextId { get; private set; }

    /// <summary>Writes all words of templates again, in the language that is chosen now.</summary>
    public static void TranslateAll()
    {
        foreach (Text label in Scenes.GetAll<Text>(includeInactive: true))
            if (label.TextId != 0) label.ShowWordsOf(label.TextId);
    }

    /// <summary>A font has been found for letters that were boxes before.</summary>
    internal static void ArrangeAll()
    {
        foreach (Text label in Scenes.GetAll<Text>(includeInactive: true)) label.SizeChanged();
    }

    internal void ShowWordsOf(int id)
    {
        text = Templates.FindText(id);
        TextId = id;
    }

    /// <summary>The machine's own font unless another one is set.</summary>
    public Font? Font
    {
        get => _font;
        set => ChangeSize(ref _font, value);
    }

    /// <summary>The height of the letters in units of the canvas.</summary>
    public float Size
    {
        get => _size;
        set => ChangeSize(ref _size, value);
    }

    /// <summary>Above 0 the letters are as large as the rectangle allows, up to this size.</summary>
    public float MaxSize
    {
        get => _maxSize;
        set => ChangeSize(ref _maxSize, value);
    }

    public Align Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    public bool Bold
    {
        get => _bold;
        set => Change(ref _bold, value);
    }

    /// <summary>Whether it is written in the game's own letters, as titles and calls are, and not in those of the machine.</summary>
    public bool Display
    {
        get => _display;
        set => ChangeSize(ref _display, value);
    }

    /// <summary>Whether lines break at the width of the rectangle; else they run over it.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => ChangeSize(ref _wrap, value);
    }

    /// <summary>Leaves out the lines that have no room in the rectangle.</summary>
    public bool Cut
    {
        get => _cut;
        set => Change(ref _cut, value);
    }

    /// <summary>The distance of the lines as a multiple of the usual one.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => ChangeSize(ref _lineSpacing, value);
    }

    /// <summary>The width of the line around each letter.</summary>
    public float Outline
    {
        get => _outline;
        set => Change(ref _outline, value);
    }

    public Color OutlineColor
    {
        get => _outlineColor;
        set => Change(ref _outlineColor, value);
    }

    /// <summary>How far the shadow lies from the letters; none at (0, 0).</summary>
    public Vector2 Shadow
    {
        get => _shadow;
        set => Change(ref _shadow, value);
    }

    /// <summary>On small screens too: for one in which a cursor stands between the letters, or that has to be no larger than it is.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>The width without any break but those in the text.</summary>
    public float PreferredWidth => Arrange(float.PositiveInfinity).Width;

    /// <summary>The height at the present width.</summary>
    public float PreferredHeight => Arrange(Room).Height;

    public Vector2 PreferredSize => new(PreferredWidth, PreferredHeight);

    private float Room => _wrap && Node?.Rect is { } rect ? rect.Width : float.PositiveInfinity;

    private LetterStyle Style => new(_maxSize > 0 ? _maxSize : _size, Color, _bold, _display);

    /// <summary>How far the first letters reach: the place of a cursor behind them, in a text of one line.</summary>
    internal float WidthOf(string part)
    {
        _layout.Arrange(part, _font ?? Font.Default, Style, float.PositiveInfinity, _lineSpacing, isCentred: false);
        float width = 0;
        foreach (Letter letter in _layout.Letters) width += letter.Advance;
        return width;
    }

    private TextLayout Arrange(float room, float scale = 1)
    {
        _layout.Arrange(_text, _font ?? Font.Default, Style, room, _lineSpacing, _align.ToShare().X == 0.5f, scale);
        return _layout;
    }

    /// <summary>As large as the rectangle allows, when that is asked for; and on a small screen readable, where there is room.</summary>
    private TextLayout ArrangeToFit()
    {
        TextLayout layout = Arrange(Room);
        if (_maxSize <= 0 || Fits(layout)) return ArrangeReadable(layout);
        float small = Math.Min(1, SmallestSize / _maxSize), large = 1;
        for (int i = 0; i < 7; i++)
        {
            float middle = (small + large) / 2;
            if (Fits(Arrange(Room, middle))) small = middle;
            else large = middle;
        }
        return Arrange(Room, small);
    }

    private TextLayout ArrangeReadable(TextLayout layout)
    {
        float growth = 1 + HelpForSmall * (EasyHeight / (Style.Size * PixelsPerUnit) - 1);
        int lines = layout.Lines.Count;
        if (lines == 1) growth = MathF.Min(growth, MathF.Min(Rect.Width / layout.Width, HighestLine * Rect.Height / layout.Height));
        if (growth <= 1 || KeepsSize) return layout;
        layout = Arrange(Room, growth);
        return layout.Lines.Count == lines && (lines == 1 || Fits(layout)) ? layout : Arrange(Room);
    }

    private bool Fits(TextLayout layout) => layout.Width <= Rect.Width + 0.01f && layout.Height <= Rect.Height + 0.01f;
}
