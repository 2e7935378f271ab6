namespace Valley.Foundation;

/// <summary>What the device remembers, whoever plays.</summary>
public sealed class LocalSettingAccountData
{
    public const int NoChoice = -1;

    public string LastAccount = "";

    /// <summary>The chosen <see cref="ELanguage"/>.</summary>
    public int Lastchoice = NoChoice;

    /// <summary>How much is drawn: 1 all, 0 little.</summary>
    public int Quality = NoChoice;

    public List<string> AccountList = [];
}
