namespace Valley.Engine;

/// <summary>
/// What Hebrew and Arabic names need: their letters run from the right, and Arabic ones take the form that joins
/// them to their neighbours.
/// </summary>
internal static class RightToLeft
{
    private const int Lam = 0x644, JoinedLamAlef = 0xFEF5;

    /// <summary>How many forms the letters from U+0621 and from U+0641 have; they follow one another from U+FE80.</summary>
    private const string FormCounts = "12222424244444222244444444", FurtherFormCounts = "4444444224";

    private static readonly Dictionary<int, (int First, int Count)> _forms = new()
    {
        // The letters that Persian adds.
        [0x67E] = (0xFB56, 4), [0x686] = (0xFB7A, 4), [0x698] = (0xFB8A, 2),
        [0x6A9] = (0xFB8E, 4), [0x6AF] = (0xFB92, 4), [0x6CC] = (0xFBFC, 4),
    };

    static RightToLeft()
    {
        int next = 0xFE80;
        for (int i = 0; i < FormCounts.Length; i++) Add(0x621 + i, FormCounts[i] - '0');
        for (int i = 0; i < FurtherFormCounts.Length; i++) Add(0x641 + i, FurtherFormCounts[i] - '0');

        void Add(int letter, int count)
        {
            _forms[letter] = (next, count);
            next += count;
        }
    }

    public static bool Is(int character) =>
        character is >= 0x590 and < 0x900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFEFF;

    /// <summary>Gives Arabic letters the form for their place in the word: alone, last, first or in the middle.</summary>
    public static void Join(List<(int Character, LetterStyle Style)> letters)
    {
        bool joinsBefore = false;
        for (int i = 0; i < letters.Count; i++)
        {
            int character = letters[i].Character;
            if (!_forms.TryGetValue(character, out (int First, int Count) forms))
            {
                joinsBefore = false;
                continue;
            }
            int next = i + 1 < letters.Count ? letters[i + 1].Character : 0;
            if (character == Lam && next is 0x622 or 0x623 or 0x625 or 0x627)
            {
                int alef = next switch { 0x622 => 0, 0x623 => 2, 0x625 => 4, _ => 6 };
                letters[i] = (JoinedLamAlef + alef + (joinsBefore ? 1 : 0), letters[i].Style);
                letters.RemoveAt(i + 1);
                joinsBefore = false;
                continue;
            }
            bool joinsAfter = forms.Count == 4 && _forms.TryGetValue(next, out (int First, int Count) after) && after.Count > 1;
            int form = (joinsBefore && forms.Count > 1 ? 1 : 0) + (joinsAfter ? 2 : 0);
            letters[i] = (forms.First + form, letters[i].Style);
            joinsBefore = joinsAfter;
        }
    }

    /// <summary>Puts the letters of a line in the order in which they are seen. Numbers inside keep theirs.</summary>
    public static void Order(List<Letter> letters, int first, int end)
    {
        for (int i = first; i < end; i++)
        {
            if (!Is(letters[i].Character)) continue;
            int last = i;
            for (int j = i + 1; j < end && !IsLeftToRight(letters[j].Character); j++)
                if (Is(letters[j].Character)) last = j;
            letters.Reverse(i, last - i + 1);
            KeepNumbers(letters, i, last + 1);
            i = last;
        }
    }

    private static void KeepNumbers(List<Letter> letters, int first, int end)
    {
        for (int i = first; i < end; i++)
        {
            int length = 0;
            while (i + length < end && letters[i + length].Character is >= '0' and <= '9') length++;
            if (length > 1) letters.Reverse(i, length);
            i += length;
        }
    }

    private static bool IsLeftToRight(int character) =>
        !Is(character) && character <= char.MaxValue && char.IsLetter((char)character);
}
