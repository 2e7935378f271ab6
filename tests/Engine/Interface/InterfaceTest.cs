/*
 * Sets up a root canvas and a recording device for the interface tests, with helpers that place
 * boxes and act as the pointer. The base constructor resets the engine first, so the device and
 * the root belong to the current test.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

/// <summary>A root canvas of 1920 × 1080 units on a screen of as many pixels.</summary>
public abstract class InterfaceTest : EngineTest
{
    protected Node Root { get; }

    protected RecordingDevice Device { get; } = new();

    protected InterfaceTest()
    {
        Painter.Use(Device);
        Root = new Node("UIRoot");
        Root.Add<Rect>();
        Root.Add<CanvasScaler>();
        Root.Add<Canvas>();
    }

    /// <summary>A node whose lower left corner lies here on the canvas.</summary>
    protected Node Box(string name, float x, float y, float width, float height, Node? parent = null)
    {
        Node node = new(name, parent ?? Root);
        Rect rect = node.Add<Rect>();
        // With anchors and pivot at zero, the position is measured from the parent's lower left
        // corner and SizeDelta is the full size. A box at 50 in a parent at 50 thus begins at 100.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        return node;
    }

    protected T Box<T>(string name, float x, float y, float width, float height, Node? parent = null) where T : Component, new() =>
        Box(name, x, y, width, height, parent).Add<T>();

    /// <summary>What one picture of the canvases consists of.</summary>
    protected List<DrawnBatch> Draw()
    {
        // The list returned is the device's own and is emptied by the next call, so copy it to
        // compare two pictures.
        Device.Batches.Clear();
        Painter.DrawInterface(null);
        return Device.Batches;
    }

    protected static void Press(float x, float y) => Touch(Input.Press, x, y);

    protected static void Move(float x, float y) => Touch(Input.Move, x, y);

    protected static void Release(float x, float y) => Touch(Input.Release, x, y);

    protected static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    private static void Touch(Action<Vector2, int> report, float x, float y)
    {
        report(new Vector2(x, y), 0);
        // The frame lets the controls handle the report before the helper returns, so a tap takes
        // two frames.
        RunFrames(1);
    }
}
