/*
 * Takes a new battle to the point where Start may run, as a routine that gives way between frames.
 * LoadSteps creates the mode's game system and seats the players; IE_BattleLoad then loads panels
 * and art over many frames, and builds scene and units without yielding. _step moves from New
 * through Loading to Loaded, and a fault under Load goes to BreakOff. The drive and the recorder
 * are made later, when the battle begins.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The way to the first frame. All art is asked for and waited for first; from the seed on everything is made in one
/// go and in a fixed order, because the order gives the units their ids.
/// </summary>
public sealed partial class MobaGameSys
{
    private const int Whole = 1000, ThousandthsOfAStep = 50;

    /// <summary>In thousandths. Beyond the whole the bar stays full.</summary>
    private int _progress;

    private BattleStart? _start;

    /// <summary>Loads while the program goes on; <see cref="MobaGameSignalSet.OnLoadCompleteSignal"/> tells the end.</summary>
    public void Load(bool bLocal, EBattleMode mode, BattleStart? start = null, SandboxSettings? sandbox = null)
    {
        try
        {
            // LoadSteps runs its setup during this call, so the catch below covers it. Faults in
            // later steps are caught by TryStep.
            IEnumeratorTool.StartRoutine(Run(LoadSteps(bLocal, mode, start, sandbox)));
        }
        catch (Exception fault)
        {
            BreakOff(fault);
        }
    }

    /// <summary>The same for whoever steps the routine himself.</summary>
    public IEnumerator LoadSteps(bool bLocal, EBattleMode mode, BattleStart? start = null, SandboxSettings? sandbox = null)
    {
        // This method is no iterator: the check and the setup run at the call, and only the
        // returned routine waits to be stepped.
        if (_step != EStep.New) throw new InvalidOperationException("A battle is loaded once; the next one has to be opened");
        _step = EStep.Loading;
        EBattleGameMode = mode;
        IsLocal = bLocal;
        _start = start;
        Sandbox = sandbox ?? new SandboxSettings();
        BattleData = new MobaBattleData();
        GameSystem = CreateGameSystem(mode, bLocal, start);

        MobaGameLoadData loadData = GameSystem.GetLoadData();
        AllPlayerInfos = loadData.PlayerInfos;
        SetBattleChairs();
        return IE_BattleLoad(loadData);
    }

    /// <summary>
    /// C# allows no yield return in a try block with a catch, so the guarded step lies in TryStep
    /// and the yield stays here.
    /// </summary>
    private IEnumerator Run(IEnumerator steps)
    {
        while (TryStep(steps)) yield return steps.Current;
    }

    /// <summary>
    /// False after a fault ends Run, just as a finished routine does.
    /// </summary>
    private bool TryStep(IEnumerator steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception fault)
        {
            BreakOff(fault);
            return false;
        }
    }

    /// <summary>
    /// The order of the 1v1 arms matters: only a local battle without a start gets the local
    /// system. With a start, even a local one takes the server's system.
    /// </summary>
    private static GameSystem CreateGameSystem(EBattleMode mode, bool bLocal, BattleStart? start) => mode switch
    {
        EBattleMode.EDefault => new Local3v3GameSystem(),
        EBattleMode.ESever3v3 => new Server3v3GameSystem(Needed(start)),
        EBattleMode.ENoviceGuide => new NoviceGuideSystem(),
        EBattleMode.EServer1v1 when bLocal && start is null => new Local1v1GameSystem(),
        EBattleMode.EServer1v1 => new Server1v1GameSystem(Needed(start)),
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, "There is no such battle"),
    };

    private static BattleStart Needed(BattleStart? start) =>
        start ?? throw new ArgumentNullException(nameof(start), "This battle needs its players");

    /// <summary>Each side counts its own players: the number gives the place where a hero starts.</summary>
    private void SetBattleChairs()
    {
        // Players with camps blue, other, blue get the chairs 0, 0, 1.
        int blue = 0;
        int others = 0;
        foreach (PlayerInfo player in AllPlayerInfos)
        {
            player.BattleChairId = player.Camp == (int)ECamp.EBlue ? blue++ : others++;
        }
    }

    private IEnumerator IE_BattleLoad(MobaGameLoadData loadData)
    {
        _progress = 0;
        foreach (int panelId in loadData.NeedLoadPanelIds)
        {
            Stage.Screen.LoadPanel(panelId);
            Tick();
            yield return null;
            // The battle may have been ended during the wait; going on would fill a scene that is
            // already cleared.
            if (IsOver) yield break;
        }

        // Art takes most of the time, and what follows it next to none: it fills the rest of the bar.
        int before = _progress;
        Stage.Art.BeginLoad(loadData);
        while (!Stage.Art.IsLoaded)
        {
            // Four panels leave before at 200; with Loaded at 500 the bar shows 200 + 800 * 500 /
            // 1000 = 600. Multiplying first keeps the integer division from dropping the fraction.
            ShowProgress(before + (Whole - before) * Stage.Art.Loaded / Whole);
            yield return null;
            if (IsOver) yield break;
        }

        // The units read the tables and take their places from the scene, so both have to be ready
        // before the loop over the players.
        TableBattleTool.Load();
        PvpTool.InitRandom(loadData.RandomSeed);
        Tick();
        Scene.Init(loadData.MapConfigPath);
        foreach (PlayerInfo player in loadData.PlayerInfos) CreatePlayerUnits(player);

        ShowMainHero();
        ShowProgress(CMath.Max(Whole, _progress + ThousandthsOfAStep));
        // Set before the signal, so that a listener may call Start at once.
        _step = EStep.Loaded;
        SignalSet.OnLoadCompleteSignal.Dispatch();
    }

    /// <summary>
    /// Ticks after each unit even if it is null, so each player moves the bar by 150. Without a
    /// hero there is nothing to link, and the method stops there.
    /// </summary>
    private void CreatePlayerUnits(PlayerInfo player)
    {
        ArtificialGunEntity? gun = BattleUnits.CreateArtificialGun(player);
        Tick();
        PetAvatar? pet = BattleUnits.CreatePet(player);
        Tick();
        HeroEntity? hero = BattleUnits.CreateHero(player);
        Tick();
        if (hero is null) return;

        if (gun is not null)
        {
            // Turret and hero each hold the other, so both sides have to be set.
            gun.SetHeroMaster(hero);
            hero.SetArtificialGunEntity(gun);
        }

        if (pet is not null) hero.SetPetAvatar(pet);
    }

    private void ShowMainHero()
    {
        // Matches the hero's ServerId, which is the player's Uid, so SetUserId has to come before
        // this. Without a match the input gets null and the camera stays as it is.
        HeroEntity? hero = Scene.GetHeroEntityByServerId(UserId);
        Input.SetMainHeroEntity(hero);
        if (hero is null) return;
        Stage.Camera.SetForward(hero.BornForward);
        Stage.Camera.Follow(hero, hero.LogicPos, 0);
    }

    /// <summary>
    /// A host without a network yields null; the exception then reaches Start, which breaks the
    /// battle off.
    /// </summary>
    private DriveComponent CreateDrive()
    {
        if (IsLocal) return new LocalDriveComponent();
        return Stage.Host.CreateNetDrive()
            ?? throw new InvalidOperationException("A battle on the server needs a host with a network");
    }

    /// <summary>
    /// When the folder gives no stream there is no recorder, and the battle runs unrecorded.
    /// </summary>
    private ReplayRecorder? CreateRecorder() =>
        ReplayFolder.OpenNext() is { } stream ? new ReplayRecorder(stream, Replay.CreateHead(this, _start)) : null;

    private void Tick() => ShowProgress(_progress + ThousandthsOfAStep);

    /// <summary>
    /// Stores the value and sends it in one go, so the field and the bar can't drift apart.
    /// </summary>
    private void ShowProgress(int thousandths) => SignalSet.UpdateProgressSignal.Dispatch(_progress = thousandths);
}
