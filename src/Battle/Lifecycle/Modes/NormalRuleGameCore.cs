/*
 * Ends the battle when a main base dies: EnterFinish listens to both camps, and the signal's camp
 * is passed on to ReqGameEnd.
 */
namespace Valley.Battle;

/// <summary>A side loses with its main base.</summary>
public sealed class NormalRuleGameCore : IGameCore
{
    private static readonly ECamp[] _sides = [ECamp.EBlue, ECamp.ERed];

    public void EnterFinish()
    {
        foreach (ECamp side in _sides)
        {
            BattleScene.instance.GetBattleCamp(side)?.SignalSet.OnMainBaseEntityDieSignal.AddListener(OnMainBaseEntityDie);
        }
    }

    private static void OnMainBaseEntityDie(ECamp camp) => MobaGameSys.instance.ReqGameEnd(camp);
}
