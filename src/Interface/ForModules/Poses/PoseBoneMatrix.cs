/*
 * Keeps a bone's position, scale and rotation, with flags for the parts that differ from the frame
 * before. Record and Tag set the flags; Save uses them to leave out unchanged parts, and Read
 * fills those from the earlier pose. The Update methods put a pose, or a blend of two, onto a
 * node.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>One bone in one frame, against its parent.</summary>
public sealed class PoseBoneMatrix
{
    /// <summary>
    /// Places are compared by squared distance, so 1e-10 means 0.00001 units. The turn's limit is a
    /// dot product and allows about 0.16 degrees.
    /// </summary>
    private const float SamePlace = 1e-10f, SameTurn = 0.999999f;

    public Vector3 t;
    /// <summary>
    /// Starts at zero, not one, so a new pose has no size until it is filled.
    /// </summary>
    public Vector3 s;
    public Quaternion r = Quaternion.Identity;
    public changetag tag;

    public static PoseBoneMatrix Lerp(PoseBoneMatrix left, PoseBoneMatrix right, float weight)
    {
        // Lerp normalizes its result, so two all-zero rotations give NaN, which would spoil the
        // node; identity takes its place.
        Quaternion turn = Quaternion.Lerp(left.r, right.r, weight);
        return new PoseBoneMatrix
        {
            tag = changetag.All,
            r = float.IsNaN(turn.X) ? Quaternion.Identity : turn,
            t = Vector3.Lerp(left.t, right.t, weight),
            s = Vector3.Lerp(left.s, right.s, weight),
        };
    }

    /// <summary>To the last bit.</summary>
    public static bool QuaternionEqual(Quaternion a, Quaternion b) => a == b;

    /// <summary>Takes over where the bone is now.</summary>
    public void Record(Node bone, PoseBoneMatrix? last)
    {
        (t, r, s) = (bone.LocalPosition, bone.LocalRotation, bone.LocalScale);
        // Without an earlier pose there is nothing to leave out, so each part counts as changed.
        tag = last is null ? changetag.All : Changes(last, QuaternionEqual(r, last.r));
    }

    /// <summary>Compares a turn less strictly than while recording.</summary>
    public void Tag(PoseBoneMatrix? last) =>
        tag = last is null ? changetag.All : Changes(last, Quaternion.Dot(r, last.r) > SameTurn);

    public void UpdateTran(Node bone, bool onlyChanges)
    {
        // Setting only the changes works when the node already stands in the frame before; after a
        // jump it needs all parts.
        changetag parts = onlyChanges ? tag : changetag.All;
        if (parts.HasFlag(changetag.Scale)) bone.LocalScale = s;
        if (parts.HasFlag(changetag.Trans)) bone.LocalPosition = t;
        if (parts.HasFlag(changetag.Rotate)) bone.LocalRotation = r;
    }

    public void UpdateTranLerp(Node bone, PoseBoneMatrix next, float weight)
    {
        bone.LocalScale = Vector3.Lerp(s, next.s, weight);
        bone.LocalPosition = Vector3.Lerp(t, next.t, weight);
        // An all-zero quaternion is no rotation, so the node keeps the one it has.
        if (r != default && next.r != default) bone.LocalRotation = Quaternion.Lerp(r, next.r, weight);
    }

    /// <summary>What has changed, after two bytes that say so; without a frame before it, everything.</summary>
    public void Save(Stream stream, PoseBoneMatrix? last)
    {
        changetag parts = last is null ? changetag.All : tag;
        // The first byte keeps the pose's own flags, the second says what follows. A moved bone
        // with a frame before it takes 2 + 12 bytes, a full record 2 + 16 + 12 + 12 = 42.
        stream.WriteByte((byte)tag);
        stream.WriteByte((byte)parts);
        // Rotation, position, scale: Read has to take them in this same order.
        if (parts.HasFlag(changetag.Rotate)) stream.Write(BitHelper.getBytes(r));
        if (parts.HasFlag(changetag.Trans)) stream.Write(BitHelper.getBytes(t));
        if (parts.HasFlag(changetag.Scale)) stream.Write(BitHelper.getBytes(s));
    }

    /// <summary>What a record leaves out is as it was in the frame before.</summary>
    public static PoseBoneMatrix Read(BinaryReader reader, PoseBoneMatrix? last)
    {
        // Starts from a copy, so the earlier frame's pose isn't changed by what is read here.
        PoseBoneMatrix bone = last?.Clone() ?? new PoseBoneMatrix();
        bone.tag = (changetag)reader.ReadByte();
        changetag parts = (changetag)reader.ReadByte();
        // Arguments are evaluated from left to right, so X, Y and Z are read before W, as they
        // were written.
        if (parts.HasFlag(changetag.Rotate)) bone.r = new Quaternion(ReadVector(reader), reader.ReadSingle());
        if (parts.HasFlag(changetag.Trans)) bone.t = ReadVector(reader);
        if (parts.HasFlag(changetag.Scale)) bone.s = ReadVector(reader);
        return bone;
    }

    public PoseBoneMatrix Clone() => new() { t = t, s = s, r = r.W == 0 ? Quaternion.Identity : r, tag = tag };

    private static Vector3 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    /// <summary>
    /// A move of 0.001 has a squared distance of 1e-6, above the limit, and sets Trans.
    /// </summary>
    private changetag Changes(PoseBoneMatrix last, bool isSameTurn) =>
        (isSameTurn ? 0 : changetag.Rotate)
        | (Vector3.DistanceSquared(t, last.t) < SamePlace ? 0 : changetag.Trans)
        | (Vector3.DistanceSquared(s, last.s) < SamePlace ? 0 : changetag.Scale);
}
