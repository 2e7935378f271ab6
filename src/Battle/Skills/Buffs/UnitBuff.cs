using System.Diagnostics.CodeAnalysis;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The buffs of one unit. They run in slot order: a new buff takes the slot that was freed last.</summary>
public sealed partial class UnitBuff(BaseEntity master)
{
    private readonly SlotMap<int, BaseBuff> _buffs = new();
    private readonly Dictionary<int, List<BaseBuff>> _groups = [];
    private readonly List<BaseBuff> _ticking = [];

    /// <summary>Result of the last `GetBuffList`.</summary>
    private readonly List<BaseBuff> _found = [];

    public BaseEntity Master { get; } = master;

    public int Count => _buffs.Count;

    public void AddBuff(BaseBuff buff)
    {
        _buffs.TryAdd(buff.Uid, buff);
        if (!_groups.TryGetValue(buff.GroupId, out List<BaseBuff>? group)) _groups[buff.GroupId] = group = ListPool<BaseBuff>.Get();
        if (group.Contains(buff)) BDebug.LogError("[程序]: UnitBuff.AddBuff 逻辑漏洞, 理论上不该出现!", LogType.UI);
        else group.Add(buff);
        Master.SignalSet.OnAddBuffSignal.Dispatch(buff);
        if (BDebug.IsOn(LogType.UI))
            BDebug.Log($"在目标{Master.EntityId}上, 添加 Uid[{buff.Uid}], BuffId[{buff.BuffId}], BuffType[{buff.BuffType}], " +
                       $"BuffTime[{buff.BuffTime}], Buff描述:{buff.BuffInfo.sss1}", "cyan", LogType.UI);
    }

    public void Remove(BaseBuff buff)
    {
        buff.End();
        _buffs.Remove(buff.Uid);
        if (_groups.TryGetValue(buff.GroupId, out List<BaseBuff>? group) && group.Remove(buff) && group.Count == 0)
        {
            _groups.Remove(buff.GroupId);
            ListPool<BaseBuff>.Recycle(group);
        }
        Master.SignalSet.OnRemoveBuffSignal.Dispatch(buff);
    }

    public BaseBuff? GetBuff(int uid) => _buffs.TryGetValue(uid, out BaseBuff? buff) ? buff : null;

    /// <summary>Whether the unit already holds buffs of the row's group.</summary>
    /// <param name="buffs">These, in the order in which they came. The caller gives the list back to the pool.</param>
    public bool CanStackBuffInfo(Buffinfo buffInfo, [NotNullWhen(true)] out List<BaseBuff>? buffs)
    {
        buffs = null;
        if (!_groups.TryGetValue(buffInfo.GroupId, out List<BaseBuff>? group)) return false;
        buffs = ListPool<BaseBuff>.Get();
        buffs.AddRange(group);
        return true;
    }

    public void OnLogicFrame()
    {
        _ticking.Clear();
        for (int slot = 0; slot < _buffs.SlotCount; slot++)
            if (_buffs.TryGetAt(slot, out BaseBuff? buff))
                _ticking.Add(buff);
        for (int i = 0; i < _ticking.Count; i++) _ticking[i].OnLogicFrame();
    }

    public bool HasBuff(EBuffType[] eBuffTypes)
    {
        for (int slot = 0; slot < _buffs.SlotCount; slot++)
            if (_buffs.TryGetAt(slot, out BaseBuff? buff) && Array.IndexOf(eBuffTypes, buff.BuffType) >= 0)
                return true;
        return false;
    }

    public List<BaseBuff> GetBuffList(EBuffType eBuffType) => Find(eBuffType, static (buff, type) => buff.BuffType == type);

    public List<BaseBuff> GetBuffList(EBuffGain eBuffGain) => Find(eBuffGain, static (buff, gain) => buff.BuffGain == gain);

    /// <summary>Removes what a query found. Answers whether there was anything.</summary>
    public bool RemoveAll(List<BaseBuff> query)
    {
        List<BaseBuff> found = ListPool<BaseBuff>.Get(); // the end of one buff may ask for others
        found.AddRange(query);
        foreach (BaseBuff buff in found)
            if (!buff.IsEnd)
                BuffManager.instance.RemoveBuff(Master, buff);
        bool any = found.Count > 0;
        ListPool<BaseBuff>.Recycle(found);
        return any;
    }

    /// <param name="wanted">Handed on, because a lambda that held it would cost memory at each call.</param>
    private List<BaseBuff> Find<T>(T wanted, Func<BaseBuff, T, bool> isWanted)
    {
        _found.Clear();
        for (int slot = 0; slot < _buffs.SlotCount; slot++)
            if (_buffs.TryGetAt(slot, out BaseBuff? buff) && isWanted(buff, wanted))
                _found.Add(buff);
        return _found;
    }

    /// <summary>The buffs' part of the unit's state.</summary>
    public void ListState(IStateReader reader)
    {
        int uids = 0, times = 0;
        for (int slot = 0; slot < _buffs.SlotCount; slot++)
        {
            if (!_buffs.TryGetAt(slot, out BaseBuff? buff)) continue;
            uids += buff.Uid;
            times += buff.BuffTime;
        }
        reader.Read("buffs", Count);
        reader.Read("buff uids", uids);
        reader.Read("buff times", times);
    }
}
