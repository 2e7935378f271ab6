using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Turns its model while the mouse drags on it.</summary>
public sealed class ModelDrage : Behaviour
{
    /// <summary>What a mouse reports for one pixel.</summary>
    private const float AxisPerPixel = 0.1f;

    private bool _isHeld;

    public float rotationSpeed { get; set; } = 3;
    public bool isRotateYAxis { get; set; }

    protected override void OnUpdate()
    {
        if (Input.Touches is not [var touch, ..]) return;
        if (touch.Phase == TouchPhase.Began) _isHeld = IsUnder(touch.Position);
        if (!_isHeld) return;
        Node.Turn(-Vector3.UnitY, touch.Delta.X * AxisPerPixel * rotationSpeed);
        if (isRotateYAxis) Node.Turn(Vector3.UnitX, touch.Delta.Y * AxisPerPixel * rotationSpeed);
        _isHeld = touch.Phase != TouchPhase.Ended;
    }

    /// <summary>Whether a camera shows the model there; a ball around it is near enough.</summary>
    private bool IsUnder(Vector2 pixel)
    {
        if (Get<ModelRenderer>()?.Model is not { } model) return false;
        Vector3 middle = Vector3.Transform(model.Mesh.Middle, Node.World);
        float radius = model.Mesh.Radius * Node.LossyScale.X;
        return Scenes.GetAll<Camera>().Exists(camera =>
        {
            if (camera.Target is not null || !camera.IsActiveAndEnabled) return false;
            Ray ray = camera.ScreenToRay(pixel);
            return Vector3.Cross(ray.Direction, middle - ray.Origin).Length() <= radius;
        });
    }
}
