/*
 * Plays the sound device for Microphone: the test object registers itself, keeps the callback
 * given to Listen and pushes samples through it, and its Dispose signals that the device was given
 * back.
 */
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class MicrophoneTests : IMicrophoneDevice, IDisposable
{
    private readonly ManualResetEventSlim _isFree = new();
    private Action<ReadOnlySpan<float>> _take = null!;

    public MicrophoneTests() => Microphone.Device = this;

    IReadOnlyList<string> IMicrophoneDevice.Names => ["test"];

    IDisposable IMicrophoneDevice.Listen(int rate, Action<ReadOnlySpan<float>> take)
    {
        _take = take;
        return this;
    }

    void IDisposable.Dispose()
    {
        _isFree.Set();
        Microphone.Device = null;
    }

    [Fact]
    public void A_full_recording_gives_the_microphone_back_and_keeps_what_was_heard()
    {
        // Two seconds at rate 100 hold 200 samples: the first 150 leave it recording, the next 150
        // overflow and 100 are dropped.
        Microphone.Start(seconds: 2, rate: 100);
        _take(new float[150]);
        Assert.True(Microphone.IsRecording);
        _take(new float[150]);
        Assert.True(_isFree.Wait(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
        Assert.Equal((false, 200), (Microphone.IsRecording, Microphone.GetSamples().Length));
    }
}
