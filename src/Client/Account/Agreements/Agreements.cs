/*
 * Opens the user agreement widget with the numbers of the paragraphs to show, or does nothing if
 * there is no such widget.
 */
namespace Valley.Client;

/// <summary>What a player agrees to, paragraph by paragraph.</summary>
public static class Agreements
{
    /// <summary>
    /// The terms run from 160100101 to 160100108.
    /// </summary>
    private static readonly int[] terms = [.. Enumerable.Range(160100101, 8)], privacy = [160100201, 160100202];

    public static void ShowTerms() => Show(terms);

    public static void ShowPrivacy() => Show(privacy);

    private static void Show(int[] paragraphs) => UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.UserAgreement)?.Show(paragraphs);
}
