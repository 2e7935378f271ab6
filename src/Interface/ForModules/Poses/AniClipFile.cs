/*
 * Writes clips to a binary stream and reads them back. The header is a loop flag and a counted
 * list of paths, followed by a counted list of frames. Each pose is stored against the same bone
 * in the frame before, so frames can only be read in order, from the first one on.
 */
using System.Text;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// A clip as a module's art brings it: whether it loops, the paths of its bones, then frame by frame a record for each of them.
/// </summary>
public static class AniClipFile
{
    public const string Extension = ".FBAni";

    public static void Write(Stream stream, AniClip clip)
    {
        using BinaryWriter writer = new(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(clip.loop);
        // Both counts take 16 bits, so they have to stay at or below 65535.
        writer.Write((ushort)clip.boneinfo.Count);
        foreach (string bone in clip.boneinfo) writer.Write(bone);
        writer.Write((ushort)clip.frames.Count);
        // The poses go straight to the stream, past the writer, so the header has to be out before
        // them.
        writer.Flush();
        Frame? last = null;
        foreach (Frame frame in clip.frames)
        {
            // A bone without a pose still gets a record, because the reader expects one for each
            // path.
            for (int i = 0; i < clip.boneinfo.Count; i++) (frame.bonesinfo[i] ?? new PoseBoneMatrix()).Save(stream, last?.bonesinfo[i]);
            last = frame;
        }
    }

    /// <summary>Nothing for a file that was cut off.</summary>
    public static AniClip? Read(AssetData data)
    {
        using BinaryReader reader = new(new MemoryStream(data.Bytes), Encoding.UTF8);
        try
        {
            AniClip clip = new() { Name = Path.GetFileName(data.Name), loop = reader.ReadBoolean() };
            for (int left = reader.ReadUInt16(); left > 0; left--) clip.boneinfo.Add(reader.ReadString());
            for (int left = reader.ReadUInt16(); left > 0; left--) clip.frames.Add(ReadFrame(reader, clip));
            return clip;
        }
        catch (EndOfStreamException)
        {
            Foundation.Log.Warning($"{data.Name} was cut off");
            return null;
        }
    }

    private static Frame ReadFrame(BinaryReader reader, AniClip clip)
    {
        // The frame is added only after it is read, so the last in the list is the one before it,
        // and the count is its number. The first frame has none before it and relies on full
        // records.
        Frame? last = clip.frames.LastOrDefault();
        Frame frame = new() { fid = clip.frames.Count, key = true };
        for (int i = 0; i < clip.boneinfo.Count; i++) frame.bonesinfo.Add(PoseBoneMatrix.Read(reader, last?.bonesinfo[i]));
        return frame;
    }
}
