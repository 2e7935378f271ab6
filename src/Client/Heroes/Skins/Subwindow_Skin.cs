/*
 * Lets the player browse two shelves, hero skins and tower skins, of which one is active. Picks on
 * a shelf and the switch button go through Choose, which records shelf and look, raises the shelf
 * and puts the look on the stage. The select button sends a wish to wear; the page changes when
 * the manager's signals call Refresh.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The looks of a hero and of his tower: the chosen one stands on the stage, owned or not.</summary>
public sealed class Subwindow_Skin(Node transform, Window_ChooseHero window) : HeroPage(transform, window)
{
    private const int InUse = 90500108, Use = 90500121;

    [TransformPath("btn_Select")] private readonly IButton _selectButton = null!;
    [TransformPath("btn_Select/Text")] private readonly Text _selectText = null!;
    [TransformPath("btn_Switch")] private readonly IButton _switchButton = null!;
    [TransformPath("ctrl_Skin/ctrl_HeroSkin")] private readonly Node _heroSkin = null!;
    [TransformPath("ctrl_Skin/ctrl_TowerSkin")] private readonly Node _towerSkin = null!;

    private SkinShelf _heroSkins = null!, _towerSkins = null!, _active = null!;
    /// <summary>
    /// The look on the stage. It is compared together with _active, since a hero skin and a tower
    /// skin may share a number, as 101 does in the sample player.
    /// </summary>
    private int _shown;

    public override void Init()
    {
        base.Init();
        _active = _heroSkins = new HeroSkinShelf(_heroSkin, Choose);
        _towerSkins = new TowerSkinShelf(_towerSkin, Choose);
        _switchButton.onClick.AddListener(() => Choose(_active == _heroSkins ? _towerSkins : _heroSkins));
        _selectButton.onClick.AddListener(() => _active.Wear(Hero, _active.Chosen));
        Follow(m_HeroMgr.SkinGained, Refresh);
        Follow(m_HeroMgr.TowerSkinGained, Refresh);
        Follow(m_HeroMgr.SkinChosen, Refresh);
        Follow(m_HeroMgr.TowerSkinChosen, Refresh);
        Follow(m_HeroMgr.SkinTrialChanged, Refresh);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _heroSkins.Fill(Hero);
        _towerSkins.Fill(Hero);
        // Matches no look, so Choose gets past its guard even if the page reopens on the look it
        // last showed.
        _shown = 0;
        Choose(_heroSkins);
    }

    public override void Close()
    {
        // Before UpdateRed, so that the window counts without the marks just seen.
        _heroSkins.ForgetNew();
        _towerSkins.ForgetNew();
        Window.UpdateRed();
        base.Close();
    }

    private void Choose(SkinShelf shelf)
    {
        // An empty shelf can't become active, and a repeated report of the same look doesn't make
        // the hero speak again.
        if (shelf.Chosen == -1 || (shelf == _active && shelf.Chosen == _shown)) return;
        (_active, _shown) = (shelf, shelf.Chosen);
        _heroSkins.Raise(_active == _heroSkins);
        _towerSkins.Raise(_active == _towerSkins);
        ShowChosen();
        Window.Speak();
    }

    private void Refresh()
    {
        _heroSkins.Refresh();
        _towerSkins.Refresh();
        ShowChosen();
        Window.UpdateRed();
    }

    private void ShowChosen()
    {
        if (_active == _heroSkins) Window.ShowHeroSkin(_shown);
        else Window.ShowTowerSkin(_shown);
        // A look that isn't owned can be viewed, but offers no button to wear it.
        _selectButton.Node.Active = _active.IsOwned(Hero, _shown);
        bool isWorn = _active.Worn(Hero) == _shown;
        _selectText.text = AnalysisInTranslate.GetTableInTranslate(isWorn ? InUse : Use);
        AnalysisInTranslate.SetButtonSprite(_selectButton, isWorn ? ButtonColors.Grey : ButtonColors.Yellow);
    }
}
