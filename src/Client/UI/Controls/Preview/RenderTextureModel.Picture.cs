/*
 * Puts the model camera's output on a RawImage and lets a person turn the models. ShowPicture
 * finds or makes the image, sizes it, and joins it to the camera through one render texture. The
 * flags in renderInfo, which must be set by then, decide on dragging, clicking and fitting to the
 * height.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The picture in the window, which a person turns and clicks.</summary>
public sealed partial class RenderTextureModel
{
    /// <summary>The height of the interface in units.</summary>
    private const float FullHeight = 1080;

    private void ShowPicture()
    {
        int width = renderInfo!.width, height = renderInfo.height;
        if (rawImage is null)
        {
            Node node = new("RawImage", Parent);
            node.Add<Rect>();
            rawImage = node.Add<RawImage>();
        }
        // The cast keeps the fraction: 350 by 412 gives about 0.85, not 0.
        if (renderInfo.isAspect) CoverHeight((float)width / height);
        else rawImage.Rect.SetSize(new Vector2(width, height));
        renderTexture = RenderTexture.Borrow(width, height);
        rawImage.Texture = ModelCam.Target = renderTexture;
        ModelCam.Enabled = true;
        rawImage.RaycastTarget = renderInfo.isDrag;
        if (renderInfo.isDrag) ListenToDrags();
        if (renderInfo.isOnclick) MakeButton();
    }

    private void CoverHeight(float ratio)
    {
        Rect space = Parent!.Rect!;
        (space.AnchorMin, space.AnchorMax) = (Vector2.Zero, Vector2.One);
        // With stretched anchors this is added to the size of the space around the parent: 350 by
        // 412 gives -700 and +668. It resizes the parent itself, not just the picture.
        space.SizeDelta = new Vector2(-2 * renderInfo!.width, FullHeight - renderInfo.height);
        rawImage!.Rect.Fill();
        rawImage.Node.GetOrAdd<AspectFitter>().Ratio = ratio;
    }

    private void ListenToDrags()
    {
        PointUpDownListener listener = PointUpDownListener.Get(rawImage!.Node);
        listener.OnBeginDragHandler = _ => canRotate = true;
        listener.OnDragHandler = pointer => Turn(pointer.Delta.X);
        listener.OnEndDragHandler = _ => canRotate = false;
    }

    private void MakeButton()
    {
        button = rawImage!.Node.GetOrAdd<IButton>();
        (button.isInDrag, button.isChangeScale, button.changedColor) = (true, false, Color.White);
    }

    private void Turn(float pixels)
    {
        if (!canRotate) return;
        // The minus makes a drag to the right a negative turn: 10 pixels at a dragSpeed of 0.5
        // turn by -5. Empty places in the list are skipped.
        foreach (Node? model in modelList) model?.TurnInWorld(Vector3.UnitY, -pixels * dragSpeed);
    }
}
