using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// For those who make models: shows each bone's part of a shape by itself, so that one sees what follows which bone.
/// </summary>
public sealed class Dev_PosePart : Behaviour
{
    private readonly List<ModelRenderer> _split = [], _originals = [];

    /// <summary>Has to happen before the models are first seen: afterwards only the graphics card has their shapes.</summary>
    /// <param name="recalcBound">Lets each part end where its bone's triangles do.</param>
    public void SplitMesh(bool recalcBound)
    {
        DeleteSplit();
        _originals.AddRange(Node.GetAll<ModelRenderer>(includeInactive: true).Where(renderer => renderer.Model is not null));
        Log.Warning($"got skin:{_originals.Count}");
        foreach (ModelRenderer source in _originals)
        {
            foreach (Bone bone in Enum.GetValues<Bone>())
                if (MeshOf(bone, source.Model!.Mesh, recalcBound) is { } mesh) _split.Add(AddPart(source, bone, mesh));
        }
    }

    public void ShowMeshSplit(bool show)
    {
        foreach (ModelRenderer part in _split) part.Enabled = show;
        foreach (ModelRenderer source in _originals) source.Enabled = !show;
    }

    public void DeleteSplit()
    {
        foreach (ModelRenderer part in _split.Where(Exists)) Delete(part);
        _split.Clear();
        _originals.Clear();
    }

    /// <summary>Also the parts that came along when a split model was copied.</summary>
    public void DeleteSplitForce()
    {
        DeleteSplit();
        foreach (ModelRenderer renderer in Node.GetAll<ModelRenderer>(includeInactive: true))
            if (Enum.TryParse<Bone>(renderer.Name, out _) && renderer.Node.Parent?.Get<ModelRenderer>() is not null) Delete(renderer);
    }

    private static ModelRenderer AddPart(ModelRenderer source, Bone bone, Mesh mesh)
    {
        ModelRenderer part = new Node(bone.ToString(), source.Node).Add<ModelRenderer>();
        part.Enabled = false;
        part.Model = new Model(mesh, source.Model!.Rig, [], []);
        part.SideColor = source.SideColor;
        part.TakePoseOf(source);
        return part;
    }

    /// <summary>The triangles with at least one corner at the bone; nothing for a bone that moves none.</summary>
    private static Mesh? MeshOf(Bone bone, Mesh whole, bool isTight)
    {
        WorldVertex[] vertices = [.. whole.Vertices];
        ushort[] indices = [.. whole.Indices.Chunk(3).Where(corners => corners.Any(corner => (vertices[corner].Tag & WorldVertex.BoneMask) == (uint)bone)).SelectMany(corners => corners)];
        if (indices.Length == 0) return null;
        if (!isTight) return new Mesh(vertices, indices);
        HashSet<ushort> used = [.. indices];
        for (int i = 0; i < vertices.Length; i++)
            if (!used.Contains((ushort)i)) vertices[i] = vertices[indices[0]];
        return new Mesh(vertices, indices);
    }

    private static void Delete(ModelRenderer part)
    {
        part.Model?.Mesh.Release();
        part.Node.DestroyNow();
    }
}
