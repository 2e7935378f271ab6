using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Changes the language while the game runs.</summary>
public static class Languages
{
    /// <summary>Windows that are loaded get their words anew; what code has written changes when the window opens again.</summary>
    public static void Use(ELanguage language)
    {
        if (AnalysisInTranslate.Type == language) return;
        AnalysisInTranslate.ChangeLanguage(language);
        Text.TranslateAll();
    }
}
