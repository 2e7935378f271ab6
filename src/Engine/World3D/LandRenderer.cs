using System.Numerics;

namespace Valley.Engine;

/// <summary>Shows the still part of a map, and lights everything that is drawn with it.</summary>
public sealed class LandRenderer : Renderer
{
    /// <summary>Trees just outside the view throw their shadows into it.</summary>
    private const float ShadowReach = 5;

    /// <summary>How wide the sight of the player's hero is kept free.</summary>
    private const float SightWidth = 2.2f;

    private static readonly Matrix4x4 _halfTurn = Matrix4x4.CreateScale(-1, 1, -1);

    public Land? Land { get; set; }

    /// <summary>Turned by half a circle: both halves of a map are alike but for the colours of their sides.</summary>
    public bool IsTurned { get; set; }

    internal override void Prepare()
    {
        if (Land is null) return;
        foreach (Mesh piece in Land.Pieces) _ = piece.Handle;
        foreach (Mesh piece in Land.Water) _ = piece.Handle;
    }

    internal override void AddTo(WorldPicture picture, Camera camera)
    {
        if (Land is null) return;
        picture.Mood = Land.Mood;
        float reach = DrawQuality.IsFull ? ShadowReach : 0;
        Add(picture, camera, Land.Pieces, SolidKind.Ground, reach);
        Add(picture, camera, Land.Water, SolidKind.Water, 0);
    }

    private void Add(WorldPicture picture, Camera camera, ReadOnlySpan<Mesh> meshes, SolidKind kind, float reach)
    {
        Matrix4x4 place = IsTurned ? _halfTurn * Node.World : Node.World;
        foreach (Mesh mesh in meshes)
        {
            Vector3 middle = Vector3.Transform(mesh.Middle, place);
            if (!camera.Sees(middle, mesh.Radius + reach)) continue;
            bool isCanopy = kind == SolidKind.Ground && mesh.Top > Land.CoverHeight && IsBeforeHero(camera.Node.Position, middle, mesh.Radius);
            picture.Add(mesh, isCanopy ? SolidKind.Canopy : kind, place);
        }
    }

    /// <summary>Whether any part of a ball may lie between the eye and the player's hero.</summary>
    private static bool IsBeforeHero(Vector3 eye, Vector3 middle, float radius)
    {
        if (!Material.Common.TryGetValue(Material.PlayerPos, out Vector4 at)) return false;
        Vector3 hero = new(at.X, at.Y + 1, at.Z), sight = eye - hero;
        float along = Math.Clamp(Vector3.Dot(middle - hero, sight) / sight.LengthSquared(), 0, 1);
        return Vector3.Distance(middle, hero + sight * along) < radius + SightWidth;
    }
}
