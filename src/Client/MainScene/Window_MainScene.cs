/*
 * Runs the lobby's main scene around one set of models. Init builds the models, the ready button,
 * the seats and the play-time clock, and subscribes to the signals that redraw parts of the scene.
 * Open refreshes hero, pet, team and date before the window appears, and Close hides the money
 * widget and switches the camera off. The same SeatModels object serves this window, for the
 * player's own hero and pet, and TeamSeats, so both draw on one stage.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The middle of the lobby: the team stands in a glade, and everything else is one press away.</summary>
[UI(Windows.Main, "Windows/MainScene/Window_MainScene")]
public sealed partial class Window_MainScene(string path) : AWindow(path)
{
    /// <summary>Between the money and the edge: mail, friends and settings.</summary>
    private const float RoomForButtons = 268;

    [TransformPath("Camera")] private readonly Camera _camera = null!;
    [TransformPath("Camera/petObj")] private readonly Node _petRoot = null!;
    [TransformPath("Camera/players")] private readonly Node _playersPoint = null!;
    [TransformPath("clickMask")] private readonly Node _clickMask = null!;
    [TransformPath("Team")] private readonly Node _team = null!;
    [TransformPath("Team/palys/ctrl_User/ctrl_Player1/btn_Player")] private readonly IButton _playerButton = null!;
    [TransformPath("Team/palys/ctrl_User/ctrl_Player1/pet_RawImage")] private readonly IButton _petButton = null!;
    [TransformPath("ctrl_brode/readyBtn")] private readonly IButton _readyButton = null!;
    [TransformPath("ctrl_brode/readyBtn/text")] private readonly Text _wordReadyText = null!;
    [TransformPath("allButton/btn_AntiAddiction")] private readonly IButton _antiAddictionButton = null!;
    [TransformPath("allButton/btn_AntiAddiction/txt_Time")] private readonly Text _timeText = null!;
    [TransformPath("Anim/animMove")] private readonly VqAnimatorTotalCommander _moveAnimator = null!;

    private SeatModels _models = null!;
    private TeamSeats _seats = null!;
    private PlayTimeClock _playTime = null!;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public override void Init()
    {
        base.Init();
        // The models come first, because TeamSeats takes them in its constructor and the drag
        // handlers below use them.
        _models = new SeatModels(_camera, _playersPoint, _petRoot);
        ReadyButton ready = new(_readyButton, _wordReadyText, _clickMask);
        ready.Init();
        _seats = new TeamSeats(_team, _models, ready);
        _seats.Init();
        PointUpDownListener.Get(_playerButton.Node).OnDragHandler = drag => _models.Turn(MainSceneMgr.OwnSeat, drag);
        // The method group binds to the object that _models holds now, while the lambda above
        // reads the field at each drag. _models must therefore be set before this line.
        PointUpDownListener.Get(_petButton.Node).OnDragHandler = _models.TurnPet;
        _playTime = new PlayTimeClock(_antiAddictionButton, _timeText);
        _playTime.Init();
        InitEntries();
        Listen();
    }

    public override void Open(WindowData? data)
    {
        // The hero and pet nodes lie below the camera's node, so they are switched on and off
        // together with it.
        _camera.Node.Active = true;
        UpdateChangeModeButton();
        Hub.uIWidgetGolDatedMgr.Show(RoomForButtons);
        ShowHero();
        ShowPet();
        _seats.UpdateTeam();
        LoadDateShow();
        // Listeners hear of the opening after hero, pet and seats have been refreshed, but before
        // base.Open runs.
        Team.MainSceneOpened.Dispatch();
        base.Open(data);
        _moveAnimator.PlayAll();
        _playTime.Restart();
    }

    public override void Close()
    {
        base.Close();
        Hub.uIWidgetGolDatedMgr.Hide();
        _camera.Node.Active = false;
        Team.MainSceneClosed.Dispatch();
    }

    private void Listen()
    {
        Team.EntranceWanted.AddListener(() => _moveAnimator.PlayAll());
        Team.TeamRenewed.AddListener(_seats.UpdateTeam);
        // The id is stored before the mode button is refreshed. ChangeMapID also dispatches
        // MapsChanged, so an open map list moves its tick.
        Team.MapChanged.AddListener(map =>
        {
            Hub.dungeonMgr.ChangeMapID(map);
            UpdateChangeModeButton();
        });
        // A new hero and a new skin both lead to ShowHero, as the skin to show is looked up by the
        // current hero.
        Follow(Hub.ChooseHeroData.HeroChosen, ShowHero);
        Follow(Hub.ChooseHeroData.SkinChosen, ShowHero);
        Follow(Hub.petDateMgr.PetsChanged, ShowPet);
        Follow(Hub.petDateMgr.SkinsChanged, ShowPet);
        Follow(Hub.personalDateMgr.TrophiesChanged, LoadDateShow);
        Follow(Hub.personalDateMgr.LooksChanged, LoadDateShow);
        Follow(Hub.personalDateMgr.NameChanged, LoadDateShow);
    }

    /// <summary>
    /// Looks up the skin that belongs to the chosen hero, puts that model in the player's own seat
    /// and then has TeamSeats place the own sign again.
    /// </summary>
    private void ShowHero()
    {
        _models.Show(Hub.ChooseHeroData.GetCurHeroSkinID(Hub.ChooseHeroData.m_HeroID), MainSceneMgr.OwnSeat);
        _seats.PlaceOwnSign();
    }

    private void ShowPet() => _models.ShowPet(Hub.petDateMgr.CarriedSkin);
}
