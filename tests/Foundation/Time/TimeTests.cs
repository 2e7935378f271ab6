/*
 * Checks the conversion of seconds to local time, with the time zone of the process switched
 * through an environment variable. The earlier value is read before a test starts and put back in
 * Dispose, since the variable holds for the whole process.
 */
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class TimeTests : IDisposable
{
    private const string Zone = "TZ";

    private readonly string? _before = Environment.GetEnvironmentVariable(Zone);

    public void Dispose() => SetZone(_before);

    [Fact]
    public void SummerTimeCountsOnlyInSummer()
    {
        SetZone("Europe/Berlin");
        // Goes by the offset that really took effect, as the variable or the zone data may be
        // missing on a machine.
        if (TimeZoneInfo.Local.BaseUtcOffset != TimeSpan.FromHours(1)) Assert.Skip("This machine has no time zones");
        const double noonInJanuary = 1705320000, noonInJuly = 1721044800;
        Assert.Equal((13, 14), (TimeTools.Hour(noonInJanuary), TimeTools.Hour(noonInJuly)));
    }

    [Fact]
    public void FractionsAreRoundedToMilliseconds() =>
        Assert.Equal([0, 1500], new[] { 0.0004, 1.5 }.Select(data => (TimeTools.GetDateTime(data) - TimeTools.GetDateTime(0)).TotalMilliseconds));

    private static void SetZone(string? name)
    {
        Environment.SetEnvironmentVariable(Zone, name);
        // TimeZoneInfo keeps the local zone once it is read, so without this the new variable
        // would go unnoticed.
        TimeZoneInfo.ClearCachedData();
    }
}
