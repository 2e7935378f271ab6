using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Keeps a background picture in the middle of its parent at its own size.</summary>
public sealed class UIComponent_BGAutoScale : InterfaceBehaviour
{
    public Vector2 DesignViewSize { get; set; } = new(1920, 1080);

    protected override void OnCreated()
    {
        if (Node.Rect is { } rectTransform) rectTransform.AnchorMin = rectTransform.AnchorMax = new Vector2(0.5f);
    }

    protected override void OnCanvasHierarchyChanged() => Log.Info("---------------------------");
}
