namespace Valley.Battle;

/// <summary>A side loses with its main base.</summary>
public sealed class NormalRuleGameCore : IGameCore
{
    public void EnterFinish()
    {
        BattleScene.instance.GetBattleCamp(ECamp.EBlue)?.SignalSet.OnMainBaseEntityDieSignal.AddListener(OnMainBaseEntityDie);
        BattleScene.instance.GetBattleCamp(ECamp.ERed)?.SignalSet.OnMainBaseEntityDieSignal.AddListener(OnMainBaseEntityDie);
    }

    public void ExitFinish()
    {
        BattleScene.instance.GetBattleCamp(ECamp.EBlue)?.SignalSet.OnMainBaseEntityDieSignal.RemoveListener(OnMainBaseEntityDie);
        BattleScene.instance.GetBattleCamp(ECamp.ERed)?.SignalSet.OnMainBaseEntityDieSignal.RemoveListener(OnMainBaseEntityDie);
    }

    private static void OnMainBaseEntityDie(ECamp camp) => MobaGameSys.instance.ReqGameEnd(camp);
}
