namespace Valley.Client;

/// <summary>What a player agrees to, paragraph by paragraph.</summary>
public static class Agreements
{
    public const int TermsTitle = 90300103, PrivacyTitle = 90300104;

    private static readonly int[] _terms = [.. Enumerable.Range(160100101, 8)], _privacy = [160100201, 160100202];

    public static int[] Terms => WithContact(_terms, 160100109);

    public static void ShowTerms() => Show(Terms);

    public static void ShowPrivacy() => Show(WithContact(_privacy, 160100203));

    /// <param name="contact">For what a player writes to those who make the game: only this paragraph may speak of it.</param>
    private static int[] WithContact(int[] paragraphs, int contact) => SettingMgr.HasContact ? [.. paragraphs, contact] : paragraphs;

    private static void Show(int[] paragraphs) => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserAgreement)?.Show(paragraphs);
}
