namespace Valley.Client;

/// <summary>Texts of the rules for playing time, and the codes by which the server applies them.</summary>
public static class AntiAddictionConst
{
    public const int word_7 = 93000106;
    public const int word_8 = 93000107;
    public const int word_11 = 93000111;

    public const int TimeToRest = 1019, DayUsedUp = 1020, NotAllowedNow = 1021, GuestTimeUsedUp = 1022, NameRefused = 1023;
}
