/*
 * Shows the pets as a paged list and, in the same window, the page of a single pet; one hides
 * while the other is open. The manager behind Pets holds what both share: the pets, the news
 * marks, the pet shown and whether its page comes back. Open fills the list, scrolls to the most
 * fitting pet and reopens the page if it was open when the window closed. Changes to pets or skins
 * fill the list again through LoadPetDateShow.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All pets of the game. A tap opens the page of one.</summary>
[UI(Windows.PetSelectUi, "Windows/Pet/Window_PetSelectUi")]
public sealed class Window_PetSelectUi(string path) : LobbyWindow(path)
{
    private const string Cell = "Windows/Pet/Item_TempIco01";

    private static readonly Color _locked = new(0.9f, 0.9f, 0.95f), _trial = Color.FromRgb(0xFFE08A), _good = Color.FromRgb(0x7FEA9B);

    [TransformPath("PetList")] private readonly Node _petList = null!;
    [TransformPath("PetList/Back")] private readonly IButton _backButton = null!;
    [TransformPath("PetList/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("PetList/PetConut_tex")] private readonly Text _petCountText = null!;
    [TransformPath("Sub_SkillAndSkin")] private readonly Node _petPage = null!;

    private SubWindow_PetDate _page = null!;

    private static PetSelectUiMgr Pets => Hub.petDateMgr;

    public override void Init()
    {
        base.Init();
        _page = new SubWindow_PetDate(_petPage, this);
        _page.Init();
        // The page starts closed, as LoadPetDateShow shows the list only while IsClose is true.
        _page.Close();
        _backButton.onClick.AddListener(BackTrack);
        Follow(Pets.PetsChanged, LoadPetDateShow);
        Follow(Pets.SkinsChanged, LoadPetDateShow);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        LoadPetDateShow();
        _pageList.MoveToItemByIndex(FirstShown());
        if (Pets.comesBack) ShowPage(Pets.showPetId);
    }

    public override void Close()
    {
        // Must be read before the page is closed below, or the next Open would never bring it
        // back.
        Pets.comesBack = !_page.IsClose;
        if (Pets.comesBack) _page.Close();
        base.Close();
    }

    /// <summary>Also when a pet's page has closed.</summary>
    public void LoadPetDateShow()
    {
        _petList.Active = _page.IsClose;
        _petCountText.text = $"{AnalysisInTranslate.GetTableInTranslate(PetSelectUiConst.PetConut_num)}  <color=#ffd74a>{Pets.UnlockCount()}/{Pets.Allpet.Count}</color>";
        // Hands over the count and the cell; ShowPet then fills a cell from its index in Allpet.
        _pageList.Data(Pets.Allpet.Count, Cell, ShowPet);
    }

    /// <summary>The pet that was asked for, else a new one, else one that can be raised.</summary>
    private static int FirstShown()
    {
        List<int> pets = Pets.Allpet;
        // Each search gives -1 when it finds nothing. With asked at -1 and fresh at 4 the list
        // moves to 4; if the last search fails as well, Max turns -1 into the first pet.
        int asked = pets.IndexOf(Pets.id), fresh = pets.FindIndex(Pets.NewPets.Has);
        return Math.Max(0, asked >= 0 ? asked : fresh >= 0 ? fresh : pets.FindIndex(Pets.CanLevelUp));
    }

    private void ShowPet(int index, Node cell)
    {
        // Sets the parts for both outcomes, on and off, so nothing remains from a pet the cell
        // showed before.
        int pet = Pets.Allpet[index];
        PetDate info = Pets.Info(pet);
        int skin = Pets.WornSkin(pet);
        bool isUnlock = Pets.Unlock(pet);
        Image portrait = cell.Need<Image>("img_PetIco");
        (portrait.Sprite, portrait.Color) = (BResources.Load<Sprite>(PetSelectUiMgr.CardOf(skin)), isUnlock ? Color.White : _locked);
        cell.Need<Text>("txt_Name").text = AnalysisInTranslate.GetTableInTranslate(PetSelectUiMgr.PetName(skin));
        VqTools.ShowChild(cell.Need("img_campIco"), PetSelectUiMgr.Camp(pet));
        cell.Need("lock").Active = !isUnlock;
        // The way to get a pet is looked up by its skin, not by the pet's own id.
        if (!isUnlock) cell.Need<Text>("lock/text").text = WaysToGet.FirstOf(Pets.WayGetPet(skin));
        bool isCarried = isUnlock && pet == Pets.m_PetID;
        cell.Need("carried").Active = isCarried;
        Text state = cell.Need<Text>("txt_State");
        (state.text, state.Color) = isCarried || !isUnlock ? ("", Color.White) : StateOf(info);
        Slider fragments = cell.Need<Slider>("debris_Slider");
        fragments.Node.Active = isUnlock;
        new FragmentBar(fragments).Show(info.Lv, info.lvAt, PetSelectUiMgr.LvNext(info.Lv));
        NewMark.Show(cell, Pets.NewPets.Has(pet));
        int newSkins = Pets.NewSkins[pet].Count;
        cell.Need("redPifu").Active = newSkins > 0;
        cell.Need<Text>("redPifu/red_txt").text = newSkins.ToString();
        // Replaces the listener instead of adding one, so a cell filled again opens only its
        // present pet.
        cell.Need<IButton>().onClick.SetListener(() => ShowPage(pet));
    }

    private static (string Text, Color Color) StateOf(PetDate pet)
    {
        // A trial comes first: its remaining time hides the hint that the pet can be raised.
        if (pet.timeLimit > 0) return (TrialTime.Left(PetSelectUiMgr.LastSecond(pet.timeLimit)), _trial);
        return Pets.CanLevelUp(pet.id) ? (AnalysisInTranslate.GetTableInTranslate(ChooseHeroConst.CanLevelUp), _good) : ("", Color.White);
    }

    private void ShowPage(int pet)
    {
        Pets.NewPets.MarkSeen(pet);
        // Set before the page opens, since Open gets null and so carries no pet. This window's
        // Open reads the same field when the page comes back.
        Pets.showPetId = pet;
        _page.Open(null);
        _petList.Active = false;
    }
}
