namespace Valley.Battle;

/// <summary>A wall that can be there or not. While it is, its cells block the way.</summary>
[Area((int)EAreaType.EAirWall)]
public sealed class AreaAirWall : BaseArea
{
    public override void SetEnable(bool isEnable)
    {
        base.SetEnable(isEnable);
        foreach (CellData cell in ElementItemData?.CellList ?? [])
        {
            if (BattleScene.instance.BattleMap[cell.x, cell.z] is { } ground) ground.mFlagValue = (byte)(isEnable ? 1 : 0);
        }
    }
}
