using System.Numerics;

namespace Valley.Art;

/// <summary>One thing of a map file, in metres.</summary>
/// <param name="What">The name that the file gives it.</param>
public sealed record MapSite(string What, Vector2 Place, float Radius, Vector2 Size);

/// <summary>
/// What stands where on the left half of a map; the right half is the same, turned through the middle. The map file
/// blocks just these places, so that nobody walks through a tree.
/// </summary>
public sealed class MapPlan(IEnumerable<MapSite> sites)
{
    private readonly ILookup<string, MapSite> _sites = sites.ToLookup(site => site.What);

    public IEnumerable<MapSite> All(string what) => _sites[what];
}
