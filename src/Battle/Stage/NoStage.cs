using CsMsg;

namespace Valley.Battle;

/// <summary>The surroundings of a battle that nobody watches.</summary>
internal sealed class NoStage : IBattleArt, IBattleEffects, IBattleSounds, IBattleScreen, IBattleCamera, IBattleHost
{
    public bool IsLoaded => true;

    public int TimeScale
    {
        set { }
    }

    public void BeginLoad(MobaGameLoadData data)
    {
    }

    public string? ReadText(string path) => null;

    public IEntityView CreateView(EUnitType type, UnitModel model) => NoView.Instance;

    public IPetView CreatePetView(int petSkinId) => NoView.Instance;

    public int Show(int resourceId, in EffectPlace place, int time) => 0;

    public void Move(int effect, in EffectPlace target, int speed)
    {
    }

    public void Hide(int effect, int time = 0)
    {
    }

    public void AddAudioPath(int id, SoundType type)
    {
    }

    public void PlayEffectSound(int id, SoundType type, BaseEntity? source)
    {
    }

    public void PlayMusic(int id)
    {
    }

    public void LoadPanel(int id)
    {
    }

    public void InitPanels()
    {
    }

    public void OpenPanel(int id)
    {
    }

    public void ClosePanel(int id)
    {
    }

    public void CloseAllPanels()
    {
    }

    public void UnloadAllWindow()
    {
    }

    public void ShowGuide(int noviceId)
    {
    }

    public void SetForward(SVector3 forward)
    {
    }

    public void Follow(BaseEntity? unit, SVector3 pos, int moveTime)
    {
    }

    public void StartRoam()
    {
    }

    public void StopRoam()
    {
    }

    public DriveComponent? CreateNetDrive() => null;

    public void TakeResult(c2s_info_game_gameOver result)
    {
    }

    public void BackToHall(bool abnormal)
    {
    }
}
