/*
 * Checks the order and size of the drawing passes for three kinds of glow. A RecordingDevice takes
 * the place of the real one and notes each pass as a target and a number; Check compares the notes
 * after a frame.
 */
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

/// <summary>Through which pictures a camera's own one goes before it is shown, at 1280 × 720.</summary>
public sealed class GlowTests : EngineTest
{
    private readonly RecordingDevice _device = new();
    private readonly Node _camera;

    public GlowTests()
    {
        Screen.Resize(1280, 720);
        Painter.Use(_device);
        GameLoop.Draw = Painter.DrawScene;
        _camera = new Node("SceneCamera");
        _camera.Add<Camera>();
    }

    public override void Dispose()
    {
        // Draw and the device are static and would reach into later tests, so both are put back
        // before the base cleans up.
        GameLoop.Draw = null;
        Painter.Use(new EmptyDevice());
        base.Dispose();
    }

    /// <summary>
    /// Low works at a quarter of the window's width and High at half. One blur adds two passes,
    /// none adds nothing, and Sgx uses passes 4 and 5 in place of 2 and 3.
    /// </summary>
    [Theory]
    [InlineData(Resolution.Low, 1, BlurType.Standard, "320x180 1, 320x180 2, 320x180 3, window 0")]
    [InlineData(Resolution.High, 0, BlurType.Standard, "640x360 1, window 0")]
    [InlineData(Resolution.Low, 1, BlurType.Sgx, "320x180 1, 320x180 4, 320x180 5, window 0")]
    public void The_glow_of_a_scene_is_made_small_and_laid_over_it(Resolution resolution, int blurs, BlurType type, string passes)
    {
        SceneBloom glow = _camera.Add<SceneBloom>();
        (glow.resolution, glow.blurIterations, glow.blurType) = (resolution, blurs, type);
        Check(passes);
    }

    [Fact]
    public void The_glow_of_a_part_adds_up_from_ever_smaller_pictures()
    {
        _camera.Add<PartBloom>();
        Check("640x360 0, 320x180 1, 160x90 1, 320x180 3, 80x45 1, 320x180 3, window 2");
        // The camera must have its own target back after the frame.
        Assert.Null(_camera.Need<Camera>().Target);
    }

    /// <summary>
    /// With 6 no pass at all is expected, not even one to the window.
    /// </summary>
    [Theory]
    [InlineData(1, "640x360 0, window 2")]
    [InlineData(4, "320x180 0, 160x90 1, 80x45 1, 160x90 1, window 2")]
    [InlineData(6, "")]
    public void More_passes_make_a_wider_glow(int count, string passes)
    {
        _camera.Add<MobileBloom>().NumberOfPasses = count;
        Check(passes);
    }

    private void Check(string passes)
    {
        RunFrames(1);
        Assert.Equal(passes, string.Join(", ", _device.Passes));
        _device.Passes.Clear();
        // A second frame has to give the same passes, so nothing may carry over from the first.
        RunFrames(1);
        Assert.Equal(passes, string.Join(", ", _device.Passes));
    }
}
