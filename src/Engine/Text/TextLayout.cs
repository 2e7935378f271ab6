namespace Valley.Engine;

internal record struct Letter(int Character, LetterStyle Style, FontFile? File, float X, float Advance);

/// <param name="Top">From the top of the text down to that of the line.</param>
internal record struct TextLine(int First, int Count, float Width, float Ascent, float Height, float Top);

/// <summary>Letters in lines. Units are those of the canvas; lines run from the top down.</summary>
internal sealed class TextLayout
{
    private const int FirstWide = 0x2E80;
    private const string NeverFirst = "，。！？、：；）】》」』”’…·,.!?:;)]}%";
    private const string PhraseEnds = "，。！？：；,.!?:;";
    private const string NeverLast = "（【《「『“‘([{";

    /// <summary>A share of the room: a last line that is shorter gets words of the one before.</summary>
    private const float LeastOfLastLine = 0.4f;

    /// <summary>Below full lines a gap above shows more than a short end.</summary>
    private const float LeastBelowFullLines = 0.25f;

    /// <summary>Where all lines begin at the left, a last word gets company and no more: the page's edge stays straight.</summary>
    private const float LeastAtTheLeft = 0.2f;

    private readonly List<(int Character, LetterStyle Style)> _read = [];

    /// <summary>Where the lines of the present paragraph begin.</summary>
    private readonly List<int> _starts = [];

    private float _spacing;
    private bool _hasRightToLeft, _isCentred;

    public List<Letter> Letters { get; } = [];
    public List<TextLine> Lines { get; } = [];
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <param name="room">The width at which lines break.</param>
    /// <param name="scale">Shrinks all sizes, those inside the text too.</param>
    public void Arrange(string text, Font font, LetterStyle style, float room, float spacing, bool isCentred, float scale = 1)
    {
        (_spacing, _isCentred) = (spacing, isCentred);
        Markup.Read(text, style, _read);
        _hasRightToLeft = _read.Exists(static letter => RightToLeft.Is(letter.Character));
        if (_hasRightToLeft) RightToLeft.Join(_read);
        Letters.Clear();
        Lines.Clear();
        Width = Height = 0;
        FontFile? display = style.IsDisplay ? DisplayLetters.FindFor(_read) : null;
        foreach ((int character, LetterStyle look) in _read)
        {
            bool isDisplay = DisplayLetters.Has(display, character);
            LetterStyle scaled = look with { Size = look.Size * scale, IsDisplay = isDisplay };
            FontFile? file = character < ' ' ? null : isDisplay ? display : font.FileFor(character);
            float advance = character < ' ' ? 0 : (file?.AdvanceOf(character) ?? 0.6f) * scaled.Size;
            Letters.Add(new Letter(character, scaled, file, 0, advance));
        }
        BreakLines(room, style.Size * scale);
    }

    private void BreakLines(float room, float emptySize)
    {
        int possible = -1;
        float width = 0;
        _starts.Clear();
        _starts.Add(0);
        for (int i = 0; i < Letters.Count; i++)
        {
            Letter letter = Letters[i];
            if (letter.Character == '\n')
            {
                EndParagraph(i, room, emptySize);
                _starts.Add(i + 1);
                (possible, width) = (-1, 0);
                continue;
            }
            // A blank at the end of a line may hang over.
            if (width + letter.Advance > room + 0.01f && letter.Character != ' ' && i > _starts[^1])
            {
                int next = possible > _starts[^1] ? possible : i;
                _starts.Add(next);
                (possible, width) = (-1, WidthBetween(next, i));
            }
            width += letter.Advance;
            if (CanBreakBefore(i + 1)) possible = i + 1;
        }
        EndParagraph(Letters.Count, room, emptySize);
    }

    private void EndParagraph(int end, float room, float emptySize)
    {
        float least = room * (IsPair ? LeastOfLastLine : _isCentred ? LeastBelowFullLines : LeastAtTheLeft);
        if (_starts.Count > 1 && WidthBetween(_starts[^1], end) < least)
            _starts[^1] = _isCentred ? FindFairBreak(end, room) : FindLateBreak(end, least, room);
        for (int i = 0; i < _starts.Count; i++) EndLine(_starts[i], i + 1 < _starts.Count ? _starts[i + 1] : end, emptySize);
        _starts.Clear();
    }

    private bool IsPair => _isCentred && _starts.Count == 2;

    private int FindLateBreak(int end, float least, float room)
    {
        float last = WidthBetween(_starts[^1], end);
        for (int i = _starts[^1] - 1; i > _starts[^2] && last <= room; i--)
        {
            last += Letters[i].Advance;
            if (last >= least && last <= room && CanBreakBefore(i) && Letters[i - 1].Character != '-') return i;
        }
        return _starts[^1];
    }

    /// <summary>No word stays alone on the last line: two centred lines become equally long, and a longer text gives as much as it must.</summary>
    private int FindFairBreak(int end, float room)
    {
        int before = _starts[^2], best = _starts[^1];
        float wanted = IsPair ? WidthBetween(before, end) / 2 : room * LeastOfLastLine;
        float last = WidthBetween(best, end), least = Cost(best);
        for (int i = best - 1; i > before && last < 2 * wanted; i--)
        {
            last += Letters[i].Advance;
            if (last > room || !CanBreakBefore(i) || Letters[i - 1].Character == '-' || Cost(i) >= least) continue;
            (best, least) = (i, Cost(i));
        }
        return best;

        // Between two phrases a line may end a good deal earlier or later.
        float Cost(int i) => MathF.Abs(wanted - last) + (EndsPhrase(i) ? 0 : room * LeastBelowFullLines);
    }

    private bool EndsPhrase(int i) =>
        IsAmong(PhraseEnds, Letters[i - 1].Character == ' ' && i > 1 ? Letters[i - 2].Character : Letters[i - 1].Character);

    private float WidthBetween(int first, int end)
    {
        float width = 0;
        for (int i = first; i < end; i++) width += Letters[i].Advance;
        return width;
    }

    private bool CanBreakBefore(int i) => i < Letters.Count && CanBreak(Letters[i - 1].Character, Letters[i].Character);

    private static bool CanBreak(int before, int after)
    {
        if (before == ' ') return after != ' ';
        if (before < FirstWide && after < FirstWide) return before == '-';
        return after != ' ' && !IsAmong(NeverFirst, after) && !IsAmong(NeverLast, before);
    }

    private static bool IsAmong(string characters, int character) =>
        character <= char.MaxValue && characters.Contains((char)character);

    private void EndLine(int first, int end, float emptySize)
    {
        if (_hasRightToLeft) RightToLeft.Order(Letters, first, end);
        float x = 0, width = 0, size = first == end ? emptySize : 0;
        for (int i = first; i < end; i++)
        {
            Letter letter = Letters[i];
            Letters[i] = letter with { X = x };
            x += letter.Advance;
            if (letter.Character != ' ') width = x;
            size = Math.Max(size, letter.Style.Size);
        }
        float height = (Font.Ascent + Font.Descent) * size;
        if (Lines.Count > 0) Height += height * (_spacing - 1);
        Lines.Add(new TextLine(first, end - first, width, Font.Ascent * size, height, Height));
        Height += height;
        Width = Math.Max(Width, width);
    }
}
