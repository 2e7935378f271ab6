using Valley.Art;

namespace Valley.ContentBuild;

/// <summary>Heroes, pets, monsters, buildings and things to pick up, as the battle and the windows load them.</summary>
public sealed class FigurePacker : IContentPacker
{
    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        .. Catalogue.Cast.Select(one => new PackJob($"figures/{one.Name}", [], output =>
            output.Figure(one.Make(), $"MobaBattle/{one.Folder}/{one.Name}_l", $"HighModel/{one.Folder}/{one.Name}_h"))),
        .. Catalogue.BattleOnly.Select(one => new PackJob($"figures/{one.Path}", [], output => output.Figure(one.Make(), one.Path))),
    ];
}
