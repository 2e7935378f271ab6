namespace Valley.Client;

/// <summary>How long something on trial is still the player's; empty when that is over.</summary>
public static class TrialTime
{
    /// <param name="end">Its last second, on the server's clock.</param>
    public static string Left(int end) =>
        end + 1 - Hub.mUserInfo.GetStampServerTime() is > 0 and var seconds ? TimeLeft.Tell(seconds) : "";
}
