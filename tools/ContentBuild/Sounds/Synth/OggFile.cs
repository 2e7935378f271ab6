using OggVorbisEncoder;

namespace Valley.ContentBuild;

/// <summary>Writes Ogg Vorbis files. Several takes of a sound lie in one file, each as a stream of its own.</summary>
public static class OggFile
{
    /// <summary>
    /// Keep it at 0.5 or above: between 0.2 and 0.4 the encoder (1.2.2) writes files with one channel that no decoder reads.
    /// </summary>
    private const float Quality = 0.5f;

    /// <summary>
    /// The encoder loses this many samples at the start. It gets the end of the sound there, which in a loop is what comes
    /// before the start.
    /// </summary>
    private const int Lost = 1024;

    public static byte[] Encode(IReadOnlyList<Stereo> takes)
    {
        MemoryStream file = new();
        for (int i = 0; i < takes.Count; i++) WriteTake(file, i + 1, takes[i]);
        return file.ToArray();
    }

    private static void WriteTake(Stream file, int number, Stereo take)
    {
        float[][] sound = take.Channels.Select(channel => Prepare(channel.Samples, take.Length)).ToArray();
        VorbisInfo info = VorbisInfo.InitVariableBitRate(sound.Length, Wave.Rate, Quality);
        OggStream stream = new(number);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(file, stream, all: true);

        ProcessingState state = ProcessingState.Create(info);
        for (int start = 0; start < sound[0].Length; start += Lost)
        {
            state.WriteData(sound, Math.Min(Lost, sound[0].Length - start), start);
            WritePackets(file, stream, state);
        }
        state.WriteEndOfStream();
        WritePackets(file, stream, state);
        WritePages(file, stream, all: true);
    }

    private static float[] Prepare(float[] samples, int length)
    {
        float[] prepared = new float[Lost + length];
        samples.CopyTo(prepared, Lost);
        Array.Copy(prepared, length, prepared, 0, Lost);
        return prepared;
    }

    private static void WritePackets(Stream file, OggStream stream, ProcessingState state)
    {
        while (!stream.Finished && state.PacketOut(out OggPacket packet))
        {
            stream.PacketIn(packet);
            WritePages(file, stream, all: false);
        }
    }

    private static void WritePages(Stream file, OggStream stream, bool all)
    {
        while (stream.PageOut(out OggPage page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
