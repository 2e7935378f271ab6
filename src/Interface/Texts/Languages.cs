using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Changes the language while the game runs.</summary>
public static class Languages
{
    /// <summary>What this run of the program was started with; the player's own choice comes after it.</summary>
    public static ELanguage? Asked { get; set; }

    /// <summary>For a player who has not chosen yet.</summary>
    public static ELanguage First { get; set; } = ELanguage.Chinese;

    /// <summary>Windows that are loaded get their words anew; what code has written changes when the window opens again.</summary>
    public static void Use(ELanguage language)
    {
        if (AnalysisInTranslate.Type == language) return;
        AnalysisInTranslate.ChangeLanguage(language);
        Text.TranslateAll();
        foreach (WordPicture picture in Scenes.GetAll<WordPicture>()) picture.Show();
    }
}
