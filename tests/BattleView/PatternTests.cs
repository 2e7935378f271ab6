/*
 * Draws effects through a RecordingDevice and reads the recorded corners instead of pixels. The
 * constructor plugs the device and the scene drawing into the static Painter and GameLoop and adds
 * a camera. Dispose takes both out again, or later tests would go on drawing into this device.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

/// <summary>What materials do to effects.</summary>
public sealed class PatternTests : EngineTest
{
    private readonly RecordingDevice _device = new();

    public PatternTests()
    {
        Painter.Use(_device);
        GameLoop.Draw = Painter.DrawScene;
        new Node("SceneCamera") { Position = new Vector3(0, 0, -20) }.Add<Camera>();
    }

    public override void Dispose()
    {
        GameLoop.Draw = null;
        Painter.Use(new EmptyDevice());
        base.Dispose();
    }

    [Fact]
    public void Effects_end_where_the_rectangle_around_them_does()
    {
        Node list = new("list");
        list.Add<Rect>().SizeDelta = new Vector2(4, 2);
        // The rectangle is 4 wide and reaches from -2 to 2, so the lights at -2.5 and 2.5 have
        // their middles outside and must vanish.
        foreach (float x in (float[])[-2.5f, -1.5f, 0, 1.5f, 2.5f])
            new Node("light", list) { LocalPosition = new Vector3(x, 0, 0) }.Add<SpriteRenderer>();
        list.Add<EffectClip>();
        RunFrames(2);
        // Four corners make one quad, and their average x is the light's middle.
        Assert.Equal([-1.5f, 0, 1.5f], _device.Worlds[^1].Effects.Chunk(4).Select(quad => quad.Average(corner => corner.Position.X)));
    }

    [Fact]
    public void A_pattern_runs_with_the_games_time()
    {
        Node light = new("light");
        light.Add<SpriteRenderer>();
        light.Add<uv_l>().scrollSpeed = 2;
        RunFrames(1);
        float before = _device.Worlds[^1].Effects[0].Kind.Y;
        RunFrames(10);
        // At speed 2, a growth of 1 over ten frames comes to half a second of the game's time.
        Assert.Equal(before + 1, _device.Worlds[^1].Effects[0].Kind.Y, 0.001f);
    }
}
