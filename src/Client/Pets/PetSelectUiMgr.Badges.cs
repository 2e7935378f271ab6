using Valley.Foundation;

namespace Valley.Client;

/// <summary>Badges for pets that can be raised, and for new pets and skins that the player hasn't looked at yet.</summary>
public sealed partial class PetSelectUiMgr
{
    private const string LevelBadge = "lv";

    public NewMarks NewPets { get; } = new((Windows.PetSelectUi, "newPet"), () => Settings.newpetID);

    public OwnedMarks NewSkins { get; } = new(pet => (Windows.PetSelectUi, $"newPifu/{pet}"), () => Settings.newpifu);

    private static LocalSettingData Settings => GameDataManager.Inst.LocalSetting.DataObj;

    public bool CanLevelUp(int petid) => Unlock(petid) && LvNext(Info(petid).Lv) is > 0 and var need && Info(petid).lvAt >= need;

    /// <summary>The badge calls only for a level that leaves some gold over; the button takes the last coin, too.</summary>
    public void SetRemind()
    {
        Hub.redPointMgr.SetRedPointNum(
            (Windows.PetSelectUi, LevelBadge), allPet.Keys.Count(pet => CanLevelUp(pet) && LvNextMoney(pet) < Hub.mUserInfo.Gold));
        NewPets.Forget(pet => !Unlock(pet));
        foreach (int pet in Allpet) NewSkins[pet].Forget(skin => !HasSkin(pet, skin));
    }
}
