/*
 * Checks that ShowName shortens a name to its label's width instead of shrinking the font.
 */
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class NameLabelTests : InterfaceTest
{
    /// <summary>
    /// Each family is several code points joined into one sign, so a cut must not fall inside it.
    /// </summary>
    [Theory]
    [InlineData("山谷", "山谷")]
    [InlineData("山谷山谷山谷", "山谷...")]
    [InlineData("山谷👨‍👩‍👧👨‍👩‍👧👨‍👩‍👧", "山谷...")]
    public void A_name_that_is_too_long_loses_its_end_and_keeps_its_size(string name, string expected)
    {
        Text label = Box<Text>("label", 0, 0, 310, 40);
        (label.Size, label.Wrap) = (100, false);
        label.ShowName(name);
        Assert.Equal((expected, 100), (label.text, label.Size));
    }
}
