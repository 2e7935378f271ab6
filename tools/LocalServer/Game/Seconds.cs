/*
 * Lengths of time in seconds: an hour is 3600, a day 86400.
 */
namespace Valley.Servers;

internal static class Seconds
{
    public const int PerMinute = 60, PerHour = 60 * PerMinute, PerDay = 24 * PerHour;
}
