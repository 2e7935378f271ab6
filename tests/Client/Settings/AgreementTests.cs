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
        Environment.SetEnvironmentVariable(Page, null);
        base.Dispose();
    }

    /// <summary>Without a page the settings don't show it.</summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData("https://example.org", true)]
    public void Privacy_speaks_of_the_button_only_where_there_is_one(string? page, bool speaks)
    {
        Environment.SetEnvironmentVariable(Page, page);
        Agreements.ShowPrivacy();
        string button = AnalysisInTranslate.GetTableInTranslate(Contact);
        Assert.Equal(speaks, Widget(WidgetEnum.UserAgreement).Transform.GetAll<Text>().Exists(line => line.text.Contains(button)));
    }
}
