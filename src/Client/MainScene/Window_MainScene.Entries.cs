/*
 * Binds the lobby's buttons to the windows they open, hangs badges on them and draws the player's
 * name, pictures and trophies. InitEntries works through two tables of button paths: one pairs a
 * path with what a press does, the other with the window whose news its badge shows. It is meant
 * for one call, since its listeners are added and not replaced, so a second would open everything
 * twice. LoadDateShow and UpdateChangeModeButton copy present data into the scene and can be
 * repeated.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The ways out of the main scene, their words and their badges, and who the player is.</summary>
public sealed partial class Window_MainScene
{
    private const string Profile = "allButton/player_dateButton";

    /// <summary>
    /// A path here needs the nodes redTab and redTab/redTabText below it to show a badge with a
    /// count, for MarkOf and CountOf look there.
    /// </summary>
    private static readonly (string Button, Windows Window)[] _badges =
    [
        ("ctrl_table/hero_Button", Windows.HeroList), ("allButton/friend_Button", Windows.Friend), ("ctrl_brode/activity_Button", Windows.CommonActivity),
        ("ctrl_table/pet_Button", Windows.PetSelectUi), ("ctrl_table/zhanLing_Button", Windows.ZhanLing), ("ctrl_brode/task_Button", Windows.Task),
        ("allButton/email_Button", Windows.Mail), ("allButton/trophy_Button", Windows.CupReward), ("ctrl_table/pack_Button", Windows.Bag),
        ("ctrl_table/skill_Button", Windows.TuJian), ("ctrl_brode/shop_Button", Windows.Store),
    ];

    [TransformPath("allButton/player_dateButton/img_Dec/PlayerNameText")] private readonly Text _playerNameText = null!;
    [TransformPath("allButton/trophy_Button/textBg/yellowText")] private readonly Text _trophyText = null!;
    [TransformPath("allButton/player_dateButton/bg/headIma")] private readonly Image _headImage = null!;
    [TransformPath("allButton/player_dateButton/bg/headIma/PictureFrameImg")] private readonly Image _pictureFrameImage = null!;
    [TransformPath("ctrl_brode/ChangeMode")] private readonly Image _changeMode = null!;

    private void InitEntries()
    {
        (string Button, Action Open)[] entries =
        [
            (Profile, To(Windows.PersonalDate)), (Profile + "/bg/headIma", To(Windows.PersonalDate)),
            ("allButton/trophy_Button", To(Windows.CupReward)), ("allButton/email_Button", To(Windows.Mail)), ("allButton/set_Button", To(Windows.Setting)),
            ("allButton/friend_Button", () => Hub.FriendMgr.OpenFriendUI(FriendMgr.EFriendType.FriendList)),
            ("ctrl_table/pack_Button", To(Windows.Bag)), ("ctrl_table/zhanLing_Button", To(Windows.ZhanLing)),
            ("ctrl_table/pet_Button", () => Hub.petDateMgr.OpenPet(PetSelectUiMgr.NoPet)), ("ctrl_table/skill_Button", To(Windows.TuJian)),
            ("ctrl_table/hero_Button", () => ChooseHero(-1)),
            ("ctrl_brode/activity_Button", Hub.activityMgr.OpenUI), ("ctrl_brode/task_Button", To(Windows.Task)),
            ("ctrl_brode/shop_Button", () => Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.None)), ("ctrl_brode/ChangeMode", To(Windows.Dungeon)),
            ("ctrl_brode/ranking_Button", () => Hub.RankingMgr.SendMsg_GetTrophy(OpenRanking)),
        ];
        foreach ((string path, Action open) in entries)
        {
            IButton button = Transform.Need<IButton>(path);
            button.audioPath = InterfaceSound.Open;
            button.onClick.AddListener(open);
        }
        // This button opens the list at the hero in m_HeroID, while the one in the table asks for
        // -1.
        _playerButton.onClick.AddListener(() => ChooseHero(Hub.ChooseHeroData.m_HeroID));
        _petButton.onClick.AddListener(() => Hub.petDateMgr.OpenPet(Hub.petDateMgr.CarriedSkin));
        foreach ((string button, Windows window) in _badges) Hub.redPointMgr.RegisterRedPoint(window, MarkOf(button), CountOf(button));
        // The profile is registered under a string and not a window, so it stands outside the
        // table.
        Hub.redPointMgr.RegisterRedPoint("PersonalDate", MarkOf(Profile), CountOf(Profile));
    }

    /// <summary>Unless the player has gone elsewhere until the ranking came.</summary>
    private void OpenRanking()
    {
        if (!IsClose) UIManager.Inst.ShowWindow(Windows.Ranking);
    }

    /// <summary>
    /// Returns the opening as an action, so nothing is shown while the table is built.
    /// </summary>
    private static Action To(Windows window) => () => UIManager.Inst.ShowWindow(window);

    /// <param name="hero">-1 for the first one with news.</param>
    private static void ChooseHero(int hero)
    {
        // Sent before the list opens; UpdateTeam in TeamSeats sends the false when he is in a
        // team.
        Team.SendMsg_InOrOutHeroChoose(true);
        Hub.ChooseHeroData.OpenHeroListUI(hero);
    }

    /// <summary>
    /// Null where the button has no such node, and the null is passed on to the registration.
    /// </summary>
    private Node? MarkOf(string button) => Transform.Find(button + "/redTab");

    private Text? CountOf(string button) => Transform.Find<Text>(button + "/redTab/redTabText");

    /// <summary>A map that is not open leaves the picture as it is.</summary>
    private void UpdateChangeModeButton()
    {
        if (Hub.dungeonMgr.GetCopyAttrByMapID(Hub.dungeonMgr.mapID) is not { } map || AnalysisInTranslate.GetResourceObj(map.ChangeCopyID) is not Sprite picture) return;
        _changeMode.Sprite = picture;
        // Comes after the new picture, because the size is taken from it.
        _changeMode.SetNativeSize();
    }

    private void LoadDateShow()
    {
        PersonalDateInfo profile = Hub.personalDateMgr.personalDateInfo;
        _playerNameText.text = Markup.Escape(Hub.mUserInfo.Nickname);
        _headImage.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(profile.headAt);
        _pictureFrameImage.Sprite = AnalysisInTranslate.GetPictureFrameSprite(profile.frameAt);
        // Grouped and without decimals, as 1,512 for 1512 in an English culture.
        _trophyText.text = profile.seasonTrophy.ToString("N0");
    }
}
