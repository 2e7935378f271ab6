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

    /// <summary>Lines are equally high with every font: each system has its own, and a window's texts shall fit on all.</summary>
    public const float Ascent = 0.9365f, Descent = 0.2358f;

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
