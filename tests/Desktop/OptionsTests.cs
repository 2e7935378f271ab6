/*
 * Gives Options.Parse an option with a wrong value, a needless value or an unknown name, and
 * expects a FormatException whose message contains the hint of that row.
 */
using Valley.Desktop;

namespace Valley.Tests.Desktop;

public sealed class OptionsTests
{
    [Theory]
    [InlineData("--log", "warnings", "all")]
    [InlineData("--quality", "medium", "full or low")]
    [InlineData("--size", "1280", "such as 1280x720")]
    [InlineData("--offline", "yes", "no value")]
    [InlineData("--speed", "2", "no option")]
    public void Whoever_mistypes_an_option_reads_what_it_takes(string name, string value, string hint) =>
        Assert.Contains(hint, Assert.Throws<FormatException>(() => Options.Parse([name, value])).Message);
}
