using Valley.Engine;

namespace Valley.Client;

/// <summary>The level of a hero or pet, and how far the fragments for the next one have come.</summary>
public sealed class FragmentBar(Slider bar)
{
    private static readonly Color _full = Color.FromRgb(0x5CCB5F), _filling = Color.FromRgb(0xF2B84B);

    public void Show(HeroClientInfo hero)
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        heroes.CanUpgradeHero(hero.id, out _, out _, out _, out bool lvEnough);
        Show(hero.level, hero.frg, lvEnough ? heroes.GetMaxFragment(hero.id) : 0);
    }

    /// <param name="needed">0 at the top level.</param>
    public void Show(int level, int fragments, int needed)
    {
        bool isFull = fragments >= needed;
        bar.Value = isFull ? 1 : (float)fragments / needed;
        bar.Need<Image>("Fill Area/Fill").Color = isFull ? _full : _filling;
        bar.Need<Text>("txt_value").text = needed > 0 ? $"{fragments}/{needed}" : fragments.ToString();
        bar.Need<Text>("txt_level").text = level.ToString();
    }
}
