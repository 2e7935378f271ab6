using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The pet's looks: the chosen one stands on the stage, owned or not.</summary>
public sealed partial class SubWindow_PetDate
{
    [TransformPath("PetDate")] private readonly Node trans_Model = null!;
    [TransformPath("txt_LimitTime")] private readonly Text txt_LimitTime = null!;
    [TransformPath("skinPanel")] private readonly Node skinPanel = null!;
    [TransformPath("skinPanel/wear")] private readonly IButton wear = null!;
    [TransformPath("skinPanel/wear/Text")] private readonly Text txt_Wear = null!;
    [TransformPath("ctrl_Lockimg")] private readonly Node ctrl_Lockimg = null!;
    [TransformPath("ctrl_Lockimg/ctrl_Lock")] private readonly Node ctrl_Lock = null!;

    private HeroStage stage = null!;
    private PetSkinShelf skins = null!;
    private TrialCountdown countdown = null!;
    private WaysToGet ways = null!;

    private void InitSkins()
    {
        stage = new HeroStage(trans_Model);
        skins = new PetSkinShelf(skinPanel, _ => ShowSkin(isNew: true));
        countdown = new TrialCountdown(txt_LimitTime, EndTrial);
        ways = new WaysToGet(ctrl_Lock, window);
        wear.onClick.AddListener(() => skins.Wear(Pet, skins.Chosen));
    }

    private void OpenSkins()
    {
        skins.Fill(Pet);
        ShowSkin(isNew: true);
    }

    private void RefreshSkins()
    {
        skins.Refresh();
        ShowSkin(isNew: false);
    }

    private void CloseSkins()
    {
        skins.ForgetNew();
        countdown.Stop();
        stage.Clear();
    }

    private void EndTrial()
    {
        Pets.RemoveSkin();
        RefreshSkins();
        ShowLevel();
    }

    private void ShowSkin(bool isNew)
    {
        int skin = skins.Chosen;
        bool isOwned = Pets.HasSkin(Pet, skin), isWorn = skins.Worn(Pet) == skin;
        petName.text = AnalysisInTranslate.GetTableInTranslate(PetSelectUiMgr.PetName(skin));
        stage.ShowPet(skin);
        if (isNew) stage.Speak();
        wear.Node.Active = isOwned;
        txt_Wear.text = AnalysisInTranslate.GetTableInTranslate(isWorn ? PetSelectUiConst.inuse_num : PetSelectUiConst.selectskin_num);
        AnalysisInTranslate.SetButtonSprite(wear, isWorn ? ButtonColors.Grey : ButtonColors.Blue);
        ctrl_Lockimg.Active = !isOwned;
        if (!isOwned) ways.Show(Pets.WayGetPet(skin), Pets.TrialCard(skin), PetSelectUiMgr.MRskin(skin) == skin ? StoreMgr.StoreType.Treasure : StoreMgr.StoreType.Skin);
        countdown.Start(isOwned ? Pets.experienceSkil.GetValueOrDefault(skin, Pets.Info(Pet).timeLimit) : 0);
    }
}
