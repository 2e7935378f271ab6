using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Keeps the effects below it inside of its rectangle.</summary>
public sealed class EffectClip : InterfaceBehaviour
{
    protected override void OnStart()
    {
        Vector4 area = CalculateArea(Node.Position);
        foreach (Renderer effect in Node.GetAll<Renderer>(includeInactive: true)) effect.Material.SetVector(Material.Area, area);
        foreach (Image image in Node.GetAll<Image>(includeInactive: true)) image.Material?.SetVector(Material.Area, area);
    }

    /// <summary>The rectangle, as large as this one, around a place of the world.</summary>
    public Vector4 CalculateArea(Vector3 position)
    {
        Vector3 scale = Node.LossyScale;
        Vector2 middle = new(position.X, position.Y), half = Rect.Size * new Vector2(scale.X, scale.Y) / 2;
        return new Vector4(middle - half, middle.X + half.X, middle.Y + half.Y);
    }
}
