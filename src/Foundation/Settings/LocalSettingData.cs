namespace Valley.Foundation;

/// <summary>What is remembered of one account. Fields are published to listeners, properties are not.</summary>
public sealed class LocalSettingData
{
    public string? LastAddr { get; set; }
    public int LastPort { get; set; }
    public List<GuideStateData>? NewPlayerGuideComplete { get; set; }

    public int GoIntoGameRegionID;
    public string LastAccount = "";

    /// <summary>Always empty. Old files may hold one; it is not used.</summary>
    public string LastPassword = "";

    public bool MusicIson = true;
    public double BackGroundMusicVolume = 0.2;
    public bool MusicEffectIson = true;
    public double SoundEffectValueVolume = 0.7;
    public bool IsRead;

    /// <summary>Activity pictures that the player does not want to see again before the next midnight.</summary>
    public List<int> reminds = [];

    public int NextZeroTime;
    public int contentType;

    // What the player has not looked at yet, by id; the maps are by hero and by pet.
    public List<int> BagNewList = [];
    public List<int> HeroNewList = [];
    public Dictionary<string, List<int>> HeroSkinNewDic = [];
    public Dictionary<string, List<int>> HeroTowerNewDic = [];
    public Dictionary<string, List<int>> HeroVoiceNewDic = [];
    public Dictionary<string, List<int>> HeroPhizNewDic = [];
    public List<int> newhead = [];
    public List<int> newframe = [];
    public List<int> newbroadcast = [];
    public List<int> newpetID = [];
    public Dictionary<string, List<int>> newpifu = [];
    public List<int> newSkill = [];

    /// <summary>Lucky wheels whose turning the player skips until the next midnight.</summary>
    public List<int> LuckyWheelSkipRollID = [];

    public int LuckyWheelZeroTime;

    public void ChangeNewPlayerGuideStateInfo(GuideStateData state) => (NewPlayerGuideComplete ??= []).Add(state);
}
