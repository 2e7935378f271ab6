using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The capture point: a bar that the heroes standing in the circle push to their side's end. Both sides together hold
/// it still, and without anybody it goes back to the middle.
/// </summary>
[Area((int)EAreaType.EMachine)]
public sealed class AreaMachine : BaseArea
{
    public const int SoundOfTheCapture = 40620002;

    private readonly List<BaseEntity> _blueHeroes = [];
    private readonly List<BaseEntity> _redHeroes = [];
    private int _midProgress;
    private int _progress;
    private int _backSpeed = 5;
    private int _oneSpeed;
    private int _twoSpeed;
    private int _threeSpeed;

    /// <summary>Milliseconds until the point opens for the first time.</summary>
    public int StartGameActiveTime { get; private set; }

    /// <summary>Milliseconds from the loss of the last attack tower to the next opening.</summary>
    public int AgainActiveTime1 { get; private set; }

    /// <summary>The wait for the next opening begins at the earliest so long after the capture.</summary>
    public int AgainActiveTime2 { get; private set; }

    /// <summary>Who takes it stands no farther from its middle.</summary>
    public int MachineRadius { get; private set; }

    /// <summary>Nobody can push before.</summary>
    public bool IsAllGuardDie { get; set; }

    /// <summary>A living hero stands in the circle.</summary>
    public bool IsCapture { get; private set; }

    public int GetBlueSpeed { get; private set; }

    public int GetRedSpeed { get; private set; }

    /// <summary>The side that took the point last.</summary>
    public ECamp GetOccupyCamp { get; private set; }

    /// <summary>0 blue, the double of the middle red.</summary>
    public int Progress => _progress;

    private int CaptureMax => 2 * _midProgress;

    public override void InitData(int dataId)
    {
        Landform? row = TableBattleTool.GetLandformDataById(dataId);
        if (row is null)
        {
            Log.Error($"[策划]: 机关地形的数据没有配置, Landform无此id= {dataId}");
            return;
        }

        _midProgress = row.Arg05;
        _progress = row.Arg05;
        StartGameActiveTime = row.Arg06;
        AgainActiveTime1 = row.Arg07;
        AgainActiveTime2 = row.Arg08;
        _backSpeed = row.Arg12;
        _oneSpeed = row.Arg13;
        _twoSpeed = row.Arg14;
        _threeSpeed = row.Arg15;
        MachineRadius = row.Arg16;
        Stage.Sounds.AddAudioPath(SoundOfTheCapture, SoundType.Public_LineResource);
    }

    public override void SetEnable(bool isEnable)
    {
        base.SetEnable(isEnable);
        if (isEnable) SetProgress(_midProgress);
        else GetBlueSpeed = GetRedSpeed = 0; // or whoever took it would seem to push it still when it opens again
    }

    /// <summary>It belongs to nobody again.</summary>
    public void Release()
    {
        GetOccupyCamp = ECamp.ENone;
        SignalSet.OnReleaseSignal.Dispatch();
    }

    public override bool IsIncludePoint(SVector3 pos, int radius)
    {
        long x = pos.x - LogicPos.x;
        long z = pos.z - LogicPos.z;
        return x * x + z * z <= (long)MachineRadius * MachineRadius;
    }

    public override void OnLogicFrame()
    {
        if (!IsEnable) return;
        UpdateSpeed();
        if (!IsAllGuardDie || (GetBlueSpeed > 0 && GetRedSpeed > 0)) return;
        if (GetBlueSpeed == 0 && GetRedSpeed == 0) FallBack();
        else Push(GetBlueSpeed > 0 ? -GetBlueSpeed : GetRedSpeed);
    }

    protected override void OnUnitEnter(BaseEntity unit)
    {
        if (unit.IsDie) return;
        HeroesOf(unit.Camp)?.Add(unit);
        BDebug.Log("有角色进入机关塔范围==<<<<<<<<<<", LogType.UI);
    }

    protected override void OnUnitLeave(BaseEntity unit)
    {
        HeroesOf(unit.Camp)?.Remove(unit);
        BDebug.Log("有角色离开机关塔范围==>>>>", LogType.UI);
    }

    private static int InOneFrame(int speed) => speed * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;

    private static int CountLiving(List<BaseEntity> heroes)
    {
        int living = 0;
        for (int i = 0; i < heroes.Count; i++)
        {
            if (!heroes[i].IsDie) living++;
        }

        return living;
    }

    private List<BaseEntity>? HeroesOf(ECamp camp) => camp switch
    {
        ECamp.EBlue => _blueHeroes,
        ECamp.ERed => _redHeroes,
        _ => null,
    };

    private void UpdateSpeed()
    {
        int blue = CountLiving(_blueHeroes);
        int red = CountLiving(_redHeroes);
        GetBlueSpeed = GetSpeedByCount(blue);
        GetRedSpeed = GetSpeedByCount(red);
        IsCapture = blue + red > 0;
    }

    private int GetSpeedByCount(int count) => count switch
    {
        1 => _oneSpeed,
        2 => _twoSpeed,
        3 => _threeSpeed,
        _ => 0,
    };

    private void FallBack()
    {
        int distance = _progress - _midProgress;
        if (distance == 0) return;
        int step = InOneFrame(_backSpeed);
        SetProgress(CMath.Abs(distance) < step ? _midProgress : _progress - CMath.Sign(distance) * step);
    }

    private void Push(int speed)
    {
        SetProgress(_progress + InOneFrame(speed));
        if (_progress <= 0) OnComplete(ECamp.EBlue);
        else if (_progress >= CaptureMax) OnComplete(ECamp.ERed);
    }

    private void SetProgress(int progress)
    {
        _progress = progress;
        SignalSet.OnUpdateCaptureProgressSignal.Dispatch(CMath.Div(progress * 1000, CaptureMax));
    }

    private void OnComplete(ECamp camp)
    {
        GetOccupyCamp = camp;
        Stage.Sounds.PlayEffectSound(SoundOfTheCapture, SoundType.Public_LineResource, null);
        SignalSet.OnCaptureCompleteSignal.Dispatch(camp);
        IsCapture = false;
        _progress = _midProgress;
    }
}
