namespace Valley.Client;

public static class CupRewardConst
{
    /// <summary>"Season ends in", and the first of the texts that tell how long something lasts.</summary>
    public const int SeasonEnds = 92500102, Days = 92300101;

    public const int Unlock = 92500104;
}
