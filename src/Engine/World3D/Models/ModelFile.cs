/*
 * Turns a model or a land into bytes and back. The stream holds no field names and no version, so
 * a value is known only by its place: whatever one side writes, the other must read in the same
 * order and width, and both must change together. Lists follow a two-byte count and come back
 * through ReadMany; vertices and indices are raw memory behind four-byte counts. Both public
 * readers run inside Read, which reports an early end as InvalidDataException. The stream stays
 * open for the caller.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Valley.Engine;

/// <summary>Models and maps as the content build packs them: numbers one after another, the lowest byte first.</summary>
public static class ModelFile
{
    /// <summary>
    /// With 65535 vertices the highest index is 65534, which still fits the two bytes of an index.
    /// </summary>
    private const int MostVertices = ushort.MaxValue;
    private const int MostOfAll = 4096;

    public static void Write(Stream stream, Model model)
    {
        using BinaryWriter writer = new(stream, Encoding.UTF8, leaveOpen: true);
        // No count goes before the pivots: ReadModel takes exactly Rig.BoneCount of them, and any
        // other number would shift all that follows.
        foreach (Vector3 pivot in model.Rig.Pivots) Write(writer, pivot);
        writer.Write((ushort)model.HangPoints.Count);
        foreach (HangPoint point in model.HangPoints)
        {
            writer.Write(point.Name);
            writer.Write((byte)point.Bone);
            Write(writer, point.Place);
        }
        writer.Write((ushort)model.Clips.Count);
        foreach (Clip clip in model.Clips) Write(writer, clip);
        Write(writer, model.Mesh);
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> when the file is none of ours or was cut off.</summary>
    public static Model ReadModel(Stream stream) => Read(stream, reader =>
    {
        Vector3[] pivots = new Vector3[Rig.BoneCount];
        for (int i = 0; i < pivots.Length; i++) pivots[i] = ReadVector(reader);
        // The mask keeps the bone among the eight that exist, whatever the byte holds: 9 becomes
        // 1, the Torso.
        HangPoint[] points = ReadMany(reader, () => new HangPoint(reader.ReadString(), (Bone)(reader.ReadByte() & 7), ReadVector(reader)));
        Clip[] clips = ReadMany(reader, () => ReadClip(reader));
        // The mesh lies last in the file, so points and clips have to be read into locals before
        // this line.
        return new Model(ReadMesh(reader), new Rig(pivots), points, clips);
    });

    public static void Write(Stream stream, Land land)
    {
        using BinaryWriter writer = new(stream, Encoding.UTF8, leaveOpen: true);
        Mood mood = land.Mood;
        foreach (Vector3 part in (ReadOnlySpan<Vector3>)
            [mood.Sun, mood.SunLight, mood.Sky, mood.Ground, mood.Background, mood.ShallowWater, mood.DeepWater]) Write(writer, part);
        writer.Write(mood.DarkCorners);
        WriteAll(writer, land.Pieces);
        WriteAll(writer, land.Water);
    }

    private static void WriteAll(BinaryWriter writer, ReadOnlySpan<Mesh> meshes)
    {
        writer.Write((ushort)meshes.Length);
        foreach (Mesh mesh in meshes) Write(writer, mesh);
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> when the file is none of ours or was cut off.</summary>
    public static Land ReadLand(Stream stream) => Read(stream, reader =>
    {
        // Initialisers run in the order in which they stand, so this order is the file's order.
        // Swapping two would swap their values without any error.
        Mood mood = new()
        {
            Sun = ReadVector(reader), SunLight = ReadVector(reader), Sky = ReadVector(reader), Ground = ReadVector(reader),
            Background = ReadVector(reader), ShallowWater = ReadVector(reader), DeepWater = ReadVector(reader),
            DarkCorners = reader.ReadSingle(),
        };
        return new Land(mood, ReadMany(reader, () => ReadMesh(reader)), ReadMany(reader, () => ReadMesh(reader)));
    });

    private static T Read<T>(Stream stream, Func<BinaryReader, T> read)
    {
        using BinaryReader reader = new(stream, Encoding.UTF8, leaveOpen: true);
        try
        {
            return read(reader);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The file of a model was cut off.");
        }
    }

    private static void Write(BinaryWriter writer, Clip clip)
    {
        writer.Write(clip.Name);
        writer.Write(clip.Seconds);
        writer.Write(clip.Loops);
        writer.Write(clip.PacedBy);
        writer.Write(clip.BlendSeconds);
        writer.Write((ushort)clip.Keys.Length);
        foreach (PoseKey key in clip.Keys)
        {
            // A key takes 112 bytes: 4 for the time, 12 for the shift and 8 * 12 for the bends,
            // whose number is fixed and therefore not written.
            writer.Write(key.Time);
            Write(writer, key.Pose.Shift);
            foreach (Vector3 bend in key.Pose.Bends) Write(writer, bend);
        }
    }

    private static Clip ReadClip(BinaryReader reader)
    {
        (string name, float seconds, bool loops, string pacedBy, float blend) =
            (reader.ReadString(), reader.ReadSingle(), reader.ReadBoolean(), reader.ReadString(), reader.ReadSingle());
        // The blend time lies before the keys in the file, so it waits in a local until the clip
        // exists.
        return new Clip(name, seconds, loops, pacedBy, ReadMany(reader, () => ReadKey(reader))) { BlendSeconds = blend };
    }

    private static PoseKey ReadKey(BinaryReader reader)
    {
        float time = reader.ReadSingle();
        Pose pose = new() { Shift = ReadVector(reader) };
        for (int i = 0; i < Rig.BoneCount; i++) pose.Bends[i] = ReadVector(reader);
        return new PoseKey(time, pose);
    }

    /// <summary>
    /// Must run before the mesh's Handle is first read: that empties both arrays, and two counts of
    /// 0 would be written.
    /// </summary>
    private static void Write(BinaryWriter writer, Mesh mesh)
    {
        writer.Write(mesh.Vertices.Length);
        writer.Write(mesh.Indices.Length);
        // The bytes lie as WorldVertex lies in memory, so changing its fields or their order
        // changes the file format.
        writer.Write(MemoryMarshal.AsBytes(mesh.Vertices.AsSpan()));
        writer.Write(MemoryMarshal.AsBytes(mesh.Indices.AsSpan()));
    }

    private static Mesh ReadMesh(BinaryReader reader)
    {
        int vertexCount = reader.ReadInt32(), indexCount = reader.ReadInt32();
        // Checked before the arrays are made, so that a damaged count can't ask for a huge one. At
        // most 65535 * 12 = 786420 indices pass.
        if (vertexCount is < 0 or > MostVertices || indexCount is < 0 or > MostVertices * 12)
            throw new InvalidDataException($"A mesh of {vertexCount} vertices and {indexCount} indices is none of ours.");
        WorldVertex[] vertices = new WorldVertex[vertexCount];
        ushort[] indices = new ushort[indexCount];
        // Goes past the reader to its stream, which works because BinaryReader takes no more bytes
        // than it was asked for.
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(vertices.AsSpan()));
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(indices.AsSpan()));
        // One vertex answers for the whole mesh: the last corner of the first triangle. A tag up
        // to 255 has nothing above its lowest byte.
        if (indexCount > 0 && vertices[indices[2]].Tag <= byte.MaxValue) TellLying(vertices, indices);
        return new Mesh(vertices, indices);
    }

    /// <summary>Art of earlier versions may still lie in a player's folder: it doesn't tell how its faces lie.</summary>
    private static void TellLying(WorldVertex[] vertices, ushort[] indices)
    {
        for (int i = 0; i < indices.Length; i += 3)
        {
            ref WorldVertex last = ref vertices[indices[i + 2]];
            uint lying = WorldVertex.Lying(vertices[indices[i]].Position, vertices[indices[i + 1]].Position, last.Position);
            // Keeps the lowest byte and replaces all above it. Where a vertex is the last corner
            // of several triangles, the latest one decides.
            last = last with { Tag = last.Tag & byte.MaxValue | lying };
        }
    }

    private static void Write(BinaryWriter writer, Vector3 value)
    {
        writer.Write(value.X);
        writer.Write(value.Y);
        writer.Write(value.Z);
    }

    private static Vector3 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static T[] ReadMany<T>(BinaryReader reader, Func<T> read)
    {
        // A count of 0 gives an empty array; 4097 is refused before anything is allocated.
        int count = reader.ReadUInt16();
        if (count > MostOfAll) throw new InvalidDataException($"{count} parts are too many for a model.");
        T[] all = new T[count];
        for (int i = 0; i < count; i++) all[i] = read();
        return all;
    }
}
