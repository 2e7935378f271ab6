using Valley.Art;
using Valley.Engine;

namespace Valley.Tests.ContentBuild;

public sealed class FigureTests
{
    /// <summary>So many corners can be drawn without a graphics card while everybody fights.</summary>
    private static readonly (string Prefix, int Vertices)[] _budgets =
    [
        ("Hero", 850), ("Pet", 500), ("MobaBattle/Monster", 450), ("MobaBattle/Building/main_base", 1050),
        ("MobaBattle/Building/capture_point", 1050), ("MobaBattle/Building", 800), ("", 550),
    ];

    private static readonly string[] _needed = ["idle", "run", "attack", "skill1", "skill2", "die", "greet", "win"];

    [Fact]
    public void Every_figure_stays_within_its_budget()
    {
        var all = Catalogue.Cast.Select(one => (Path: $"{one.Folder}/{one.Name}", one.Make)).Concat(Catalogue.BattleOnly);
        string[] tooLarge =
        [
            .. from one in all
               let vertices = one.Make().Build().Mesh.Vertices.Length
               let budget = _budgets.First(budget => one.Path.StartsWith(budget.Prefix, StringComparison.Ordinal)).Vertices
               where vertices > budget
               select $"{one.Path}: {vertices} of {budget}",
        ];
        Assert.Empty(tooLarge);
    }

    [Fact]
    public void Heroes_and_pets_can_do_everything_and_have_all_hang_points()
    {
        foreach (var (folder, name, make, _) in Catalogue.Cast.Where(one => one.Folder is "Hero" or "Pet"))
        {
            Model model = make().Build();
            Assert.True(_needed.All(clip => model.Find(clip) is not null), $"{folder} {name} lacks a clip");
            Assert.Equal(["HeadPoint", "HitPoint", "FootPoint", "BonePoint1", "BonePoint2"], model.HangPoints.Select(point => point.Name));
        }
    }
}
