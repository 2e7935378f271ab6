using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Enums;
using SoundFlow.Structs;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>
/// Plays what the engine's mixer adds up. It opens in the background, so that no picture waits for it, and again when the
/// card stops asking for sound: somebody has pulled a plug, or the system's sound service was started anew.
/// </summary>
public sealed class SoundCard : IDisposable
{
    /// <summary>A card asks for sound about a hundred times a second.</summary>
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(3);

    private static long _lastAsked;

    private readonly CancellationTokenSource _end = new();
    private readonly Task _watch;
    private AudioEngine? _driver;
    private AudioPlaybackDevice? _device;
    private bool _hasPlayed, _hasComplained;

    public SoundCard() => _watch = Task.Run(Watch);

    public void Dispose()
    {
        _end.Cancel();
        _watch.Wait();
        Close();
        _end.Dispose();
    }

    private async Task Watch()
    {
        Open();
        // Where there never was a card, none is looked for every few seconds.
        while (_hasPlayed)
        {
            await Task.Delay(_longestSilence, _end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (_end.IsCancellationRequested) return;
            if (Stopwatch.GetElapsedTime(Volatile.Read(ref _lastAsked)) < _longestSilence) continue;
            Close();
            Open();
        }
    }

    /// <summary>A computer without sound is no fault: the game goes on silently, and says so once.</summary>
    private void Open()
    {
        AudioFormat format = new()
        {
            Format = SampleFormat.F32, Channels = 2, Layout = ChannelLayout.Stereo, SampleRate = SoundMixer.Rate,
        };
        try
        {
            if (OperatingSystem.IsLinux()) KeepDriverQuiet();
            _driver = new MiniAudioEngine();
            _device = _driver.InitializePlaybackDevice(null, format);
            _device.MasterMixer.AddComponent(new Output(_driver, format));
            _device.Start();
            SoundMixer.HasOutput = true;
            (_hasPlayed, _hasComplained) = (true, false);
        }
        catch (Exception fault)
        {
            if (!_hasComplained) Log.Warning($"There is no sound, because no sound card can be opened ({fault.Message})");
            _hasComplained = true;
        }
    }

    private void Close()
    {
        SoundMixer.HasOutput = false;
        _device?.Dispose();
        _driver?.Dispose();
        (_device, _driver) = (null, null);
    }

    /// <summary>Without a card the system's sound library writes two dozen lines on the console, past all our logs.</summary>
    private static unsafe void KeepDriverQuiet()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }

    private sealed class Output(AudioEngine driver, AudioFormat format) : SoundComponent(driver, format)
    {
        protected override void GenerateAudio(Span<float> buffer, int channels)
        {
            Volatile.Write(ref _lastAsked, Stopwatch.GetTimestamp());
            SoundMixer.Fill(buffer);
        }
    }
}
