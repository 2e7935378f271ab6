namespace Valley.Client;

/// <summary>What a player agrees to, paragraph by paragraph.</summary>
public static class Agreements
{
    public const int TermsTitle = 90300103, PrivacyTitle = 90300104;

    /// <summary>Where a player finds the button to write to those who make the game.</summary>
    private const int Contact = 160100203;

    public static readonly int[] Terms = [.. Enumerable.Range(160100101, 8)];

    private static readonly int[] _privacy = [160100201, 160100202];

    public static void ShowTerms() => Show(Terms);

    public static void ShowPrivacy() => Show(SettingMgr.HasContact ? [.. _privacy, Contact] : _privacy);

    private static void Show(int[] paragraphs) => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserAgreement)?.Show(paragraphs);
}
