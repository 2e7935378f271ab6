namespace Valley.Battle;

/// <summary>Three against three: the side whose main base falls has lost.</summary>
public sealed class Server3v3GameSystem(BattleStart start) : ThreeAgainstThreeGameSystem
{
    public override MobaGameLoadData GetLoadData()
    {
        MobaGameSys.instance.SetUserId(start.UserId);
        return LoadData(start.RandomSeed, start.PlayerInfos);
    }

    protected override void OnInit()
    {
        AddGameCore(EGameCore.ENormalRule, new NormalRuleGameCore());
        base.OnInit();
    }
}
