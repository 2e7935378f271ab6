/*
 * Checks which interface sounds the game starts, by reading the clip paths that AudioMgr has
 * gathered in m_AudioDic. One test lets the played server grant a purchase and a skin, the other
 * presses a switch and also sets it by code.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class InterfaceSoundTests : LobbyTest
{
    private const int GoldCard = 2015;

    public InterfaceSoundTests() => OpenArt();

    [Fact]
    public void What_the_server_grants_and_refuses_is_heard()
    {
        Hub.StoreMgrData.ReqBuyCommonGood(GoldCard);
        Assert.Equal(["bought"], Heard());
        Hub.ChooseHeroData.ReqEquipHeroSkin(1001, 101);
        Assert.Equal(["bought", "worn"], Heard());
    }

    [Fact]
    public void A_switch_sounds_only_for_who_presses_it()
    {
        Toggle toggle = new Node("switch").Add<Toggle>();
        toggle.OnPointerClick(new PointerEvent());
        // Setting IsOn by code leaves no key behind, so "on" comes from the click alone. After the
        // silent reset to true, the second click adds "off".
        toggle.IsOn = false;
        Assert.Equal(["on"], Heard());
        toggle.IsOn = true;
        toggle.OnPointerClick(new PointerEvent());
        Assert.Equal(["off", "on"], Heard());
    }

    /// <summary>
    /// The prefix is 20 characters long, so path[20..] leaves the bare clip name. Sorting makes the
    /// result independent of the dictionary's order.
    /// </summary>
    private static IEnumerable<string> Heard() =>
        AudioMgr.Inst.m_AudioDic.Keys.Where(path => path.StartsWith("AudioClip/interface/", StringComparison.Ordinal)).Select(path => path[20..]).Order();
}
