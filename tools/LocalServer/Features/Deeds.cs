using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Tells everything that rewards deeds what a player has done.</summary>
internal sealed class Deeds(World world) : Feature(world)
{
    /// <param name="subject">The class, hero or pet with which it was done.</param>
    public void Count(Player player, Deed deed, int times = 1, int subject = 0)
    {
        if (times <= 0) return;
        player.IsChanged = true;
        World.Tasks.Count(player, deed, times, subject);
        World.Pass.Count(player, deed, times, subject);
        World.Activities.Count(player, deed, times);
    }
}
