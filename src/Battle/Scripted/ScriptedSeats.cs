namespace Valley.Battle;

/// <summary>Who of this battle is played by the machine. A newcomer of the bench counts as a person: he plays like one.</summary>
internal sealed class ScriptedSeats
{
    private readonly HashSet<int> _uids = [];

    public static ScriptedSeats Current => MobaGameSys.instance.Part<ScriptedSeats>();

    public void Add(int uid) => _uids.Add(uid);

    public bool Has(HeroEntity hero) => _uids.Contains(hero.ServerId);
}
