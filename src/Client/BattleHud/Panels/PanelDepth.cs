using Valley.Engine;

namespace Valley.Client;

/// <summary>Numbers the canvases and renderers inside a panel anew, so that they stay in front of its own canvas and behind the next panel.</summary>
public sealed partial class PanelDepth : Component
{
    /// <summary>-1 before the first numbering.</summary>
    [NotSaved] public int StartOrder { get; private set; } = -1;

    /// <summary>The next hundred above the last order handed out.</summary>
    [NotSaved] public int MaxOrder { get; private set; }

    public void ResetDepth(int Startorder)
    {
        if (Startorder == StartOrder) return;
        StartOrder = Startorder;
        Canvas own = Need<Canvas>();
        MaxOrder = DepthBand.Number(Node.GetAll<ISorted>(includeInactive: true).Where(it => it != own),
            own.SortingLayer, own.SortingLayer, Startorder);
    }
}
