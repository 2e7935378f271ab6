/*
 * Reads single parts out of a time given as a number, such as its year, hour or weekday. The
 * number goes through GetDateTime first, so the parts all follow the same conversion.
 */
using System.Globalization;

namespace Valley.Foundation;

public static partial class TimeTools
{
    /// <summary>
    /// Follows the culture of the running thread: "03/04/2024" is 4 March in en-US but 3 April in
    /// en-GB. Unreadable text throws a FormatException.
    /// </summary>
    public static DateTime GetDateTime(string time) => DateTime.Parse(time, CultureInfo.CurrentCulture);

    public static DateTime ToLocalTime(double data) => GetDateTime(data);

    public static string ToShortDateString(double data) => GetDateTime(data).ToShortDateString();

    public static string ToLongTimeString(double data) => GetDateTime(data).ToLongTimeString();

    public static int DaysInMonth(double data) => DaysInMonth(GetDateTime(data));

    /// <summary>
    /// Needs the year for leap years: February has 29 days in 2024 and 28 in 2023.
    /// </summary>
    public static int DaysInMonth(DateTime time) => DateTime.DaysInMonth(time.Year, time.Month);

    /// <summary>0 is Sunday.</summary>
    public static int DayOfWeek(double data) => (int)GetDateTime(data).DayOfWeek;

    public static int Year(double data) => GetDateTime(data).Year;

    public static int Month(double data) => GetDateTime(data).Month;

    public static int Day(double data) => GetDateTime(data).Day;

    public static int Hour(double data) => GetDateTime(data).Hour;

    public static int Minute(double data) => GetDateTime(data).Minute;
}
