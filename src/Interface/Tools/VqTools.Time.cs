namespace Valley.Interface;

/// <summary>Small helpers that many windows share.</summary>
public static partial class VqTools
{
    private const string TwoDigits = "00";

    /// <summary>Hours are not wrapped: a day and an hour are "25:00:00".</summary>
    public static string TimeFormat(TimeSpan time) => $"{((long)time.TotalSeconds / 3600).ToString(TwoDigits)}:{TimeFormatMinuteSecond(time)}";

    public static string TimeFormatMinuteSecond(TimeSpan time) => $"{time.Minutes.ToString(TwoDigits)}:{TimeFormatSecond(time)}";

    public static string TimeFormatSecond(TimeSpan time) => time.Seconds.ToString(TwoDigits);

    /// <summary>A count-down's text from its seconds.</summary>
    public static string GetTimeData(long seconds) => TimeFormat(TimeSpan.FromSeconds(seconds));
}
