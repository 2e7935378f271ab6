using Valley.Art;

namespace Valley.ContentBuild;

/// <summary>Heroes, pets, monsters, buildings and things to pick up, as the battle and the windows load them.</summary>
public sealed class FigurePacker : IContentPacker
{
    private static readonly string[] _inputs = ["tools/Art/Cast", "tools/Art/Motion", "tools/Art/Shapes", "tools/ContentBuild/Art", "src/Engine/World3D/Models", ArtSources.SideColors];

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
    [
        .. Catalogue.Cast.Select(one => new PackJob($"figures/{one.Name}", _inputs, output =>
            output.Figure(one.Make(), $"MobaBattle/{one.Folder}/{one.Name}_l", $"HighModel/{one.Folder}/{one.Name}_h"))),
        .. Catalogue.BattleOnly.Select(one => new PackJob($"figures/{one.Path}", _inputs, output => output.Figure(one.Make(), one.Path))),
    ];
}
