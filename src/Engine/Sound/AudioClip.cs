using Valley.Foundation;

namespace Valley.Engine;

/// <summary>A sound that sources play. It may hold several takes, of which each play gets another one.</summary>
public sealed class AudioClip : EngineObject
{
    private const int LongestInMemory = 10;

    /// <summary>Unpacked samples take up twenty times as much as their files: what was not heard for longest is given up.</summary>
    private const long MostUnpacked = 12 << 20;

    /// <summary>What was heard last comes last.</summary>
    private static readonly List<(AudioClip Clip, int Take)> _unpacked = [];

    private readonly byte[] _file = [];
    private readonly List<OggTake> _takes = [];
    private readonly Task<float[]>?[] _decoded;
    private int _lastTake = -1;

    public AudioClip(string name, float[] samples, int channels, int rate)
    {
        Name = name;
        Channels = channels;
        Rate = rate;
        Samples = samples.Length / channels;
        _decoded = [Task.FromResult(samples)];
    }

    private AudioClip(string name, byte[] file, List<OggTake> takes)
    {
        Name = name;
        _file = file;
        _takes = takes;
        _decoded = new Task<float[]>?[takes.Count];
        Channels = takes[0].Channels;
        Rate = takes[0].Rate;
        Samples = takes.Max(take => take.Length);
    }

    public int Channels { get; }

    /// <summary>Samples of one channel in a second.</summary>
    public int Rate { get; }

    /// <summary>Of one channel; the longest take counts.</summary>
    public int Samples { get; }

    public float Length => Samples / (float)Rate;

    /// <summary>How often the clip may sound at the same time; then the softest gives way.</summary>
    public int MostAtOnce { get; set; } = 3;

    /// <summary>By how many decibels music sinks while the clip is heard.</summary>
    public float HushesMusic { get; set; }

    /// <summary>A clip of an Ogg Vorbis file; nothing if it is none.</summary>
    public static AudioClip? FromOgg(string name, byte[] file)
    {
        List<OggTake> takes = OggTake.ReadAll(file);
        if (takes.Count > 0) return new AudioClip(name, file, takes);
        Log.Error($"\"{name}\" is no Ogg Vorbis file or was cut off");
        return null;
    }

    /// <summary>All samples of the first take, the channels taking turns.</summary>
    public float[] GetSamples() => Decode(0).Result;

    /// <summary>
    /// Decodes in the background: a sound that is heard for the first time never holds up a frame. A long one is only opened,
    /// and that at once (in less than a millisecond): layers of music must begin together.
    /// </summary>
    internal Task<SampleReader> Open()
    {
        _lastTake = (_lastTake + 1) % _decoded.Length;
        int take = _lastTake;
        if (_takes.Count > 0 && _takes[take].Length > LongestInMemory * Rate)
            return Task.FromResult<SampleReader>(new OggReader(_file, _takes[take]));
        Task<float[]> samples = Decode(take);
        return samples.IsCompletedSuccessfully
            ? Task.FromResult<SampleReader>(new MemoryReader(samples.Result))
            : samples.ContinueWith<SampleReader>(done => new MemoryReader(done.Result), TaskScheduler.Default);
    }

    private Task<float[]> Decode(int take)
    {
        if (_takes.Count > 0) Keep(take);
        return _decoded[take] ??= Task.Run(() =>
        {
            float[] samples = new float[_takes[take].Length * _takes[take].Channels];
            using OggReader reader = new(_file, _takes[take]);
            int at = 0;
            while (reader.Read(samples.AsSpan(at)) is > 0 and int read) at += read;
            return samples;
        });
    }

    private void Keep(int take)
    {
        _unpacked.Remove((this, take));
        _unpacked.Add((this, take));
        long bytes = _unpacked.Sum(it => it.Clip.BytesOf(it.Take));
        while (bytes > MostUnpacked && _unpacked.Count > 1)
        {
            (AudioClip clip, int oldest) = _unpacked[0];
            bytes -= clip.BytesOf(oldest);
            clip._decoded[oldest] = null;
            _unpacked.RemoveAt(0);
        }
    }

    private long BytesOf(int take) => (long)_takes[take].Length * _takes[take].Channels * sizeof(float);
}
