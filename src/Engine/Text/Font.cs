namespace Valley.Engine;

/// <summary>A chain of font files: each character comes from the first one that has it.</summary>
public sealed class Font : EngineObject
{
    private static Font? _default;

    private readonly List<FontFile> _files;
    private readonly Dictionary<int, FontFile?> _found = [];
    private readonly bool _asksSystem;

    public Font(IEnumerable<FontFile> files, bool withSystemFonts = true)
    {
        _files = [.. files];
        _asksSystem = withSystemFonts;
    }

    /// <summary>The machine's own font with Chinese and Latin letters.</summary>
    public static Font Default => _default ??= new Font(SystemFonts.FindLeading() is { } file ? [file] : []) { Name = "Default" };

    public float Ascent => _files.Count > 0 ? _files[0].Ascent : 0.9f;

    public float Descent => _files.Count > 0 ? _files[0].Descent : 0.25f;

    /// <summary>Nothing for a character that no font has: it is drawn as a box.</summary>
    internal FontFile? FileFor(int character) =>
        _found.TryGetValue(character, out FontFile? file) ? file : _found[character] = Search(character);

    private FontFile? Search(int character)
    {
        if (_files.Find(file => file.Has(character)) is { } known) return known;
        while (_asksSystem && SystemFonts.NextUnread() is { } next)
        {
            _files.Add(next);
            if (next.Has(character)) return next;
        }
        return null;
    }
}
