using Valley.Engine;

namespace Valley.Client;

/// <summary>A hero's level, and how far the fragments for the next one have come.</summary>
public sealed class FragmentBar(Slider bar)
{
    private static readonly Color full = Color.FromRgb(0x5CCB5F), filling = Color.FromRgb(0xF2B84B);

    public void Show(HeroClientInfo hero)
    {
        ChooseHeroMgr heroes = GameDataManager.Inst.UserData!.ChooseHeroData;
        heroes.CanUpgradeHero(hero.id, out bool frgEnough, out _, out _, out bool lvEnough);
        int needed = heroes.GetMaxFragment(hero.id);
        bar.Value = lvEnough ? Math.Min(1, (float)hero.frg / needed) : 1;
        bar.Node.Find<Image>("Fill Area/Fill")!.Color = frgEnough || !lvEnough ? full : filling;
        bar.Node.Find<Text>("txt_value")!.text = lvEnough ? $"{hero.frg}/{needed}" : hero.frg.ToString();
        bar.Node.Find<Text>("txt_level")!.text = hero.level.ToString();
    }
}
