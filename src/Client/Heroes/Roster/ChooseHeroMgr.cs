using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's heroes with all that belongs to them, and the hero who goes into battle.</summary>
public sealed partial class ChooseHeroMgr : LobbyManager
{
    private readonly List<Hero> _heroes = SqliteHelper.DB.GetTableRuntime().ToSearch<Hero>();

    public ChooseHeroMgr()
    {
        showIDList.AddRange(_heroes.Select(hero => hero.Id));
        AddRedEvent();
        Hub.MoneyChanged.AddListener(MoneyChanged);
    }

    /// <summary>The hero whom the player takes into battle.</summary>
    public int m_HeroID { get; private set; }

    /// <summary>By hero; also those whose trial is over.</summary>
    public Dictionary<int, HeroClientInfo> m_HeroInfoDic { get; } = [];

    public List<int> m_PublicTowerSkinList { get; } = [];

    public List<int> m_PublicPhizList { get; } = [];

    public List<int> m_PublicVoiceList { get; } = [];

    /// <summary>The last second of each hero skin on trial, on the server's clock.</summary>
    public Dictionary<int, int> m_TimeLimitItem { get; } = [];

    public override void ResetData()
    {
        m_HeroInfoDic.Clear();
        m_PublicTowerSkinList.Clear();
        m_PublicPhizList.Clear();
        m_PublicVoiceList.Clear();
        m_TimeLimitItem.Clear();
    }

    /// <summary>Everything is told anew, also after a lost link.</summary>
    public override void Enter(s2c_connector_main_enter entry)
    {
        ResetData();
        roleInfo role = entry.Role;
        m_HeroID = role.HeroId;
        foreach (roleInfo.Types.heroInfo hero in role.Heros) SetHeroInfo(hero);
        m_PublicTowerSkinList.AddRange(role.PublicTowerSkins);
        m_PublicPhizList.AddRange(role.PublicFaces);
        m_PublicVoiceList.AddRange(role.PublicVoices);
        foreach (roleInfo.Types.ItimeLimitItem trial in role.TimeLimitItem.Where(trial => trial.T == HeroSkin)) m_TimeLimitItem[trial.Id] = trial.Time;
        CountMarks();
    }

    private void SetHeroInfo(roleInfo.Types.heroInfo hero) => m_HeroInfoDic[hero.HeroId] = new HeroClientInfo(hero);
}

public sealed partial class UserNetData
{
    public ChooseHeroMgr ChooseHeroData => Get<ChooseHeroMgr>();
}
