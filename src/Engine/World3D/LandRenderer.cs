using System.Numerics;

namespace Valley.Engine;

/// <summary>Shows the still part of a map, and lights everything that is drawn with it.</summary>
public sealed class LandRenderer : Renderer
{
    /// <summary>Trees just outside the view throw their shadows into it.</summary>
    private const float ShadowReach = 5;

    public Land? Land { get; set; }

    internal override void AddTo(WorldPicture picture, Camera camera)
    {
        if (Land is null) return;
        picture.Mood = Land.Mood;
        Matrix4x4 place = Node.World;
        float reach = DrawQuality.IsFull ? ShadowReach : 0;
        foreach (Mesh piece in Land.Pieces)
            if (camera.Sees(Vector3.Transform(piece.Middle, place), piece.Radius + reach)) picture.Add(piece, SolidKind.Ground, place);
        foreach (Mesh water in Land.Water)
            if (camera.Sees(Vector3.Transform(water.Middle, place), water.Radius)) picture.Add(water, SolidKind.Water, place);
    }
}
