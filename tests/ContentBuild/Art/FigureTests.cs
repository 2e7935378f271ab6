using System.Numerics;
using Valley.Art;
using Valley.Engine;

namespace Valley.Tests.ContentBuild;

public sealed class FigureTests
{
    /// <summary>So many corners can be drawn without a graphics card while everybody fights.</summary>
    private static readonly (string Prefix, int Vertices)[] _budgets =
    [
        ("Hero", 1350), ("Pet", 850), ("MobaBattle/Monster", 800), ("MobaBattle/Building/main_base", 1750),
        ("MobaBattle/Building/capture_point", 1400), ("MobaBattle/Building", 1200), ("", 800),
    ];

    private static readonly string[] _needed = ["idle", "run", "attack", "skill1", "skill2", "die", "greet", "win"];

    [Fact]
    public void Every_figure_stays_within_its_budget()
    {
        IEnumerable<(string Path, Func<Figure> Make)> all = Catalogue.Cast.Select(one => (Path: $"{one.Folder}/{one.Name}", one.Make)).Concat(Catalogue.BattleOnly);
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
    public void Each_face_ends_with_the_corner_that_tells_how_it_lies()
    {
        ShapeBuilder shape = new();
        shape.Quad(Vector3.Zero, Vector3.UnitZ, new Vector3(1, 0, 1), Vector3.UnitX);
        shape.Quad(Vector3.Zero, Vector3.UnitX, new Vector3(1, -1, 0), -Vector3.UnitY);
        shape.Quad(Vector3.Zero, -Vector3.UnitY, new Vector3(0, -1, 1), Vector3.UnitZ);
        Mesh mesh = shape.Build();
        Assert.Equal(7, mesh.Vertices.Length);
        foreach (WorldVertex[] face in mesh.Indices.Select(index => mesh.Vertices[index]).Chunk(3))
            Assert.Equal(WorldVertex.Lying(face[0].Position, face[1].Position, face[2].Position), face[2].Tag);
    }

    /// <summary>What slopes down lies in its own shade: below the mouth that looks like a beard.</summary>
    [Fact]
    public void A_head_hardly_slopes_below_the_face()
    {
        Mesh mesh = HeroBody.Build(new Look(0, 0, 0, 0)).Build();
        float seen = 0, shaded = 0;
        foreach (WorldVertex[] face in mesh.Indices.Select(index => mesh.Vertices[index]).Chunk(3))
        {
            Vector3 way = Vector3.Cross(face[1].Position - face[0].Position, face[2].Position - face[0].Position);
            if ((face[2].Tag & WorldVertex.BoneMask) != (int)Bone.Head || way.Z <= 0) continue;
            seen += way.Z;
            if (way.Y < -way.Length() / 3) shaded += way.Z;
        }
        Assert.InRange(shaded / seen, 0, 0.05f);
    }

    [Fact]
    public void Heroes_and_pets_can_do_everything_and_have_all_hang_points()
    {
        foreach ((string folder, string name, Func<Figure> make, _) in Catalogue.Cast.Where(one => one.Folder is "Hero" or "Pet"))
        {
            Model model = make().Build();
            Assert.True(_needed.All(clip => model.Find(clip) is not null), $"{folder} {name} lacks a clip");
            Assert.Equal(["HeadPoint", "HitPoint", "FootPoint", "BonePoint1", "BonePoint2"], model.HangPoints.Select(point => point.Name));
        }
    }
}
