using System.Numerics;

namespace Valley.Engine;

/// <summary>From pixels of the screen to the plane of the rectangle and back.</summary>
public sealed partial class Rect
{
    /// <summary>
    /// The point of the rectangle's plane under a pixel, in the node's own space. Without a camera the one of the
    /// canvas counts. False when the plane is not there to be hit.
    /// </summary>
    public bool TryScreenToLocal(Vector2 pixel, Camera? camera, out Vector2 local)
    {
        Matrix4x4 view = camera?.WorldToPixels ?? Canvas.Of(Node)?.WorldToPixels ?? Canvas.StandardView;
        return Projection.TryToPlane(Node.World * view, pixel, out local);
    }

    public bool TryScreenToWorld(Vector2 pixel, Camera? camera, out Vector3 world)
    {
        bool hit = TryScreenToLocal(pixel, camera, out Vector2 local);
        world = hit ? Node.ToWorld(new Vector3(local, 0)) : default;
        return hit;
    }

    /// <summary>Where a point of the node's own space is seen on the screen.</summary>
    public Vector2 LocalToScreen(Vector2 local) =>
        Projection.ToPixels(Node.World * (Canvas.Of(Node)?.WorldToPixels ?? Canvas.StandardView), new Vector3(local, 0));
}
