using System.Numerics;

namespace Valley.Engine;

public enum SolidKind
{
    Ground,

    /// <summary>Ground with something on it that may stand between the eye and a hero: there it fades.</summary>
    Canopy,

    /// <summary>Small parts of effects: before a hero they thin out.</summary>
    Cover,

    Water,
    Model,
}

/// <summary>A mesh to be drawn. Its matrices lie in <see cref="WorldPicture.Places"/>: one for each copy, or one for each bone of a model.</summary>
public readonly record struct Solid(int Mesh, SolidKind Kind, int Place, Vector3 SideColor, Vector4 Tint)
{
    /// <summary>A line of this colour runs around it; without any opacity there is none.</summary>
    public Vector4 Outline { get; init; }

    /// <summary>How often it is there beside the first one, at places of its own.</summary>
    public int FurtherCopies { get; init; }
}

/// <summary>
/// All that a camera sees of the world, handed over at once: full quality draws it more than once. The lists are
/// kept from frame to frame.
/// </summary>
public sealed class WorldPicture
{
    /// <summary>Depth runs from -1 to 1, as graphics cards want it.</summary>
    public Matrix4x4 View { get; set; }

    public Matrix4x4 Projection { get; set; }

    /// <summary>Where the camera looks, and what it looks at: shadows are sharpest around it.</summary>
    public Vector3 Forward { get; set; }

    public Vector3 Focus { get; set; }

    /// <summary>How far around the focus things are seen.</summary>
    public float Reach { get; set; }

    public Mood Mood { get; set; } = Mood.Studio;

    /// <summary>Moves the water.</summary>
    public float Time { get; set; }

    /// <summary>Before whom things thin out: his middle, and how much of him is there.</summary>
    public Vector4[] InSight { get; } = new Vector4[KeptInSight.Most];

    public List<Solid> Solids { get; } = [];

    public List<Matrix4x4> Places { get; } = [];

    /// <summary>Four corners for each quad.</summary>
    public List<EffectVertex> Effects { get; } = [];

    /// <summary>
    /// What the picture was cleared with, if nothing has been drawn since: full quality may then treat the world as a
    /// picture of its own.
    /// </summary>
    public Color? Background { get; set; }

    public void Clear()
    {
        Solids.Clear();
        Places.Clear();
        Effects.Clear();
        Mood = Mood.Studio;
    }

    /// <summary>The parts of an effect are mostly alike and come one after another: they share a draw call.</summary>
    public void Add(Mesh mesh, SolidKind kind, in Matrix4x4 place)
    {
        if (Solids is [.., var last] && last.Mesh == mesh.Handle && last.Kind == kind && last.FurtherCopies + 1 < Rig.BoneCount)
            Solids[^1] = last with { FurtherCopies = last.FurtherCopies + 1 };
        else
            Solids.Add(new Solid(mesh.Handle, kind, Places.Count, Vector3.One, Vector4.One));
        Places.Add(place);
    }
}
