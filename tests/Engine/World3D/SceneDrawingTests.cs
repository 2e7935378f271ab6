/*
 * Draws small scenes through Painter and looks at what the recording device received. The tests
 * place a camera, mostly at z = -10 and looking along +z, add a model, land or effect, and call
 * DrawScene. A picture with nothing in view adds no entry to Worlds, so its count tells whether
 * something was drawn. The meshes have two corners and no triangles, since bounds are enough here.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class SceneDrawingTests : EngineTest
{
    private readonly RecordingDevice _device = new();

    public SceneDrawingTests() => Painter.Use(_device);

    private sealed class Spot : EffectRenderer
    {
        protected override void Paint(EffectBrush brush) => brush.Flat(EffectShape.Ring, new Vector3(0, 0, 2), 0.5f, 0xffffff, height: 0);
    }

    [Theory]
    [InlineData(true, 9, 0, true)]
    [InlineData(true, 12, 0, false)]
    [InlineData(false, 9, 0, true)]
    [InlineData(false, 9, -30, false)]
    public void Only_what_lies_in_the_view_is_drawn(bool isOrthographic, float x, float z, bool isSeen)
    {
        Camera camera = new Node("camera").Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Node.LocalPosition = new Vector3(0, 0, -10);
        // The ball reaches 1 to each side: at x = 9 it begins at 8, inside the view, at 12 it
        // begins at 11, outside. z = -30 lies behind the camera.
        Node node = new("ball") { LocalPosition = new Vector3(x, 0, z) };
        node.Add<ModelRenderer>().Model = new Model(new Mesh([new(-Vector3.One, 0, 0), new(Vector3.One, 0, 0)], []), new Rig(new Vector3[8]), [], []);
        Painter.DrawScene();
        Assert.Equal(isSeen, _device.Worlds.Count == 1);
    }

    [Fact]
    public void A_model_that_has_faded_away_throws_no_shadow_either()
    {
        new Node("camera").Add<Camera>().Node.LocalPosition = new Vector3(0, 0, -10);
        ModelRenderer ball = new Node("ball").Add<ModelRenderer>();
        ball.Model = new Model(new Mesh([new(-Vector3.One, 0, 0), new(Vector3.One, 0, 0)], []), new Rig(new Vector3[8]), [], []);
        foreach (float opacity in (ReadOnlySpan<float>)[0.1f, 0])
        {
            ball.Material.SetColor("_Color", Color.White with { A = opacity });
            Painter.DrawScene();
        }
        // Worlds grows with each picture, so a single entry means that 0.1 was drawn and 0 gave
        // nothing, not even a shadow.
        Assert.Single(_device.Worlds);
    }

    [Fact]
    public void What_is_drawn_once_for_a_new_scene_ends_when_the_scene_is_left_before_it_was_seen()
    {
        new Node("camera").Add<Camera>().Node.LocalPosition = new Vector3(0, 0, -10);
        new Node("spot").Add<Spot>();
        Painter.DrawScene();
        int usual = Painter.WorldCalls;
        // Prepare adds calls for the new scene; LeaveScene must cancel them, which brings
        // WorldCalls back to the usual count.
        Painter.Prepare(Scenes.Active);
        Painter.DrawScene();
        Assert.True(Painter.WorldCalls > usual);

        Painter.LeaveScene();
        Painter.DrawScene();
        Assert.Equal(usual, Painter.WorldCalls);
    }

    /// <summary>A ball around such a wall would reach into every picture.</summary>
    [Theory]
    [InlineData(true, 9, 40, true)]
    [InlineData(true, 12, 40, false)]
    [InlineData(false, 13, 40, true)]
    [InlineData(false, 13, 1, false)]
    public void A_long_piece_of_land_is_drawn_where_it_reaches_into_the_view(bool isOrthographic, float x, float length, bool isSeen)
    {
        Camera camera = new Node("camera").Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Node.LocalPosition = new Vector3(0, 0, -10);
        // In perspective the view widens with depth, so a wall beginning at x = 12 comes into it
        // when it reaches z = 40, but not when it ends at z = 1. In the orthographic view depth
        // doesn't help.
        Vector3 middle = new(x, 0, 0), half = new(1, 1, length);
        new Node("land").Add<LandRenderer>().Land = new Land(Mood.Studio, [new Mesh([new(middle - half, 0, 0), new(middle + half, 0, 0)], [])], []);
        Painter.DrawScene();
        Assert.Equal(isSeen, _device.Worlds.Count == 1);
    }

    [Theory]
    [InlineData(0, true, SolidKind.Canopy)]
    [InlineData(0, false, SolidKind.Ground)]
    [InlineData(9, true, SolidKind.Ground)]
    public void A_tree_fades_only_before_somebody_who_is_seen(float heroX, bool isSeen, SolidKind drawnAs)
    {
        Camera camera = new Node("camera").Add<Camera>();
        camera.IsOrthographic = true;
        camera.Node.LocalPosition = new Vector3(0, 0, -10);
        // The hero stands at z = 6, behind the land around the origin. At x = 0 it is covered and
        // the land becomes Canopy; at x = 9, or when the hero is inactive, the land stays Ground.
        Node hero = new("hero") { LocalPosition = new Vector3(heroX, 0, 6) };
        hero.Add<KeptInSight>();
        hero.Active = isSeen;
        new Node("land").Add<LandRenderer>().Land = new Land(Mood.Studio, [new Mesh([new(-Vector3.One, 0, 0), new(Vector3.One, 0, 0)], [])], []);
        Painter.DrawScene();
        Assert.Equal(drawnAs, Assert.Single(_device.Worlds[0].Solids).Kind);
    }

    [Fact]
    public void An_effect_is_painted_in_the_space_of_its_node()
    {
        new Node("camera").Add<Camera>().Node.LocalPosition = new Vector3(0, 0, -10);
        Node node = new("spot") { LocalPosition = new Vector3(5, 0, 0), LocalEuler = new Vector3(0, 90, 0), LocalScale = new Vector3(2) };
        node.Add<Spot>();
        Painter.DrawScene();
        // The ring's middle (0, 0, 2) is scaled to 4, turned onto x and moved by 5, which gives 9.
        // Adding a quarter of each corner gives the mean, as the ring has four.
        Vector3 middle = _device.Worlds[0].Effects.Aggregate(Vector3.Zero, (sum, corner) => sum + corner.Position / 4);
        Assert.True(Vector3.Distance(new Vector3(9, 0, 0), middle) < 1e-4f, $"The spot is at {middle}");
    }

    [Fact]
    public void A_camera_with_a_target_measures_and_draws_there()
    {
        Camera camera = new Node("camera").Add<Camera>();
        camera.Target = RenderTexture.Borrow(200, 100);
        // The middle of a 200 by 100 target is (100, 50), and z is the distance from the camera.
        Assert.Equal(new Vector3(100, 50, 4), camera.WorldToScreen(new Vector3(0, 0, 4)));
        camera.Target.GiveBack();
        // A texture given back is lent again to the next borrower of the same size.
        Assert.Same(camera.Target, RenderTexture.Borrow(200, 100));
    }
}
