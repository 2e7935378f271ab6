using System.Numerics;
using Valley.Battle;

namespace Valley.Art;

/// <summary>What a map file puts on the ground beside the battle's own elements: it only blocks the way.</summary>
public enum GroundCover
{
    Grove, Woods, Octagon, Fountain, Lantern, Kerb, Post, Column,
}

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

    public IEnumerable<MapSite> All(ETileType element) => _sites[$"{element}"];

    public IEnumerable<MapSite> All(GroundCover cover) => _sites[$"{cover}"];
}
