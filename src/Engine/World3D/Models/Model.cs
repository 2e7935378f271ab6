using System.Numerics;

namespace Valley.Engine;

/// <summary>A shape with bones, what it can do, and the places where effects hang. One serves both sides.</summary>
public sealed class Model(Mesh mesh, Rig rig, HangPoint[] hangPoints, Clip[] clips) : EngineObject
{
    public Mesh Mesh { get; } = mesh;
    public Rig Rig { get; } = rig;
    public IReadOnlyList<HangPoint> HangPoints { get; } = hangPoints;
    public IReadOnlyList<Clip> Clips { get; } = clips;

    /// <summary>How high the head with its hat reaches; a sword may reach higher.</summary>
    public float HeadTop { get; } = mesh.Vertices
        .Where(vertex => (vertex.Tag & WorldVertex.BoneMask) == (uint)Bone.Head).Select(vertex => vertex.Position.Y).DefaultIfEmpty().Max();

    public Clip? Find(string clip)
    {
        foreach (Clip known in clips)
            if (known.Name == clip) return known;
        return null;
    }

    /// <summary>Adds to a node what makes it this model: the shape, an animator, and a child for each hang point.</summary>
    public void Build(Node node)
    {
        foreach (HangPoint point in HangPoints) new Node(point.Name, node).LocalPosition = point.Place;
        node.Add<ModelRenderer>().Model = this;
        if (Clips.Count > 0) node.Add<Animator>();
    }
}
