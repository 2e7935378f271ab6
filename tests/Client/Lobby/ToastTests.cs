using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class ToastTests() : LobbyWindowTest("Window/500")
{
    /// <summary>How much of a band its two ends take, in which nothing can be read on a bright ground.</summary>
    private const float Ends = 400;

    private const int LineTooSlow = 2527, Copied = 90110214;

    [Theory]
    [InlineData(LineTooSlow)]
    [InlineData(Copied)]
    public void No_message_reaches_into_the_fading_ends_of_its_band(int message)
    {
        Languages.Use(ELanguage.English);
        Popups.Toast(message);
        Rect band = Widget(WidgetEnum.Tips).Transform.Children[0].Rect!;
        Assert.True(band.Width - band.Need<Text>("NotDone/txt_Text").PreferredWidth >= Ends);
    }
}
