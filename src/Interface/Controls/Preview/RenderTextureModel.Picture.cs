/*
 * Joins the preview camera to the picture in the window and to the pointer. The constructor calls
 * ShowPicture before it loads the models; it makes the image if there is none, sizes it, and lets
 * camera and image share one borrowed texture. Drags then reach Turn through the listener, and
 * Turn rotates whatever modelList holds at that moment.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The picture in the window, which a person turns and clicks.</summary>
public sealed partial class RenderTextureModel
{
    /// <summary>The height of the interface in units.</summary>
    private const float FullHeight = 1080;

    private void ShowPicture()
    {
        int width = _renderInfo!.width, height = _renderInfo.height;
        if (_rawImage is null)
        {
            Node node = new("RawImage", Parent);
            node.Add<Rect>();
            _rawImage = node.Add<RawImage>();
        }
        if (_renderInfo.isAspect) CoverHeight((float)width / height);
        else _rawImage.Rect.SetSize(new Vector2(width, height));
        // Borrowed, so it has to be returned; Clear does that.
        _renderTexture = RenderTexture.Borrow(width, height);
        _rawImage.Texture = ModelCam.Target = _renderTexture;
        // Only now, because the camera has a target to draw into from here on.
        ModelCam.Enabled = true;
        _rawImage.RaycastTarget = _renderInfo.isDrag;
        if (_renderInfo.isDrag) ListenToDrags();
        if (_renderInfo.isOnclick) MakeButton();
    }

    private void CoverHeight(float ratio)
    {
        Rect space = Parent!.Rect!;
        (space.AnchorMin, space.AnchorMax) = (Vector2.Zero, Vector2.One);
        // A picture 400 wide and 1080 high gives (-800, 0).
        space.SizeDelta = new Vector2(-2 * _renderInfo!.width, FullHeight - _renderInfo.height);
        _rawImage!.Rect.Fill();
        _rawImage.Node.GetOrAdd<AspectFitter>().Ratio = ratio;
    }

    private void ListenToDrags()
    {
        PointUpDownListener listener = PointUpDownListener.Get(_rawImage!.Node);
        listener.OnBeginDragHandler = _ => _canRotate = true;
        listener.OnDragHandler = pointer => Turn(pointer.Delta.X);
        listener.OnEndDragHandler = _ => _canRotate = false;
    }

    private void MakeButton()
    {
        button = _rawImage!.Node.GetOrAdd<IButton>();
        (button.isInDrag, button.isChangeScale, button.changedColor) = (true, false, Color.White);
    }

    private void Turn(float pixels)
    {
        if (!_canRotate) return;
        // Models that could not be loaded are null in the list. The minus turns against the
        // pointer's sign: 10 pixels to the right make -5 degrees.
        foreach (Node? model in modelList) model?.TurnInWorld(Vector3.UnitY, -pixels * DragSpeed);
    }
}
