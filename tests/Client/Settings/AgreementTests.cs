/*
 * Checks that ways to the support appear only when an environment variable names a page for it.
 * The variable is set before the agreements and the login window are shown, and both are then
 * searched for their link or button.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class AgreementTests() : LobbyWindowTest("Window/600")
{
    private const string Page = "VALLEY_CONTACT";
    private const int Contact = 90300116;

    public override void Dispose()
    {
        // The variable belongs to the whole process, and null removes it, so later tests do not
        // find a page left over.
        Environment.SetEnvironmentVariable(Page, null);
        base.Dispose();
    }

    /// <summary>Without a page the settings have no button that leads there.</summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData("https://example.org", true)]
    public void Nobody_is_sent_to_a_support_that_he_cannot_reach(string? page, bool isThere)
    {
        Environment.SetEnvironmentVariable(Page, page);
        string button = AnalysisInTranslate.GetTableInTranslate(Contact);
        foreach (Action show in (Action[])[Agreements.ShowTerms, Agreements.ShowPrivacy])
        {
            show();
            Assert.Equal(isThere, Widget(WidgetEnum.UserAgreement).Transform.GetAll<Text>().Exists(line => line.text.Contains(button)));
        }
        UIManager.Inst.ShowWindow(Windows.OtherLogin);
        Node login = UIManager.Inst.GetWindow(Windows.OtherLogin)!.Transform;
        // The button for a forgotten password lies in this part of the window. ActiveInTree also
        // asks its parents, so the part must be opened first.
        Press(login, "subwindow_channel/ctrl_Hor/btn_loginAccount");
        Assert.Equal(isThere, login.Need("subwindow_login/btn_forget").ActiveInTree);
    }
}
