/*
 * Does its work once, in OnExecute: it looks up the child row, collects the units of the owner's
 * camp within HaloRadius and adds the buff to each. It keeps no hold on the buffs it gave, which
 * then run by themselves.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Gives a buff once to everybody of the owner's camp around it.</summary>
[Buff((int)EBuffType.E116, Args = 1)]
public sealed class Buff116 : BaseBuff
{
    public override void OnExecute()
    {
        Buffinfo? child = TableBattleTool.GetBuffInfoDataById(BuffInfo.BuffArgs[0]);
        if (child is null) BDebug.LogError($"[策划]: BuffId[{BuffId}]配置错误, buff表无此嵌套的buffId[{BuffInfo.BuffArgs[0]}]", LogType.UI);
        else GiveToAll(child);
        base.OnExecute();
    }

    private void GiveToAll(Buffinfo child)
    {
        // Borrowed from the pool, so it has to go back once the loop is done.
        List<BaseEntity> found = ListPool<BaseEntity>.Get();
        FindOwnUnits(found, BuffInfo.HaloRadius);
        foreach (BaseEntity unit in found) BuffManager.instance.AddBuff(Creater, unit, child);
        ListPool<BaseEntity>.Recycle(found);
    }
}
