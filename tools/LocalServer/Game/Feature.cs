namespace Valley.Servers;

/// <summary>
/// A part of the game's rules. Its public methods that take a player and a request message answer that request; what
/// they return is the reply. In which order features hear of what happens is left open.
/// </summary>
internal abstract class Feature(World world)
{
    protected World World { get; } = world;

    protected GameTables Tables => World.Tables;

    protected int Now => World.Now;

    /// <summary>The player has come in; his record is about to be sent.</summary>
    public virtual void OnEnter(Player player)
    {
    }

    /// <summary>The player's link is gone.</summary>
    public virtual void OnLeave(Player player)
    {
    }

    /// <summary>A new day has begun for this player, at midnight or when he logs in after it.</summary>
    public virtual void OnNewDay(Player player, bool isNewWeek)
    {
    }

    /// <summary>Several times a second.</summary>
    public virtual void OnTick()
    {
    }
}
