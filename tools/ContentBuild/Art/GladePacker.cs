using Valley.Art;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The place behind the lobby, and what the team stands on.</summary>
public sealed class GladePacker : IContentPacker
{
    private const string Folder = "HighModel/Glade/";

    /// <summary>How high above the ground the team stands.</summary>
    private const float Feet = 0.1f;

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("lands/glade", [], output =>
    {
        using MemoryStream land = new();
        ModelFile.Write(land, Glade.Build());
        output.Asset($"{Folder}glade.land", land.ToArray());
        foreach ((string name, Func<ShapeBuilder> make) in GroundStands.All)
            output.Model(Folder + name, Figure.Still(new ShapeBuilder().At(0, Feet, 0).Turn(0, 180, 0).Add(Figure.Still(make()), SideColors.Neutral), Feet).Build());
    })];
}
