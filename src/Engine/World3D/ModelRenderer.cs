using System.Numerics;

namespace Valley.Engine;

/// <summary>Shows a model in the pose that the animator beside it gives. The colour "_Color" of its material tints it.</summary>
public sealed class ModelRenderer : Renderer
{
    private Matrix4x4[] _bones = NewBones();

    public Model? Model { get; set; }

    /// <summary>Fills the parts that tell whose it is.</summary>
    public Color SideColor { get; set; } = Color.White;

    /// <summary>Of those parts alone.</summary>
    public float SideBrightness { get; set; } = 1;

    /// <summary>On top of all tints.</summary>
    public float Brightness { get; set; } = 1;

    /// <summary>Colour of a line around the model, if it has one.</summary>
    public Color? Outline { get; set; }

    /// <summary>In the space of the model.</summary>
    internal Span<Matrix4x4> Bones => _bones;

    /// <summary>From now on both move as one.</summary>
    internal void TakePoseOf(ModelRenderer other) => _bones = other._bones;

    internal override void Prepare() => _ = Model?.Mesh.Handle;

    internal override void AddTo(WorldPicture picture, Camera camera)
    {
        // What nobody sees throws no shadow either.
        if (Model is null || SharedMaterial.GetColor("_Color").A == 0) return;
        Matrix4x4 world = Node.World;
        if (!camera.Sees(Vector3.Transform(Model.Mesh.Middle, world), Model.Mesh.Radius * Node.LossyScale.X * 1.5f)) return;
        Vector4 tint = SharedMaterial.GetVector("_Color") * new Vector4(Brightness, Brightness, Brightness, 1);
        picture.Solids.Add(new Solid(Model.Mesh.Handle, SolidKind.Model, picture.Places.Count,
            new Vector3(SideColor.R, SideColor.G, SideColor.B) * SideBrightness, tint) { Outline = Outline is { } line ? new Vector4(line.R, line.G, line.B, line.A) : default });
        foreach (Matrix4x4 bone in _bones) picture.Places.Add(bone * world);
    }

    private static Matrix4x4[] NewBones()
    {
        Matrix4x4[] bones = new Matrix4x4[Rig.BoneCount];
        Array.Fill(bones, Matrix4x4.Identity);
        return bones;
    }
}
