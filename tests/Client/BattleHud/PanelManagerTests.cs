/*
 * Checks on a bare tree of nodes, without a battle, how ResetDepth spreads the sorting orders of
 * the canvases inside a panel.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public class PanelManagerTests : EngineTest
{
    [Fact]
    public void What_lies_in_a_panel_keeps_its_order_between_the_panel_and_the_next_one()
    {
        Node root = new("panel");
        PanelManager.AddCanvasComponent(root, SortingLayers.Default, 400);
        Canvas front = AddCanvas(root, "front", "ui_3", 1), back = AddCanvas(root, "back", SortingLayers.Default, 7);
        Canvas hidden = AddCanvas(root, "hidden", SortingLayers.Default, 9);
        hidden.Node.Active = false;
        PanelDepth depth = root.Add<PanelDepth>();

        // Layer goes before order: back (7) gets 400, hidden (9) 402 although it is inactive, and
        // front 404 despite its order of 1, because its layer was another.
        depth.ResetDepth(400);

        Assert.Equal((400, 402, 404), (back.SortingOrder, hidden.SortingOrder, front.SortingOrder));
        Assert.Equal(SortingLayers.Default, front.SortingLayer);
        Assert.Equal(500, depth.MaxOrder);
        // An order given later, here between 400 and MaxOrder, survives a reset to the same base.
        back.SortingOrder = 450;
        depth.ResetDepth(400);
        Assert.Equal(450, back.SortingOrder);
    }

    private static Canvas AddCanvas(Node parent, string name, string layer, int order)
    {
        Canvas canvas = new Node(name, parent).Add<Canvas>();
        (canvas.SortingLayer, canvas.SortingOrder) = (layer, order);
        return canvas;
    }
}
