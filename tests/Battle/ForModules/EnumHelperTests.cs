/*
 * Checks that EnumHelper lists the tags of an enum's members, leaving out those without one such
 * as Plain, and returns the same cached instance when asked again.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class EnumHelperTests
{
    private enum Step
    {
        Plain,
        [EnumTag("second")] Second,
        [EnumTag("third")] Third = -1,
    }

    [Fact]
    public void TagsComeInTheOrderOfDeclarationAndAreReadOnce()
    {
        Assert.Equal(["second", "third"], EnumHelper.GetEnumTag(typeof(Step)));
        Assert.Same(EnumHelper.GetEnumTag(typeof(Step)), EnumHelper.GetEnumTag(typeof(Step)));
        Assert.Equal(["遮罩强制引导"], EnumHelper.GetEnumTag(typeof(NewPlayerGuideType)));
        Assert.Empty(EnumHelper.GetEnumTag(typeof(ECamp)));
    }
}
