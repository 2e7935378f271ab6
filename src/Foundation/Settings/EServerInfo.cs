namespace Valley.Foundation;

/// <summary>Which table of account addresses is used.</summary>
public enum EServerInfo
{
    Internal1 = 0,
    Internal2 = 1,
    External = 2,
    Overseas = 3,
    None = 255,
}
