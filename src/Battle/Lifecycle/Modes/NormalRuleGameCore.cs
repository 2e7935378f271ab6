namespace Valley.Battle;

/// <summary>A side loses with its main base.</summary>
public sealed class NormalRuleGameCore : IGameCore
{
    private static readonly ECamp[] _sides = [ECamp.EBlue, ECamp.ERed];

    private readonly BattleListeners _listeners = new();

    public void EnterFinish()
    {
        foreach (ECamp side in _sides)
        {
            if (BattleScene.instance.GetBattleCamp(side) is { } camp) _listeners.Add(camp.SignalSet.OnMainBaseEntityDieSignal, OnMainBaseEntityDie);
        }
    }

    public void ExitFinish() => _listeners.Clear();

    private static void OnMainBaseEntityDie(ECamp camp) => MobaGameSys.instance.ReqGameEnd(camp);
}
