/*
 * Shows the level-up popup once for each skin of a hero and expects a different picture every
 * time.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class HeroPopupTests() : LobbyWindowTest("Window/1410")
{
    private const int Hero = 1001;

    [Fact]
    public void Who_has_risen_looks_as_he_is_dressed()
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        WidgetWindow popup = Widget(WidgetEnum.HeroLevelUp);
        List<Sprite?> pictures = [];
        foreach (int look in heroes.GetTotalHeroSkinIDList(Hero))
        {
            // The skin is set before Show, since the picture is read straight after it without a
            // frame in between.
            heroes.GetHeroInfoByID(Hero).curSkinID = look;
            popup.Show((int[])[Hero, 4]);
            pictures.Add(popup.Transform.Need<Image>("img_Bg/img_Hero").Sprite);
        }
        Assert.DoesNotContain(null, pictures);
        Assert.Distinct(pictures);
    }
}
