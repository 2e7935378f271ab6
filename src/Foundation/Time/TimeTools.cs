namespace Valley.Foundation;

/// <summary>Turns the server's moments, seconds since 1970 in UTC, into the player's local date and time.</summary>
public static partial class TimeTools
{
    public static DateTime GetDateTime(double data) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(data * 1000, MidpointRounding.AwayFromZero)).ToLocalTime();
}
