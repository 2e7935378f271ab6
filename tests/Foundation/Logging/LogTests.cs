using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class LogTests : IDisposable
{
    private readonly List<LogLine> _lines = [];

    public LogTests() => Log.Written += _lines.Add;

    public void Dispose()
    {
        Log.Written -= _lines.Add;
        BDebug.EnumLogType = LogType.All;
    }

    [Theory]
    [InlineData(LogType.UI | LogType.Msg, LogType.Battle, null)]
    [InlineData(LogType.UI | LogType.Msg, LogType.Msg, "<color=#7AFA4F><b>[Msg]:</b></color> <color=#FFEB04>x</color>")]
    [InlineData(LogType.UI | LogType.Battle | LogType.Msg, LogType.All, null)]
    [InlineData(LogType.All, LogType.DB, "<color=#7AFA4F><b>[DB]:</b></color> <color=#FF4770>x</color>")]
    public void WritesOnlyCategoriesThatTheMaskHolds(LogType mask, LogType type, string? expected)
    {
        BDebug.EnumLogType = mask;
        BDebug.Log("x", type);
        Assert.Equal(expected, _lines.SingleOrDefault().Text);
    }

    [Theory]
    [InlineData("{0} of {1}", "1 of 2")]
    [InlineData("{0} {of} {1", "{0} {of} {1 1 2")]
    [InlineData("{2}", "{2} 1 2")]
    public void FormatThatDoesNotFitIsWrittenAsItStands(string format, string line)
    {
        BDebug.EnumLogType = LogType.All;
        BDebug.LogFormat(format, LogType.UI, 1, 2);
        Assert.Equal(line, _lines.Single().Text);
    }

    [Fact]
    public void LineOfAllCategoriesKeepsTheLatestColour()
    {
        BDebug.EnumLogType = LogType.All;
        BDebug.Log("x", LogType.DB);
        BDebug.Log("y", LogType.All);
        Assert.Equal("<color=#7AFA4F><b>[All]:</b></color> <color=#FF4770>y</color>", _lines[1].Text);
    }
}
