/*
 * Gives the tests of controls a gallery page to work on and a pointer to use it with. Open copies
 * a template below Root, wraps it in a page and starts it; Tap and Drag then aim at the middle of
 * a node. They build on the pointer calls of InterfaceTest, which take places on the screen.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

/// <summary>The controls in the templates of the gallery, used by pointer on a canvas of 1920 × 1080 pixels.</summary>
public abstract class PageTest : InterfaceTest
{
    protected PageTest()
    {
        OwnCode.Add(typeof(Node).Assembly, typeof(IButton).Assembly);
        OpenArt();
    }

    protected T Open<T>(string template, Func<Node, T> make) where T : GalleryPage
    {
        T page = make(BResources.Load<Template>($"Samples/Gallery/{template}")!.Copy(Root));
        // Init comes before Open, and the frame after them lets the page settle before a test
        // touches it.
        page.Init();
        page.Open(null);
        RunFrames(1);
        return page;
    }

    protected static Vector2 PlaceOf(Node node) => node.Rect!.LocalToScreen(node.Rect.LocalArea.Center);

    protected static void Tap(Node node) => Tap(PlaceOf(node).X, PlaceOf(node).Y);

    /// <summary>In ten steps, and lets go.</summary>
    protected static void Drag(Node from, Vector2 way)
    {
        // The start is read once, because the node itself may move during the drag.
        Vector2 start = PlaceOf(from);
        Press(start.X, start.Y);
        // Counting from 1 to 10 makes the last step land exactly where the pointer is released; a
        // way of -200 goes in steps of 20.
        for (int i = 1; i <= 10; i++) Move(start.X + way.X * i / 10, start.Y + way.Y * i / 10);
        Release(start.X + way.X, start.Y + way.Y);
    }
}
