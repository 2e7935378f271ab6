using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// What carries a skill through space and time: a shot, an area on the ground, a body that circles its caster.
/// Who creates one hears of its end and then destroys it.
/// </summary>
public abstract class BaseBulletObjEntity : ILogicFrame
{
    private int _startTime;
    private int _view;

    public BulletObjSignalSet SignalSet { get; } = new();
    public BaseSkillCtrl BaseSkillCtrl { get; private set; } = null!;
    public BaseEntity Master { get; private set; } = null!;
    public abstract EBulletObjType EBulletObjType { get; }

    /// <summary>Destroyed, and out of the list at the end of the pass.</summary>
    public bool IsDestroy { get; private set; }

    public bool IsEnd { get; protected set; }

    /// <summary>Whom it has hit; for areas, who is inside.</summary>
    public List<BaseEntity> BeHurtList { get; } = [];

    public SVector3 CurPos => m_sCurPosition;

    /// <summary>The radius of the bullet's own body.</summary>
    public int Radius => BaseSkillCtrl.BulletSize;

    protected SVector3 m_sPrePosition { get; private set; }
    protected SVector3 m_sCurPosition { get; set; }
    protected int m_nFlySpeed { get; private set; }

    public virtual void Init(BaseSkillCtrl baseSkillCtrl, SVector3 sPos, SVector3 sForward)
    {
        BaseSkillCtrl = baseSkillCtrl;
        Master = baseSkillCtrl.Master;
        _startTime = FrameSyncSys.time;
        m_nFlySpeed = baseSkillCtrl.BulletSpeed;
        m_sCurPosition = m_sPrePosition = sPos;
        InitView(sForward);
    }

    /// <summary>A bullet stands still in the frame in which it was made, and ends with its caster.</summary>
    public void OnLogicFrame()
    {
        if (_startTime == FrameSyncSys.time || IsEnd || IsDestroy) return;
        if (Master.IsDie)
        {
            End();
            return;
        }
        m_sPrePosition = m_sCurPosition;
        UpdatePosition();
        UpdateHurt();
    }

    public virtual void End()
    {
        if (IsEnd) return;
        IsEnd = true;
        SignalSet.BulletEndSignal.Dispatch(this);
    }

    public void DestroyBullet()
    {
        IsDestroy = true;
        if (_view > 0) Stage.Effects.Hide(_view);
        _view = 0;
    }

    protected virtual void UpdatePosition() { }

    protected virtual void UpdateHurt() { }

    /// <summary>One frame of flight. Answers whether the place is reached.</summary>
    protected bool StepToward(SVector3 target)
    {
        SVector3 way = target - m_sCurPosition;
        int step = m_nFlySpeed * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        if (step >= way.magnitudeXz)
        {
            m_sCurPosition = target;
            return true;
        }
        m_sCurPosition += way.normalizedXz * step / 1000;
        return false;
    }

    /// <summary>Whether the firing skill may reach the unit.</summary>
    protected bool IsTarget(BaseEntity unit) =>
        !unit.IsDie && unit.IsOneOf(BaseSkillCtrl.TargetType2) &&
        BattleScene.HasTargetType(BaseSkillCtrl.TargetType1, unit, Master);

    /// <summary>The view flies to the place by itself. With speed 0 it is there at once.</summary>
    protected void MoveView(in EffectPlace target, int speed)
    {
        if (_view > 0) Stage.Effects.Move(_view, target, speed);
    }

    /// <summary>Shots are drawn at the height at which they leave the unit; the rules know the ground only.</summary>
    protected SVector3 AtHeight(SVector3 pos) => new(pos.x, pos.y + BaseSkillCtrl.AtkPoint.y, pos.z);

    private void InitView(SVector3 forward)
    {
        int effect = BaseSkillCtrl.SkillInfoData.BulletEffect;
        if (effect <= 0) return;
        _view = Stage.Effects.Show(effect, new EffectPlace(null, Pos: AtHeight(m_sCurPosition), Forward: forward), 0);
        if (_view < 0) BDebug.LogError($"[策划]: ResourceTration表 资源Id [{effect}] 加载失败", LogType.UI);
    }
}
