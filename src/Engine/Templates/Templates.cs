using Valley.Foundation;

namespace Valley.Engine;

/// <summary>What templates take from the rest of the program.</summary>
public static class Templates
{
    /// <summary>Finds a picture, template or other asset by its kind and resource path.</summary>
    public static Func<Type, string, EngineObject?> FindAsset { get; set; } = (kind, path) => BResources.IsReady ? BResources.Load(kind, path) : BuiltIn.LoadPackaged(kind, path);

    /// <summary>The words of a text id in the player's language.</summary>
    public static Func<int, string> FindText { get; set; } = AnalysisInTranslate.GetTableInTranslate;

    public static StyleSheet Styles
    {
        get => _styles ??= BuiltIn.ReadStyles();
        set => _styles = value;
    }

    private static StyleSheet? _styles;

    /// <summary>"@" and a number stand for a text id; everything else is meant as written.</summary>
    internal static string Translate(string text) => TryGetTextId(text, out int id) ? FindText(id) : text;

    internal static bool TryGetTextId(string text, out int id)
    {
        id = 0;
        return text.Length > 1 && text[0] == '@' && int.TryParse(text.AsSpan(1), out id);
    }
}
