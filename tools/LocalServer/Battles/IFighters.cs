using UdpMsg;

namespace Valley.Servers;

/// <summary>Plays the heroes that nobody plays.</summary>
internal interface IFighters
{
    void Enter(BattleRoom room);

    void Take(BattleRoom room, s2c_onFrame frame);

    void Leave(BattleRoom room);

    /// <summary>Whether those of a side still have hope.</summary>
    bool FightOn(BattleRoom room, int camp);
}
