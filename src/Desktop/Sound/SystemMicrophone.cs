/*
 * Lists the computer's microphones and passes their samples on while somebody listens. Both need
 * the same driver, opened once on first use; each call of Listen starts a device and a recorder of
 * its own, which run until the returned object is disposed.
 */
using SoundFlow.Abstracts;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Components;
using SoundFlow.Enums;
using SoundFlow.Structs;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>The microphone of this computer. Its driver is opened when somebody first asks for it.</summary>
public sealed class SystemMicrophone : IMicrophoneDevice
{
    /// <summary>
    /// A failed opening is kept as null too: it is warned of once and not tried again.
    /// </summary>
    private readonly Lazy<AudioEngine?> _driver = new(Open);

    public IReadOnlyList<string> Names => _driver.Value is { } open
        ? [.. open.CaptureDevices.OrderByDescending(device => device.IsDefault).Select(device => device.Name)]
        : [];

    public IDisposable Listen(int rate, Action<ReadOnlySpan<float>> take)
    {
        AudioFormat format = new() { Format = SampleFormat.F32, Channels = 1, Layout = ChannelLayout.Mono, SampleRate = rate };
        AudioCaptureDevice device = _driver.Value!.InitializeCaptureDevice(null, format);
        Recorder recorder = new(device, (samples, _) => take(samples));
        // The recorder is ready before the device starts, so the first samples find a taker.
        recorder.StartRecording();
        device.Start();
        return new Recording(recorder, device);
    }

    private static AudioEngine? Open()
    {
        try
        {
            return new MiniAudioEngine();
        }
        catch (Exception fault)
        {
            Log.Warning($"There is no microphone ({fault.Message})");
            return null;
        }
    }

    private sealed record Recording(Recorder Recorder, AudioCaptureDevice Device) : IDisposable
    {
        public void Dispose()
        {
            // The device stops first, so that it brings no samples to a recorder already disposed.
            Device.Stop();
            Recorder.Dispose();
            Device.Dispose();
        }
    }
}
