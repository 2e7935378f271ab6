using System.Text;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Pictures one after another, and their sound, in one file. The pictures stay packed until they are shown.</summary>
/// <param name="rate">Pictures a second.</param>
/// <param name="pictures">Each of them a picture file.</param>
/// <param name="sound">An Ogg file; empty for a silent film.</param>
public sealed class Film(int rate, byte[][] pictures, byte[] sound) : EngineObject
{
    public const string Extension = ".film";

    private const int FastestRate = 120;

    public int Rate => rate;

    public IReadOnlyList<byte[]> Pictures => pictures;

    public float Seconds => pictures.Length / (float)rate;

    public AudioClip? Sound { get; } = sound.Length > 0 ? AudioClip.FromOgg("film", sound) : null;

    public static byte[] Write(int rate, IReadOnlyCollection<byte[]> pictures, byte[] sound)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file, Encoding.UTF8);
        writer.Write(rate);
        writer.Write(pictures.Count);
        foreach (byte[] part in pictures.Prepend(sound))
        {
            writer.Write(part.Length);
            writer.Write(part);
        }
        return file.ToArray();
    }

    /// <summary>Nothing when the bytes are no film or were cut off.</summary>
    public static Film? Read(string name, byte[] file)
    {
        try
        {
            using BinaryReader reader = new(new MemoryStream(file), Encoding.UTF8);
            int rate = reader.ReadInt32(), count = reader.ReadInt32();
            if (rate is < 1 or > FastestRate || count < 1 || count > file.Length / sizeof(int)) throw new InvalidDataException("it begins like no film");
            byte[] sound = ReadPart(reader);
            byte[][] pictures = new byte[count][];
            for (int i = 0; i < count; i++) pictures[i] = ReadPart(reader);
            return new Film(rate, pictures, sound) { Name = name };
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            Log.Warning($"\"{name}\" can't be shown: {fault.Message}");
            return null;
        }
    }

    private static byte[] ReadPart(BinaryReader reader)
    {
        int length = reader.ReadInt32();
        if (length < 0 || length > reader.BaseStream.Length - reader.BaseStream.Position) throw new InvalidDataException("it was cut off");
        return reader.ReadBytes(length);
    }
}
