/*
 * Turns an AudioClip into a 16-bit WAV file and WAV bytes back into a clip. Writing fills one
 * buffer, the header first and then the samples, and puts it on disk only on request. Reading from
 * a path checks the folder, then passes the bytes to the overload that takes the format from fixed
 * offsets and leaves the samples to Decode. WriteHeader and that overload share the same offsets,
 * so they have to change together.
 */
using System.Buffers.Binary;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Clips as WAV files and back. Other players' clients read the files, so the layout stays as it is.</summary>
public static class WavUtility
{
    public const string RecordFolder = "RecordClips";

    private const int HeaderLength = 44;
    private const double Int32Step = 1.0 / 2147483648;

    public static string PathOf(string dirname, string uid) => $"{Folders.Persistent}/{dirname}/{uid}.wav";

    public static byte[] FromAudioClip(AudioClip clip) => FromAudioClip(clip, out _, saveAsFile: false, "");

    public static byte[] FromAudioClip(AudioClip clip, out string filepath, bool saveAsFile, string uid, string dirname = RecordFolder)
    {
        float[] samples = clip.GetSamples();
        // Two bytes for each sample after the header: 1000 samples make 44 + 2000 = 2044 bytes.
        byte[] file = new byte[HeaderLength + samples.Length * sizeof(short)];
        WriteHeader(file, clip);
        Span<byte> data = file.AsSpan(HeaderLength);
        // Clamping comes before the scaling, because a sample such as 1.2 would exceed the range
        // of a short. 0.5 gives 16383.5, which rounds to the even 16384.
        for (int i = 0; i < samples.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(data[(i * sizeof(short))..], (short)Math.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue));
        filepath = saveAsFile ? PathOf(dirname, uid) : "";
        if (saveAsFile) FileHelper.WriteAllBytes(filepath, file);
        return file;
    }

    /// <summary>Reads only what the game itself has stored or brought along.</summary>
    public static AudioClip? ToAudioClip(string filePath)
    {
        // The path is made absolute first, so that ".." is resolved before the folders are
        // compared.
        string path = Path.GetFullPath(filePath);
        if (!IsBelow(path, Folders.Persistent) && !IsBelow(path, Folders.Data))
        {
            Log.Warning($"\"{filePath}\": only files in the game's own folders are read; packed sounds come through the resources.");
            return null;
        }
        return ToAudioClip(File.ReadAllBytes(path));
    }

    public static AudioClip? ToAudioClip(byte[] fileBytes, int offsetSamples = 0, string name = "wav")
    {
        if (fileBytes.Length == 0) return null;
        int formatLength = BinaryPrimitives.ReadInt32LittleEndian(fileBytes.AsSpan(16));
        int format = BinaryPrimitives.ReadUInt16LittleEndian(fileBytes.AsSpan(20)), channels = BinaryPrimitives.ReadUInt16LittleEndian(fileBytes.AsSpan(22));
        int rate = BinaryPrimitives.ReadInt32LittleEndian(fileBytes.AsSpan(24)), depth = BinaryPrimitives.ReadUInt16LittleEndian(fileBytes.AsSpan(34));
        if (format is not (1 or 2 or 3 or 7 or 65534)) Log.Warning($"Unknown wav code format:{format}");
        // The format block begins at 12 with 8 bytes of name and length, then come its content and
        // the 4-byte name of the data block. With a length of 16 the size stands at 40 and the
        // samples start at 44. The data block has to follow the format block directly.
        int sizeAt = 24 + formatLength;
        int size = BinaryPrimitives.ReadInt32LittleEndian(fileBytes.AsSpan(sizeAt));
        // A size that is negative or reaches past the end of the bytes makes AsSpan throw.
        float[] samples = Decode(fileBytes.AsSpan(sizeAt + sizeof(int), size), depth);
        // offsetSamples counts single values, not groups of one per channel; an offset past the
        // end leaves no samples. A channel count of 0 is raised to 1.
        return new AudioClip(name, samples[Math.Min(offsetSamples, samples.Length)..], Math.Max(channels, 1), rate);
    }

    /// <summary>
    /// The separator at the end keeps out neighbours whose names begin alike: /a/clips2/x.wav is
    /// not below /a/clips. Upper and lower case differ.
    /// </summary>
    private static bool IsBelow(string path, string folder) =>
        path.StartsWith(Path.GetFullPath(folder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private static void WriteHeader(Span<byte> file, AudioClip clip)
    {
        // One sample for each channel, so stereo takes 4 bytes; at a rate of 44100 the bytes per
        // second come to 176400.
        int frame = sizeof(short) * clip.Channels;
        "RIFF"u8.CopyTo(file);
        // The size leaves out the first 8 bytes, which are the tag and this field itself.
        BinaryPrimitives.WriteInt32LittleEndian(file[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(file[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(file[16..], 16);
        BinaryPrimitives.WriteUInt16LittleEndian(file[20..], 1);
        BinaryPrimitives.WriteUInt16LittleEndian(file[22..], (ushort)clip.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(file[24..], clip.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file[28..], clip.Rate * frame);
        BinaryPrimitives.WriteUInt16LittleEndian(file[32..], (ushort)frame);
        BinaryPrimitives.WriteUInt16LittleEndian(file[34..], 16);
        "data"u8.CopyTo(file[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(file[40..], file.Length - HeaderLength);
    }

    private static float[] Decode(ReadOnlySpan<byte> data, int depth)
    {
        if (depth is not (8 or 16 or 24 or 32)) throw new NotSupportedException($"{depth} bit depth is not supported.");
        int width = depth / 8;
        // Whole division: bytes at the end that don't fill a sample are dropped.
        float[] samples = new float[data.Length / width];
        for (int i = 0; i < samples.Length; i++)
        {
            ReadOnlySpan<byte> value = data.Slice(i * width, width);
            // 8-bit samples are unsigned around 128, the wider ones signed. 16 bits are divided by
            // the same 32767 that the writer multiplies by. The three bytes of 24 bits go to the
            // top of an int, so the sign falls on its highest bit and the 32-bit step fits: 00 00
            // 40 becomes 0x40000000, which is 0.5.
            samples[i] = depth switch
            {
                8 => (value[0] - 128) / 128f,
                16 => BinaryPrimitives.ReadInt16LittleEndian(value) / (float)short.MaxValue,
                24 => (float)((value[0] << 8 | value[1] << 16 | value[2] << 24) * Int32Step),
                _ => (float)(BinaryPrimitives.ReadInt32LittleEndian(value) * Int32Step),
            };
        }
        return samples;
    }
}
