using Valley.Foundation;

namespace Valley.Client;

/// <summary>Badges for pets that can be raised, and for new pets and skins that the player hasn't looked at yet.</summary>
public sealed partial class PetSelectUiMgr
{
    private const string LevelBadge = "lv", PetBadge = "newPet", SkinBadge = "newPifu";

    private static LocalSetting Settings => GameDataManager.Inst.LocalSetting;

    private static List<int> NewPets => Settings.DataObj.newpetID;

    private static Dictionary<string, List<int>> NewSkins => Settings.DataObj.newpifu;

    public static bool IsNew(int petid) => NewPets.Contains(petid);

    public static IReadOnlyList<int> NewSkinsOf(int petid) => NewSkins.GetValueOrDefault(petid.ToString()) ?? [];

    /// <summary>The player has looked at a pet, or at some of its skins.</summary>
    public void MarkSeen(int petid, IReadOnlyCollection<int> skins)
    {
        NewPets.Remove(petid);
        NewSkins.GetValueOrDefault(petid.ToString())?.RemoveAll(skins.Contains);
        SetRemind();
    }

    public bool CanLevelUp(int petid) => allPet.TryGetValue(petid, out PetDate? pet) && LvNext(pet.Lv) is > 0 and var need && pet.lvAt >= need;

    /// <summary>Marks may be older than this login: what the player no longer has is not new to him.</summary>
    public void SetRemind()
    {
        NewPets.RemoveAll(pet => !Unlock(pet));
        foreach ((string pet, List<int> skins) in NewSkins.ToArray())
        {
            skins.RemoveAll(skin => !HasSkin(int.Parse(pet), skin));
            if (skins.Count == 0) NewSkins.Remove(pet);
        }
        Settings.Save();
        SetBadge(LevelBadge, allPet.Keys.Count(pet => CanLevelUp(pet) && LvNextMoney(pet) < Hub.mUserInfo.Gold));
        SetBadge(PetBadge, NewPets.Count);
        SetBadge(SkinBadge, NewSkins.Values.Sum(skins => skins.Count));
    }

    private static void SetBadge(string leaf, int count) => Hub.redPointMgr.SetRedPointNum(Windows.PetSelectUi, leaf, count);

    private static void MarkNewSkin(int petid, int skin)
    {
        if (!NewSkins.TryGetValue(petid.ToString(), out List<int>? skins)) NewSkins[petid.ToString()] = skins = [];
        if (!skins.Contains(skin)) skins.Add(skin);
    }
}
