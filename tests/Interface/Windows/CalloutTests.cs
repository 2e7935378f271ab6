/*
 * Checks where Callout.Place puts a panel and its beak beside a point on the screen. The points
 * lie in the middle and near corners, where the panel can't simply stay on its side.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class CalloutTests : EngineTest
{
    private const float Width = 1920, Height = 1080, Reach = 60, Margin = 24;

    /// <summary>
    /// For the point (80, 1000) the square to keep free runs from 20 to 140 and from 940 to 1060. A
    /// panel 460 wide has no room to its left.
    /// </summary>
    [Theory]
    [InlineData(1, 960, 540)]
    [InlineData(0, 960, 540)]
    [InlineData(1, 80, 1000)]
    [InlineData(0, 1850, 1000)]
    [InlineData(1, 80, 70)]
    [InlineData(0, 1850, 70)]
    public void What_it_speaks_of_stays_in_view(float pivot, float x, float y)
    {
        Rect screen = Add("screen", null, new Vector2(Width, Height)), panel = Add("panel", screen.Node, new Vector2(460, 200)), beak = Add("beak", screen.Node, new Vector2(20, 36));
        panel.Pivot = new Vector2(pivot, 0);
        Vector2 thing = screen.LocalArea.Min + new Vector2(x, y);
        Callout.Place(panel, beak.Node, screen.Node.ToWorld(new Vector3(thing, 0)), Reach, Margin);
        Vector3 place = panel.Node.LocalPosition;
        // LocalArea counts from the panel's pivot, so adding the local position gives the area
        // covered in the coordinates of the screen, whichever pivot was set.
        Area covered = new(panel.LocalArea.Min + new Vector2(place.X, place.Y), panel.Size);
        Assert.True(screen.LocalArea.Contains(covered.Grow(new Insets(Margin, Margin, Margin, Margin))));
        Assert.False(covered.Overlaps(new Area(thing.X - Reach, thing.Y - Reach, 2 * Reach, 2 * Reach)));
        Assert.InRange(beak.Node.LocalPosition.X, covered.X, covered.Max.X);
    }

    private static Rect Add(string name, Node? parent, Vector2 size)
    {
        Node node = new(name, parent);
        Rect rect = node.Add<Rect>();
        rect.SetSize(size);
        return rect;
    }
}
