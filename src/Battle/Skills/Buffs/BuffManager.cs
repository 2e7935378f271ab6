/*
 * AddBuff checks the row, lets MakeRoom settle things with the buffs already held, creates the
 * object, stores it with the target and only then executes it. Removal goes through RemoveBuff,
 * which BaseBuff.RemoveSelf calls too. CreateBuff also hands each buff the abilities it takes
 * away, from a table that Init has to fill first.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The one door through which buffs come and go: it knows their classes and how they stack.</summary>
public sealed partial class BuffManager : ManagerBase<BuffManager, BuffAttribute>
{
    /// <summary>
    /// A dictionary is not changed once it is set here: Init fills a new one and swaps the
    /// reference, and volatile lets battles on other threads see it complete.
    /// </summary>
    private volatile Dictionary<int, List<int>> _statesByType = [];

    public static BuffManager instance => Inst;

    /// <summary>Reads which buff types take which abilities away. Runs at start-up and before every battle, while others go on.</summary>
    public override void Init()
    {
        Dictionary<int, List<int>> statesByType = [];
        // Should two rows share an id, the later one wins.
        foreach (Buffstateinfo row in TableBattleTool.GetBuffStateList()) statesByType[row.Id] = StatesOf(row);
        _statesByType = statesByType;
    }

    public BaseBuff? AddBuff(BaseEntity origin, BaseEntity target, int buffId)
    {
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(buffId);
        if (row is not null) return AddBuff(origin, target, row);
        BDebug.LogError($"[策划]: BuffInfo 表不存在该buffId {buffId}", LogType.UI);
        return null;
    }

    /// <summary>
    /// Gives a unit the buff of a row. Answers null when it is refused. A buff of one moment may have ended already.
    /// </summary>
    public BaseBuff? AddBuff(BaseEntity origin, BaseEntity target, Buffinfo? buffData)
    {
        if (buffData is null)
        {
            BDebug.LogError("[程序]: AddBuff.buffData == null", LogType.UI);
            return null;
        }
        // MakeRoom comes last because it may already remove held buffs, which must not happen for
        // a row that is refused anyway. The -1 sets no minimum of its own, so only the needs of
        // the buff type count.
        if (!IsRegistered(buffData) || !buffData.IsValid(-1) || !MakeRoom(target, buffData, out bool stacks)) return null;
        BaseBuff? buff = CreateBuff(buffData, origin, target);
        if (buff is null) return null;
        // Init has set the stack to one, so this makes it two if BuffMaxStack allows.
        if (stacks) buff.AddStack();
        // Stored before it is executed: a buff may remove itself in OnExecute, and RemoveBuff
        // takes only one that the unit holds.
        target.UnitBuff.AddBuff(buff);
        buff.Execute();
        return buff;
    }

    public BaseBuff? CreateBuff(Buffinfo buffData, BaseEntity origin, BaseEntity target)
    {
        if (!IsRegistered(buffData)) return null;
        BaseBuff? buff = GetBuff(buffData);
        if (buff is null) return null;
        buff.Init(PvpTool.GenerateBuffId(), buffData, origin, target);
        // Has to be set before Execute, where the buff registers these states with its owner.
        buff.States = GetBuffStates(buffData.BuffType);
        return buff;
    }

    public bool RemoveBuff(BaseEntity? entity, BaseBuff? buff)
    {
        if (entity is null || buff is null) return false;
        // Compares the object and not just the Uid, so a buff that the unit does not hold is left
        // alone.
        if (entity.UnitBuff.GetBuff(buff.Uid) != buff)
        {
            BDebug.LogError("移除buff, 理论上不应移除uid不存在的buff", LogType.UI);
            return false;
        }
        // A buff that has ended is refused without a log.
        if (buff.IsEnd) return false;
        entity.UnitBuff.Remove(buff);
        return true;
    }

    /// <summary>The ability bits that a buff of this type takes away.</summary>
    public IReadOnlyList<int> GetBuffStates(int buffType) => _statesByType.GetValueOrDefault(buffType, []);

    private static List<int> StatesOf(Buffstateinfo row)
    {
        // A flag above zero takes its ability away; a row without such flags gives an empty list.
        List<int> states = [];
        if (row.IsForbidMove > 0) states.Add((int)EUnitState.EMoveAbility);
        if (row.IsForbidAttack > 0) states.Add((int)EUnitState.ENormalAttackAbility);
        if (row.IsForbidSkill > 0) states.Add((int)EUnitState.ESkillAbility);
        if (row.IsForbidPagoda > 0) states.Add((int)EUnitState.EPagodaAbility);
        if (row.IsForbidUseProp > 0) states.Add((int)EUnitState.EUsePropAbility);
        return states;
    }

    private BaseBuff? GetBuff(Buffinfo buffData) => CreateInstance<BaseBuff>(buffData.BuffType);

    private bool IsRegistered(Buffinfo buffData)
    {
        if (GetClassData(buffData.BuffType) is not null) return true;
        BDebug.LogError($"[策划]: 未注册的Buff类型: [{buffData.BuffType}], BuffId[{buffData.Id}]", LogType.UI);
        return false;
    }

    /// <summary>Decides between a new buff and those of its group that the unit holds.</summary>
    private bool MakeRoom(BaseEntity target, Buffinfo buffData, out bool stacks)
    {
        stacks = false;
        // With nothing to settle, the buff comes in with a single stack. Otherwise held is a
        // pooled list that is returned at the end, which is why the cases break and do not return.
        if (!target.UnitBuff.CanStackBuffInfo(buffData, out List<BaseBuff>? held)) return true;
        bool hasRoom = true;
        switch ((EBuffStackType)buffData.BuffStackType)
        {
            // Both types keep the held buffs and turn the new one away.
            case EBuffStackType.ENone or EBuffStackType.EDiscardB:
                hasRoom = false;
                break;
            case EBuffStackType.EReplace:
                stacks = true;
                Replace(held);
                break;
            case EBuffStackType.EReplaceAndTimeMax:
                stacks = true;
                KeepLongestTime(held, buffData);
                Replace(held);
                break;
            // The held buffs stay, and the new one runs beside them.
            case EBuffStackType.ESplitAB:
                stacks = true;
                break;
            case EBuffStackType.EEffectMaxAndTimeA:
                stacks = true;
                // One held buff that the new row does not beat is enough to refuse it, and then
                // none is removed.
                hasRoom = held.TrueForAll(buff => buff.IsMaxEffect(buffData));
                if (hasRoom) Replace(held);
                break;
        }
        ListPool<BaseBuff>.Recycle(held);
        return hasRoom;
    }

    private void Replace(List<BaseBuff> held)
    {
        foreach (BaseBuff buff in held) RemoveBuff(buff.Owner, buff);
    }

    private static void KeepLongestTime(List<BaseBuff> held, Buffinfo buffData)
    {
        // A negative time means lasting, so it becomes the largest number before times are
        // compared. A row of 3000 ms against a held buff with 4500 left becomes 4500; against one
        // with 2000 left it stays 3000.
        int time = buffData.BuffTime < 0 ? int.MaxValue : buffData.BuffTime;
        foreach (BaseBuff buff in held)
            if (buff.BuffTime > time)
                time = buff.BuffTime;
        // Written into the row because Init takes the new buff's time from there; the caller's row
        // changes with it.
        buffData.BuffTime = time;
    }
}
