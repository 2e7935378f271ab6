/*
 * Checks where canvases and their rectangles end up on the screen, and which of them the pointer
 * finds. The tests build nodes under the root canvas of InterfaceTest, whose reference size is
 * 1920 × 1080, and run a frame where the layout must follow a change first. Positions are checked
 * by going from canvas to pixel and back, and depth and masks by what HitTest returns.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class CanvasTests : InterfaceTest
{
    [Theory]
    [InlineData(1280, 720, 0.5f, 1920, 1080)]
    [InlineData(1024, 768, 0, 1920, 1440)]
    [InlineData(3440, 1440, 1, 2580, 1080)]
    [InlineData(3440, 1440, 0.5f, 2225.67f, 931.67f)]
    public void A_root_canvas_fills_a_window_of_any_size(int width, int height, float match, float unitsWide, float unitsHigh)
    {
        Root.Need<CanvasScaler>().Match = match;
        Node corner = new("corner", Root);
        Rect rect = corner.Add<Rect>();
        // Anchors and pivot at one put the node on the canvas's upper right corner, which must
        // fall on the window's last pixel.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.One;
        Screen.Resize(width, height);
        RunFrames(1);

        Assert.Equal(unitsWide, Root.Rect!.Width, 0.1f);
        Assert.Equal(unitsHigh, Root.Rect.Height, 0.1f);
        Vector2 seen = rect.LocalToScreen(Vector2.Zero);
        Assert.Equal(width, seen.X, 0.05f);
        Assert.Equal(height, seen.Y, 0.05f);
    }

    [Fact]
    public void The_canvas_stands_before_its_camera_so_that_ten_units_are_one_of_the_world()
    {
        Node eye = new("UICamera") { Position = new Vector3(300, 20, -5), Euler = new Vector3(0, 90, 0) };
        Camera camera = eye.Add<Camera>();
        Node box = Box("box", 1060, 540, 10, 10);
        RunFrames(1);

        Assert.Same(camera, Root.Need<Canvas>().Camera);
        Assert.Equal(0.1f, Root.LocalScale.X, 0.0001f);
        // The canvas is 108 world units high, and half of that fills half a view of 60 degrees at
        // 54 / tan 30° = 93.53. The camera looks along +X, so its right is -Z: the box, 100 units
        // right of the middle at 960, lies at Z -5 - 10 = -15.
        Vector3 expected = new(300 + 93.53f, 20, -15);
        Assert.True(Vector3.Distance(expected, box.Position) < 0.01f, $"{box.Position}");
        Vector3 pixel = camera.WorldToScreen(box.Position);
        Assert.Equal(1060, pixel.X, 0.1f);
        Assert.Equal(540, pixel.Y, 0.1f);
        Assert.True(Vector3.Distance(box.Position, camera.ScreenToWorld(pixel)) < 0.01f);

        camera.Enabled = false;
        Box<Image>("picture", 0, 0, 100, 100);
        Assert.False(Root.Need<Canvas>().IsShown);
        Assert.Null(HitTest.Foremost(new Vector2(50, 50)));
    }

    [Fact]
    public void A_pixel_is_found_on_a_turned_rectangle_and_missed_behind_the_eye()
    {
        Node box = Box("box", 900, 500, 200, 100);
        box.LocalEuler = new Vector3(20, 30, 40);
        RunFrames(1);
        Vector2 point = new(150, 20);
        Assert.True(box.Rect!.TryScreenToLocal(box.Rect.LocalToScreen(point), null, out Vector2 found));
        Assert.True(Vector2.Distance(point, found) < 0.05f, $"{found}");

        // The rectangle now stands edge-on in the plane X = 900. The line through pixel 1500 runs
        // to the right of the middle at 960 and would meet that plane only behind the eye.
        box.LocalEuler = new Vector3(0, 90, 0);
        Assert.False(box.Rect.TryScreenToLocal(new Vector2(1500, 100), null, out _));
    }

    [Fact]
    public void Canvases_are_in_front_by_layer_then_order_then_place_in_the_tree()
    {
        Box<Image>("first", 0, 0, 100, 100);
        Canvas low = Sorted("low", 5), high = Sorted("high", 1_000_000);
        Canvas top = Sorted("top", -3, "ui_3");
        Box<Image>("last", 0, 0, 100, 100);
        // The five images lie on the same spot. The layer outweighs the order, which is why top
        // leads with -3, and images of one canvas go by their place in the tree, the later in
        // front.
        Assert.Equal(["top", "high", "low", "last", "first"], Hits());

        low.SortingOrder = 2_000_000;
        top.SortingLayer = SortingLayers.Default;
        Assert.Equal(["low", "high", "last", "first", "top"], Hits());

        high.OverrideSorting = false;
        // Without its own sorting, high falls back to its place in the tree, between first and
        // last.
        Assert.Equal(["low", "last", "high", "first", "top"], Hits());
        Assert.Equal(-1, SortingLayers.IndexOf("nowhere"));

        Canvas Sorted(string name, int order, string layer = SortingLayers.Default)
        {
            Canvas canvas = Box<Canvas>(name, 0, 0, 100, 100);
            canvas.Node.Add<Image>();
            (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, layer, order);
            return canvas;
        }
    }

    [Fact]
    public void Masks_nest_and_cut_the_pointer_but_invisible_things_take_it()
    {
        Node outer = Box("outer", 0, 0, 100, 100), inner = Box("inner", 50, 50, 100, 100, outer);
        outer.Add<RectMask>();
        inner.Add<RectMask>();
        inner.Add<CanvasGroup>().Alpha = 0;
        Box<Image>("wide", -50, -50, 400, 400, inner);
        // The masks share the square from 50 to 100. The point at X 40 is outside the inner mask
        // and the one at 110 outside the outer, though the image covers both.
        Assert.Equal("wide", HitTest.Foremost(new Vector2(75, 75))?.Node.Name);
        Assert.Null(HitTest.Foremost(new Vector2(40, 75)));
        Assert.Null(HitTest.Foremost(new Vector2(110, 75)));

        outer.Rect!.AnchoredPosition = new Vector2(9999, 9999);
        Assert.Null(HitTest.Foremost(new Vector2(75, 75)));
    }

    private static string[] Hits()
    {
        List<PointerHit> hits = [];
        HitTest.All(new Vector2(50, 50), hits);
        return [.. hits.Select(hit => hit.Node.Name)];
    }
}
