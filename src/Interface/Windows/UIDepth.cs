using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Keeps all that a window or widget shows in one band of orders, so that the next one lies above it.</summary>
public sealed partial class UIDepth : Component
{
    /// <summary>-1 before the first numbering.</summary>
    [NotSaved] public int StartOrder { get; private set; } = -1;

    /// <summary>The first order above the band.</summary>
    [NotSaved] public int MaxOrder { get; private set; }

    /// <summary>Where the next window on this layer begins: above the front-most one that is visible.</summary>
    public static int FindStartOrder(Node? layer)
    {
        for (int i = (layer?.Children.Count ?? 0) - 1; i >= 0; i--)
        {
            Node child = layer!.Children[i];
            if (child.Get<CanvasGroup>() is { Alpha: >= 1 } && child.Get<Canvas>() is not null && child.Get<UIDepth>() is { MaxOrder: > 0 } depth)
                return depth.MaxOrder;
        }
        return 0;
    }

    public void ResetUIDepth(int Startorder)
    {
        if (Startorder == StartOrder) return;
        StartOrder = Startorder;
        if (Node.Parent?.Get<Canvas>() is not { } father)
        {
            Log.Error("父层级不存在canvas组件");
            return;
        }
        Canvas own = Get<Canvas>() ?? Node.Add<Canvas>();
        own.ExtraChannels = DepthBand.AllChannels;
        MaxOrder = DepthBand.Number(Node.GetAll<ISorted>(includeInactive: true), own.SortingLayer, father.SortingLayer, Startorder);
    }
}
