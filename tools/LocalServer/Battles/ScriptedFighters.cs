using UdpMsg;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Fills the empty seats of every battle with scripted heroes.</summary>
internal sealed class ScriptedFighters(World world) : IFighters, IDisposable
{
    private readonly Dictionary<BattleRoom, ScriptedCrew> _crews = [];

    /// <summary>Begins at once: nobody's first battle waits for it.</summary>
    private readonly Task _preparation = Task.Run(() => Prepare(world.Settings.Content));

    public void Enter(BattleRoom room)
    {
        if (room.Seats.Any(seat => seat.Person is null)) _crews.Add(room, new ScriptedCrew(world, room, _preparation));
    }

    public void Take(BattleRoom room, s2c_onFrame frame) => _crews.GetValueOrDefault(room)?.Take(frame);

    public void Leave(BattleRoom room)
    {
        if (_crews.Remove(room, out ScriptedCrew? crew)) crew.Leave();
    }

    public bool FightOn(BattleRoom room, int camp) => _crews.GetValueOrDefault(room)?.HasHope(camp) == true;

    /// <summary>Until they have done all that they know of: for whoever steps the time by himself.</summary>
    public void WaitForWork()
    {
        foreach (ScriptedCrew crew in _crews.Values) crew.WaitForWork();
    }

    public void Dispose()
    {
        ScriptedCrew[] crews;
        lock (world.Gate) crews = [.. _crews.Values];
        foreach (ScriptedCrew crew in crews) crew.Dispose();
    }

    private static void Prepare(string content)
    {
        SqliteLoder.LoadAtOnce(content);
        OwnCode.Add(typeof(MobaGameSys).Assembly);
        Managers.Fill();
    }
}
