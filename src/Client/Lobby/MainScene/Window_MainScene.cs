/*
 * Runs the main scene's window: it creates the models, the seats and the play time clock once in
 * Init, and Open fills them from the hub's managers each time that the window is shown. Between
 * openings the listeners from Init stay in place. Some redraw even while the window is closed,
 * such as the one that updates the team; those for hero and pet wait for the next Open. Close
 * hides the money and switches the camera off, and Open brings both back.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The middle of the lobby: the team stands in a glade, and everything else is one press away.</summary>
[UI((int)Windows.Main, "Windows/MainScene/Window_MainScene")]
public sealed partial class Window_MainScene(string path) : AWindow(path)
{
    /// <summary>Between the money and the edge: mail, friends and settings.</summary>
    private const float RoomForButtons = 268;

    [TransformPath("Camera")] private readonly Camera Cam = null!;
    [TransformPath("Camera/petObj")] private readonly Node petObj = null!;
    [TransformPath("Camera/players")] private readonly Node playersPoint = null!;
    [TransformPath("clickMask")] private readonly Node changecoloer = null!;
    [TransformPath("Team")] private readonly Node team = null!;
    [TransformPath("Team/palys/ctrl_User/ctrl_Player1/btn_Player")] private readonly IButton btn_Player = null!;
    [TransformPath("Team/palys/ctrl_User/ctrl_Player1/pet_RawImage")] private readonly IButton pet_RawImageBut = null!;
    [TransformPath("ctrl_brode/readyBtn")] private readonly IButton readyBtn = null!;
    [TransformPath("ctrl_brode/readyBtn/text")] private readonly Text img_WordReady = null!;
    [TransformPath("allButton/btn_AntiAddiction")] private readonly IButton btn_AntiAddiction = null!;
    [TransformPath("allButton/btn_AntiAddiction/txt_Time")] private readonly Text txt_Time = null!;
    [TransformPath("Anim/animMove")] private readonly VqAnimatorTotalCommander animMove = null!;

    private SeatModels models = null!;
    private TeamSeats seats = null!;
    private PlayTimeClock playTime = null!;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public override void Init()
    {
        base.Init();
        // Built from the inside out: the seats take the models and the ready button in their
        // constructor, so both must exist before them. The listeners come last, because their
        // handlers use the seats and the models.
        models = new SeatModels(Cam, playersPoint, petObj);
        ReadyButton ready = new(readyBtn, img_WordReady, changecoloer);
        ready.Init();
        seats = new TeamSeats(team, models, ready);
        seats.Init();
        PointUpDownListener.Get(btn_Player.Node).OnDragHandler = drag => models.Turn(MainSceneMgr.OwnSeat, drag);
        PointUpDownListener.Get(pet_RawImageBut.Node).OnDragHandler = models.TurnPet;
        playTime = new PlayTimeClock(btn_AntiAddiction, txt_Time);
        playTime.Init();
        InitEntries();
        Listen();
    }

    /// <summary>
    /// Hero and pet are shown by direct calls, without the IsClose test of the listeners, so a
    /// change made while the window was closed appears now. The camera is switched on first, and
    /// the animations start only after the base has opened the window.
    /// </summary>
    public override void Open(WindowData? data)
    {
        Cam.Node.Active = true;
        SetLanguage();
        ShowMoney();
        ShowHero();
        ShowPet();
        seats.UpdateTeam();
        LoadDateShow();
        Team.Tell("OpenMain");
        base.Open(data);
        animMove.PlayAll();
        playTime.Restart();
    }

    public override void Close()
    {
        base.Close();
        // LobbyWindow closes this window before it shows or hides the money itself, so a room that
        // wants the money visible isn't overruled by this call.
        Hub.uIWidgetGolDatedMgr.Hide();
        Cam.Node.Active = false;
        Team.Tell("CloseMain");
    }

    private void Listen()
    {
        Team.Data.AddListener("animMove", _ => animMove.PlayAll(), false);
        Team.Data.AddListener("OnUserDataBack", _ => seats.UpdateTeam(), false);
        Team.Data.AddListener("OnMapChange", map =>
        {
            // The event has to carry the map's number as an int; with null the cast throws. The
            // map is changed first, so that the button is updated for the new one.
            Hub.dungeonMgr.ChangeMapID((int)map!);
            UpdateChangeModeButton();
        }, false);
        Hub.ChooseHeroData.Data.AddListener("OnChangeHero", _ =>
        {
            // Nothing is lost by skipping this while the window is closed, since Open calls
            // ShowHero anyway.
            if (!IsClose) ShowHero();
        }, false);
        // One handler serves both events and ignores what they carry: ShowPet reads the carried
        // skin from the manager.
        foreach (string key in (string[])["PetChoosed", "PetSkinChoosed"])
            Hub.petDateMgr.Data.AddListener(key, _ =>
            {
                if (!IsClose) ShowPet();
            }, false);
        foreach (string key in (string[])["OnTrophyChanged", "ChangeHeadFrame", "ChangeName"])
            Hub.personalDateMgr.date.AddListener(key, _ => LoadDateShow(), false);
    }

    private static void ShowMoney()
    {
        Hub.uIWidgetGolDatedMgr.SetGoldMode([GoldDatedMgr.GoldTypeShow.Diamond, GoldDatedMgr.GoldTypeShow.Gold], GoldDatedMgr.GoldTypePoint.rightTop, RoomForButtons);
        Hub.uIWidgetGolDatedMgr.Show();
    }

    private void ShowHero()
    {
        // The model comes before the sign, because the height of the name depends on the hero who
        // stands there.
        models.Show(Hub.ChooseHeroData.GetCurHeroSkinID(Hub.ChooseHeroData.m_HeroID), MainSceneMgr.OwnSeat);
        seats.PlaceOwnSign();
    }

    private void ShowPet() => models.ShowPet(Hub.petDateMgr.CarriedSkin);
}
