using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's pets with their levels and skins, and the one that follows his hero into battle.</summary>
public sealed partial class PetSelectUiMgr : LobbyManager
{
    public const int NoPet = -1;

    public PetSelectUiMgr()
    {
        Hub.redPointMgr.RegisterRedPoint((Windows.PetSelectUi, LevelBadge));
        Hub.MoneyChanged.AddListener(SetRemind);
    }

    /// <summary>The player takes another pet with him, or there are others.</summary>
    public LobbySignal PetsChanged { get; } = new();

    /// <summary>A pet wears another skin, or there are others.</summary>
    public LobbySignal SkinsChanged { get; } = new();

    /// <summary>The pet that goes into battle.</summary>
    public int m_PetID { get; private set; }

    public int CarriedSkin => WornSkin(m_PetID);

    /// <summary>By pet; also those whose trial is over.</summary>
    public Dictionary<int, PetDate> allPet { get; } = [];

    /// <summary>The end of each trial skin, on the server's clock.</summary>
    public Dictionary<int, int> experienceSkil { get; } = [];

    /// <summary>Every pet there is; the player's own come first.</summary>
    public List<int> Allpet { get; private set; } = [.. SqliteHelper.DB.GetTable<Pet>().Select(pet => pet.Id)];

    /// <summary>The pet that its page shows.</summary>
    public int showPetId { get; set; }

    /// <summary>The window was left from a pet's page: whoever finds his way back to it is on that page again.</summary>
    public bool comesBack { get; set; }

    /// <summary>The pet on which the list opens.</summary>
    public int id { get; private set; } = NoPet;

    private static int Now => Hub.mUserInfo.GetStampServerTime();

    public override void ResetData()
    {
        allPet.Clear();
        experienceSkil.Clear();
    }

    /// <summary>A pet that the player doesn't own has the record of a new one.</summary>
    public PetDate Info(int petid) => allPet.GetValueOrDefault(petid) ?? new PetDate(petid);

    public bool Unlock(int petid) => allPet.TryGetValue(petid, out PetDate? pet) && (pet.timeLimit == 0 || Now < pet.timeLimit);

    public int UnlockCount() => allPet.Keys.Count(Unlock);

    public bool HasSkin(int petid, int skin) => Unlock(petid) && Info(petid).skinList.Contains(skin)
        && (!experienceSkil.TryGetValue(skin, out int end) || Now < end);

    /// <summary>With the end of its trial a pet or its skin is gone. A hero still has that second.</summary>
    public static int LastSecond(int trialEnd) => trialEnd - 1;

    /// <summary>After the trial of what it wore a pet has its own skin again.</summary>
    public int WornSkin(int petid)
    {
        int skin = Info(petid).SelectSkin;
        return HasSkin(petid, skin) ? skin : MRskin(skin);
    }

    /// <summary>All skins of a pet: the player's own in the order in which he got them, then those that are lent, then the others.</summary>
    public List<int> SortSkins(int petid)
    {
        List<int> all = GetHeroInfoDic(petid);
        return [.. Info(petid).skinList.Where(skin => HasSkin(petid, skin)).Intersect(all).OrderBy(experienceSkil.ContainsKey).Union(all)];
    }

    /// <param name="skin">The list opens on the pet to which it belongs; -1 for where something is to be done.</param>
    public void OpenPet(int skin)
    {
        comesBack = false;
        id = skin == NoPet ? NoPet : Getid(skin);
        UIManager.Inst.ShowWindow(Windows.PetSelectUi);
        id = NoPet;
    }

    /// <summary>Skins whose trial has ended go.</summary>
    public void RemoveSkin()
    {
        foreach (int skin in experienceSkil.Keys.Where(skin => experienceSkil[skin] <= Now).ToArray())
        {
            experienceSkil.Remove(skin);
            Info(Getid(skin)).skinList.Remove(skin);
        }
        SortShowIdList();
        SetRemind();
    }

    /// <summary>Everything is told anew, also after a lost link.</summary>
    public override void Enter(s2c_connector_main_enter entry)
    {
        ResetData();
        roleInfo role = entry.Role;
        m_PetID = role.PetId;
        foreach (roleInfo.Types.petInfo pet in role.Pets) allPet[pet.PetId] = new PetDate(pet);
        foreach (roleInfo.Types.ItimeLimitItem trial in role.TimeLimitItem.Where(trial => trial.T == PetSkin)) experienceSkil[trial.Id] = trial.Time;
        RemoveSkin();
    }

    private void SortShowIdList() => Allpet = [.. Allpet.OrderByDescending(Unlock).ThenBy(pet => pet)];
}

public sealed partial class UserNetData
{
    public PetSelectUiMgr petDateMgr => Get<PetSelectUiMgr>();
}
