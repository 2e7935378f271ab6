using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A portal. Those with the same row lead to each other.</summary>
[Area((int)EAreaType.EPortal)]
public sealed class AreaPortal : BaseArea
{
    public int PortalDataId { get; private set; }

    /// <summary>Milliseconds that a hero has to stand in it.</summary>
    public int TriggerTime { get; private set; }

    /// <summary>Milliseconds until the same hero may use the group again.</summary>
    public int UseCdTime { get; private set; }

    public override void InitData(int dataId)
    {
        Landform? row = TableBattleTool.GetLandformDataById(dataId);
        if (row is null)
        {
            Log.Error($"[策划]: 传送门配置错误, Landform表无此Id= {dataId}");
            return;
        }

        PortalDataId = dataId;
        UseCdTime = row.Arg01;
        TriggerTime = row.Arg04;
    }

    protected override void OnUnitEnter(BaseEntity unit) => BDebug.Log("有角色进入 传送门 <<<==", LogType.UI);

    protected override void OnUnitLeave(BaseEntity unit) => BDebug.Log("有角色离开 传送门 =>>>", LogType.UI);
}
