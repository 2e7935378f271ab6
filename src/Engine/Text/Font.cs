using Valley.Foundation;

namespace Valley.Engine;

/// <summary>A chain of font files: each character comes from the first one that has it.</summary>
public sealed class Font : EngineObject
{
    private static Font? _default;

    private readonly List<FontFile> _files;
    private readonly Dictionary<int, FontFile?> _found = [];

    /// <summary>Characters that other fonts of the machine may have; they are looked for beside the frame.</summary>
    private readonly HashSet<int> _sought = [];
    private readonly bool _asksSystem;
    private bool _isSearching;

    public Font(IEnumerable<FontFile> files, bool withSystemFonts = true)
    {
        _files = [.. files];
        _asksSystem = withSystemFonts;
    }

    /// <summary>The machine's own font with Chinese and Latin letters.</summary>
    public static Font Default => _default ??= new Font(SystemFonts.FindLeading() is { } file ? [file] : []) { Name = "Default" };

    /// <summary>Lines are equally high with every font: each system has its own, and a window's texts shall fit on all.</summary>
    public const float Ascent = 0.9365f, Descent = 0.2358f;

    /// <summary>Nothing for a character that no font has, or that is still looked for: it is drawn as a box.</summary>
    internal FontFile? FileFor(int character) => _found.TryGetValue(character, out FontFile? file) ? file : Ask(character);

    private FontFile? Ask(int character)
    {
        if (_files.Find(known => known.Has(character)) is { } own) return _found[character] = own;
        if (!_asksSystem) return _found[character] = null;
        if (Background.IsStepped)
        {
            Take([character], SystemFonts.FindFor([character]));
            return _found[character];
        }
        _sought.Add(character);
        if (!_isSearching) Search();
        return null;
    }

    /// <summary>There may be hundreds of fonts, and a name of another player is enough to need one.</summary>
    private void Search()
    {
        _isSearching = true;
        int[] characters = [.. _sought];
        Task.Run(() => SystemFonts.FindFor(characters)).ContinueWith(search => IEnumeratorTool.ExecActionImmediately(() =>
        {
            _isSearching = false;
            _sought.ExceptWith(characters);
            Take(characters, search.IsCompletedSuccessfully ? search.Result : []);
            Text.ArrangeAll();
            if (_sought.Count > 0) Search();
        }), TaskScheduler.Default);
    }

    private void Take(int[] characters, List<FontFile> fonts)
    {
        _files.AddRange(fonts);
        foreach (int character in characters) _found[character] = fonts.Find(font => font.Has(character));
    }
}
