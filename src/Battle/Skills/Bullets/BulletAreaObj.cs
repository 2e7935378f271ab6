/*
 * Keeps the units inside the area in BeHurtList and brings it up to date whenever BulletInterval
 * has passed. Each test announces first who entered, then who left, even if the list is empty.
 * Subclasses give the shape through Overlaps.
 */
namespace Valley.Battle;

/// <summary>An area that lasts for a while and tells who enters and who leaves it.</summary>
public abstract class BulletAreaObj : BaseBulletObjEntity
{
    /// <summary>
    /// Serves both signals and is refilled between them, so a listener must not hold on to it.
    /// </summary>
    private readonly List<BaseEntity> _changed = [];
    private int _bulletTimer;

    /// <summary>Time since the last test, in ms.</summary>
    protected int intervalTime { get; set; }

    protected abstract bool Overlaps(BaseEntity unit);

    protected override void UpdateHurt()
    {
        intervalTime += FrameSyncSys.LOGIC_FRAME_DELTA;
        _bulletTimer += FrameSyncSys.LOGIC_FRAME_DELTA;
        // Checked before the test, so the frame that reaches BulletTime only ends the area:
        // whoever is still inside gets no leave signal from here.
        if (_bulletTimer >= BaseSkillCtrl.BulletTime)
        {
            End();
            return;
        }
        if (intervalTime < BaseSkillCtrl.SkillInfoData.BulletInterval) return;
        intervalTime = 0;

        FindEntered();
        SignalSet.HitTargetsSignal.Dispatch(this, _changed);
        FindLeft();
        SignalSet.LeaveTargetsSignal.Dispatch(this, _changed);
    }

    private void FindEntered()
    {
        _changed.Clear();
        if (BaseSkillCtrl.TargetType1 == ETargetType.ESelf)
        {
            Enter(Master);
            return;
        }
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (IsTarget(unit))
                Enter(unit);
    }

    private void Enter(BaseEntity unit)
    {
        if (!Overlaps(unit) || BeHurtList.Contains(unit)) return;
        BeHurtList.Add(unit);
        _changed.Add(unit);
    }

    /// <summary>Who died inside counts as inside until the body is elsewhere.</summary>
    private void FindLeft()
    {
        _changed.Clear();
        for (int i = 0; i < BeHurtList.Count; i++)
            if (!Overlaps(BeHurtList[i]))
                _changed.Add(BeHurtList[i]);
        // A second pass, because removing inside the loop above would shift the indexes and skip
        // units.
        for (int i = 0; i < _changed.Count; i++) BeHurtList.Remove(_changed[i]);
    }
}
