using Valley.Engine;

namespace Valley.Interface;

/// <summary>A model's pose at one moment, bone by bone in the order of its clip.</summary>
public sealed class Frame
{
    public Frame()
    {
    }

    /// <summary>Records how the bones stand now.</summary>
    public Frame(Frame? last, int id, IReadOnlyList<Node> bones)
    {
        (fid, key) = (id, true);
        for (int i = 0; i < bones.Count; i++)
        {
            PoseBoneMatrix bone = new();
            bone.Record(bones[i], last?.bonesinfo[i]);
            bonesinfo.Add(bone);
        }
    }

    public int fid { get; init; }

    /// <summary>Recorded, not made of its neighbours.</summary>
    public bool key { get; init; }

    /// <summary>Nothing for a bone that the clip doesn't move.</summary>
    public List<PoseBoneMatrix?> bonesinfo { get; init; } = [];

    public static Frame Lerp(Frame left, Frame right, float weight) => new()
    {
        fid = left.fid,
        bonesinfo = [.. left.bonesinfo.Select((bone, i) =>
            bone is not null && right.bonesinfo[i] is { } other ? PoseBoneMatrix.Lerp(bone, other, weight) : null)],
    };

    /// <summary>Marks what changes when a loop comes back to this frame.</summary>
    public void LinkLoop(Frame last)
    {
        for (int i = 0; i < bonesinfo.Count; i++) bonesinfo[i]?.Tag(last.bonesinfo[i]);
    }

    /// <summary>With the same bones, not copies of them.</summary>
    public Frame Clone() => new() { fid = fid, key = key, bonesinfo = [.. bonesinfo] };
}
