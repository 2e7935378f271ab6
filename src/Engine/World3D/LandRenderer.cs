using System.Numerics;

namespace Valley.Engine;

/// <summary>Shows the still part of a map, and lights everything that is drawn with it.</summary>
public sealed class LandRenderer : Renderer
{
    /// <summary>Trees just outside the view throw their shadows into it.</summary>
    private const float ShadowReach = 5;

    /// <summary>How wide the sight of a hero is kept free.</summary>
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
            if (!camera.Sees(middle, mesh.Half + new Vector3(reach))) continue;
            bool isCanopy = kind == SolidKind.Ground && mesh.Top > Land.CoverHeight && IsBeforeHero(picture, camera.Node.Forward, middle, mesh.Radius);
            picture.Add(mesh, isCanopy ? SolidKind.Canopy : kind, place);
        }
    }

    /// <summary>Whether any part of a ball may lie between the eye and a hero.</summary>
    private static bool IsBeforeHero(WorldPicture picture, Vector3 forward, Vector3 middle, float radius)
    {
        foreach (Vector4 hero in picture.InSight)
        {
            Vector3 way = middle - hero.AsVector3();
            float along = Math.Min(Vector3.Dot(way, forward), 0);
            if (hero.W > 0 && Vector3.Distance(way, forward * along) < radius + SightWidth) return true;
        }
        return false;
    }
}
