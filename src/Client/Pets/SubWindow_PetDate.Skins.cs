using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pet's looks: the chosen one stands on the stage, owned or not.</summary>
public sealed partial class SubWindow_PetDate
{
    /// <summary>An animal is longer than it is wide: from ahead one would see little of it.</summary>
    private static readonly Vector3 _halfTurned = new(0, 153, 0);

    /// <summary>Below the skins, or in the place of the buttons that only an owned pet has.</summary>
    private const float LockBelowSkins = 0, LockAtFoot = -248;

    /// <summary>A pet that one doesn't have shows no level: its looks and the way to it take that room. Three looks are as wide as the page.</summary>
    private const float SkinScale = 1.14f, ScaleOfTwoAlone = 1.5f, ShelfBelowTitle = -46, ShelfAlone = -84, LockHeight = 84, LockHeightAlone = 104;

    [TransformPath("PetDate")] private readonly Node _model = null!;
    [TransformPath("txt_LimitTime")] private readonly Text _limitTimeText = null!;
    [TransformPath("skinPanel")] private readonly Node _skinPanel = null!;
    [TransformPath("skinPanel/enhancesv_PetSkin")] private readonly Node _shelf = null!;
    [TransformPath("skinPanel/wear")] private readonly IButton _wear = null!;
    [TransformPath("ctrl_Lockimg")] private readonly Node _lockedMark = null!;
    [TransformPath("ctrl_Lockimg/ctrl_Lock")] private readonly Node _lock = null!;

    private HeroStage _stage = null!;
    private PetSkinShelf _skins = null!;
    private TrialCountdown _countdown = null!;
    private WaysToGet _ways = null!;

    private void InitSkins()
    {
        _stage = new HeroStage(_model);
        _skins = new PetSkinShelf(_skinPanel, _ => ShowSkin(isNew: true));
        _countdown = new TrialCountdown(_limitTimeText, EndTrial);
        _ways = new WaysToGet(_lock, window);
        _wear.onClick.AddListener(() => _skins.Wear(Pet, _skins.Chosen));
    }

    private void OpenSkins()
    {
        _skins.Fill(Pet);
        ShowSkin(isNew: true);
    }

    private void RefreshSkins()
    {
        _skins.Refresh();
        ShowSkin(isNew: false);
    }

    private void CloseSkins()
    {
        _skins.ForgetNew();
        _countdown.Stop();
        _stage.Clear();
    }

    private void EndTrial()
    {
        Pets.RemoveSkin();
        RefreshSkins();
        ShowLevel();
    }

    private void ShowSkin(bool isNew)
    {
        int skin = _skins.Chosen;
        bool isOwned = Pets.HasSkin(Pet, skin);
        _petName.text = AnalysisInTranslate.GetTableInTranslate(PetSelectUiMgr.PetName(skin));
        if (PetSelectUiMgr.ModelOf(skin) is { } model) _stage.Show(model with { rotation = _halfTurned }, () => PetSelectUiMgr.MusicIDPetList(skin));
        if (isNew) _stage.Speak();
        // What it wears has a tick.
        _wear.Node.Active = isOwned && _skins.Worn(Pet) != skin;
        _lockedMark.Active = !isOwned;
        bool isPetOwned = Pets.Unlock(Pet);
        _shelf.LocalScale = new Vector3(isPetOwned || Pets.SortSkins(Pet).Count > 2 ? SkinScale : ScaleOfTwoAlone);
        _shelf.Rect!.AnchoredPosition = new Vector2(0, isPetOwned ? ShelfBelowTitle : ShelfAlone);
        _lockedMark.Rect!.AnchoredPosition = _lockedMark.Rect.AnchoredPosition with { Y = isPetOwned ? LockBelowSkins : LockAtFoot };
        _lockedMark.Rect.SetSize(Axis.Vertical, isPetOwned ? LockHeight : LockHeightAlone);
        Wanted wanted = PetSelectUiMgr.MRskin(skin) == skin ? new(ItemType.Pet, ItemOwner.Pet, Pet) : new(ItemType.Skin, ItemOwner.Pet, skin);
        if (!isOwned) _ways.Show(Pets.WayGetPet(skin), Pets.TrialCard(skin), wanted);
        _countdown.Start(isOwned ? PetSelectUiMgr.LastSecond(Pets.experienceSkil.GetValueOrDefault(skin, Pets.Info(Pet).timeLimit)) : 0);
    }
}
