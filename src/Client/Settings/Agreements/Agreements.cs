namespace Valley.Client;

/// <summary>What a player agrees to, paragraph by paragraph.</summary>
public static class Agreements
{
    public const int TermsTitle = 90300103, PrivacyTitle = 90300104;

    public static readonly int[] Terms = [.. Enumerable.Range(160100101, 8)], Privacy = [160100201, 160100202];

    public static void ShowTerms() => Show(Terms);

    public static void ShowPrivacy() => Show(Privacy);

    private static void Show(int[] paragraphs) => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserAgreement)?.Show(paragraphs);
}
