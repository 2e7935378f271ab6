using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The looks of a hero and of his tower: the chosen one stands on the stage, owned or not.</summary>
public sealed class Subwindow_Skin(Node transform, Window_ChooseHero window) : HeroPage(transform, window)
{
    private const int InUse = 90500108, Use = 90500121;

    [TransformPath("btn_Select")] private readonly IButton btn_Select = null!;
    [TransformPath("btn_Select/Text")] private readonly Text txt_Select = null!;
    [TransformPath("btn_Switch")] private readonly IButton btn_Switch = null!;
    [TransformPath("ctrl_Skin/ctrl_HeroSkin")] private readonly Node ctrl_HeroSkin = null!;
    [TransformPath("ctrl_Skin/ctrl_TowerSkin")] private readonly Node ctrl_TowerSkin = null!;

    private SkinShelf heroSkins = null!, towerSkins = null!, active = null!;
    private int shown;

    public override void Init()
    {
        base.Init();
        active = heroSkins = new HeroSkinShelf(ctrl_HeroSkin, Choose);
        towerSkins = new TowerSkinShelf(ctrl_TowerSkin, Choose);
        btn_Switch.onClick.AddListener(() => Choose(active == heroSkins ? towerSkins : heroSkins));
        btn_Select.onClick.AddListener(() => active.Wear(Hero, active.Chosen));
        foreach (string key in (string[])["OnGetHeroSkin", "OnGetTowerSkin", "OnChangeHeroSkin", "OnChangeTowerSkin", "OnSkinTimeLimitUpdate"])
            Follow(key, _ => Refresh());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        heroSkins.Fill(Hero);
        towerSkins.Fill(Hero);
        shown = 0;
        Choose(heroSkins);
    }

    public override void Close()
    {
        heroSkins.ForgetNew();
        towerSkins.ForgetNew();
        Window.UpdateRed();
        base.Close();
    }

    private void Choose(SkinShelf shelf)
    {
        if (shelf.Chosen == -1 || (shelf == active && shelf.Chosen == shown)) return;
        (active, shown) = (shelf, shelf.Chosen);
        heroSkins.Raise(active == heroSkins);
        towerSkins.Raise(active == towerSkins);
        ShowChosen();
        Window.Speak();
    }

    private void Refresh()
    {
        heroSkins.Refresh();
        towerSkins.Refresh();
        ShowChosen();
        Window.UpdateRed();
    }

    private void ShowChosen()
    {
        if (active == heroSkins) Window.ShowHeroSkin(shown);
        else Window.ShowTowerSkin(shown);
        btn_Select.Node.Active = active.IsOwned(Hero, shown);
        bool isWorn = active.Worn(Hero) == shown;
        txt_Select.text = AnalysisInTranslate.GetTableInTranslate(isWorn ? InUse : Use);
        AnalysisInTranslate.SetButtonSprite(btn_Select, isWorn ? ButtonColors.Grey : ButtonColors.Yellow);
    }
}
