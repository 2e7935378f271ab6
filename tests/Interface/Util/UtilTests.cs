/*
 * Checks the helpers for assertions, callbacks and XML attributes, which log an error and go on
 * where others would throw. Each test calls a helper with bad input and compares the result and
 * the logged text. The alias Check is needed because the helper class is called Assert like that
 * of Xunit.
 */
using System.Xml;
using Valley.Interface.Util;
using Valley.Tests.Engine;
using Check = Valley.Interface.Util.Assert;

namespace Valley.Tests.Interface;

public sealed class UtilTests : EngineTest
{
    [Fact]
    public void A_failed_assertion_tells_what_is_wrong_and_who_asked()
    {
        // Both bounds belong to the range: 4 passes and 5 does not.
        Xunit.Assert.True(Check.AssertInRange(4, 1, 4));
        Xunit.Assert.False(Check.AssertInRange(5, 1, 4));
        string[] errors = TakeErrors();
        Xunit.Assert.Equal("[  Error] Assert: 5@[1, 4]", errors[0]);
        Xunit.Assert.StartsWith($"[  Error] Assert: {nameof(A_failed_assertion_tells_what_is_wrong_and_who_asked)}", errors[1]);
        Xunit.Assert.EndsWith("=====================Stack trace finished====================", errors[1]);
    }

    [Fact]
    public void A_callback_that_fails_does_not_stop_its_caller()
    {
        // The message holds braces, so it must reach the log as it is and not be taken for a
        // format string.
        new Action<string>(text => throw new InvalidOperationException(text)).InvokeSafely("{0} is no placeholder");
        Xunit.Assert.Contains("{0} is no placeholder", TakeErrors()[0]);
    }

    [Fact]
    public void Numbers_that_are_none_are_left_out_and_told()
    {
        XmlDocument document = new();
        document.LoadXml("<a><b list='1, 2,x,4' empty=''><n>3</n><n>-3</n></b></a>");
        XmlNode item = document.SelectSingleNode("a/b")!;
        Xunit.Assert.Equal([1, 2, 4], XmlX.GetIntArrayAttr(item, "list", []));
        Xunit.Assert.Equal("[  Error] Assert: Not an int: #document/a/b.list = x", TakeErrors()[0]);
        // The function returns the reason for refusing a value, or null to accept it. With
        // continueOnError the -3 is left out and the 3 kept.
        Xunit.Assert.Equal([3], XmlX.GetIntArrayInnerValue(item, "n", value => value < 0 ? "too small" : null, [], continueOnError: true));
        Xunit.Assert.Equal(["[  Error] XmlX: too small: #document/a/b/n.InnerText = -3"], TakeErrors());
        // An attribute that is there but empty counts like a missing one and gives the default.
        Xunit.Assert.Equal("none", XmlX.GetStrAttr(item, "empty", "none"));
    }
}
