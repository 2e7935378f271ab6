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

/// <summary>Plays what the engine's mixer adds up. It opens in the background, so that no picture waits for it.</summary>
public sealed class SoundCard : IDisposable
{
    private readonly Task _opening;
    private AudioEngine? _driver;
    private AudioPlaybackDevice? _device;

    public SoundCard() => _opening = Task.Run(Open);

    public void Dispose()
    {
        _opening.Wait();
        SoundMixer.HasOutput = false;
        _device?.Dispose();
        _driver?.Dispose();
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
        }
        catch (Exception fault)
        {
            Log.Warning($"There is no sound, because no sound card can be opened ({fault.Message})");
        }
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
        protected override void GenerateAudio(Span<float> buffer, int channels) => SoundMixer.Fill(buffer);
    }
}
