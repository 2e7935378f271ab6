namespace Valley.Battle;

/// <summary>The players are those of the battle's start.</summary>
public sealed class Server1v1GameSystem(BattleStart start) : OneAgainstOneGameSystem
{
    protected override string StartLine => "启动联网1v1模式";

    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(start.UserId);
        return LoadData(start.RandomSeed, start.PlayerInfos);
    }
}
