namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Seconds since 1970 of a moment in the device's time zone.</summary>
    public static int DateTimeToUnixTimestamp(DateTime time) =>
        Convert.ToInt32((new DateTimeOffset(time) - DateTimeOffset.UnixEpoch).TotalSeconds);

    /// <summary>How far the device's clock is ahead of the server's.</summary>
    public static TimeSpan GetD_ServieTime(long serverTime) => DateTime.Now - GetServieTime(serverTime);

    /// <summary>The server's time of day, in the time zone of this device.</summary>
    public static DateTime GetServieTime(long serverTime) => DateTimeOffset.FromUnixTimeSeconds(serverTime).LocalDateTime;
}
