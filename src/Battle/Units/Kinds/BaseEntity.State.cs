namespace Valley.Battle;

public abstract partial class BaseEntity
{
    /// <summary>All that must be the same on every machine. It takes stored values: reading through hooks could change them.</summary>
    public void ListState(IStateReader reader)
    {
        reader.Read("id", EntityId);
        reader.Read("dead", IsDie ? 1 : 0);
        reader.Read("state", (int)GetCurrentState());
        reader.Read("position", LogicPos);
        reader.Read("forward", LogicForward);
        reader.Read("hp", UnitAttr.GetStored(EAttrType.Hp));
        reader.Read("level", UnitAttr.GetStored(EAttrType.Level));
        reader.Read("exp", UnitAttr.GetStored(EAttrType.Exp));
        reader.Read("skill", UnitSkill.CurSkill?.Id ?? 0);
        UnitBuff.ListState(reader);
    }
}
