using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The place behind the lobby, and what the team stands on.</summary>
public sealed class GladePacker : IContentPacker
{
    private const string Folder = "HighModel/Glade/";

    private static readonly string[] _inputs =
        ["tools/Art/Scenes", "tools/Art/Maps", "tools/Art/Shapes", "tools/Art/Cast/Places", "tools/ContentBuild/Art", "src/Engine/World3D/Models", ArtSources.SideColors];

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("lands/glade", _inputs, output =>
    {
        using MemoryStream land = new();
        ModelFile.Write(land, Glade.Build());
        output.Asset($"{Folder}glade.land", land.ToArray());
        output.Model($"{Folder}stand", Figure.Still(Stands.Plate(), 0.1f).Build());
    })];
}
