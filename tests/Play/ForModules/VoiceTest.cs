/*
 * Sends a recorded clip through a real file server and checks that playing it gives the same
 * sound. A false microphone supplies the samples, and a temporary folder takes the files. Both are
 * set for the whole program, so Dispose puts them back.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Servers;
using Valley.Tests.Engine;

namespace Valley.Tests.Play;

public sealed class VoiceTest : EngineTest
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(20);

    private readonly LocalServer _server = LocalServer.Start(new ServerSettings { Content = BuiltContent.Folder });
    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the old folder.
    /// </summary>
    private readonly string _folderBefore = Folders.Persistent;

    public VoiceTest()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("valley-").FullName;
        Microphone.Device = new Speaker();
    }

    public override void Dispose()
    {
        Microphone.Device = null;
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = _folderBefore;
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public async Task What_one_player_says_another_one_hears()
    {
        string host = $"127.0.0.1:{_server.FilePort}";
        MicrophoneMgr.Inst.StartRecord();
        Micdata said = MicrophoneMgr.Inst.SaveRecord("clip-1")!;
        // Of 3.9 seconds only the whole ones are counted.
        Assert.Equal(3, said.time);
        Assert.Equal(1, await MicrophoneMgr.UploadRecord(host, "clip-1", said.recordedAudioPath));
        MicrophoneMgr.RemoveOldWav();

        bool isHeard = false;
        MicrophoneMgr.Inst.PlayRecord("clip-1", host, () => isHeard = true);
        long start = TimeProvider.System.GetTimestamp();
        // Playing needs frames to go on, so the loop runs them itself, for at most 20 seconds of
        // real time.
        while (!isHeard)
        {
            Assert.True(TimeProvider.System.GetElapsedTime(start) < _patience, "Nothing is heard");
            RunFrames(1);
            Thread.Sleep(1);
        }
        AudioClip heard = MicrophoneMgr.Inst.Need<AudioSource>().Clip!;
        // The length and the last sample show that the part after the third second isn't cut off.
        // Rounding allows for small losses in the sound file.
        Assert.Equal((54_990, 0.5f), (heard.Samples, MathF.Round(heard.GetSamples()[^1], 3)));
    }

    /// <summary>Says the same for 3.9 seconds.</summary>
    private sealed class Speaker : IMicrophoneDevice, IDisposable
    {
        public IReadOnlyList<string> Names => ["test"];

        public IDisposable Listen(int rate, Action<ReadOnlySpan<float>> take)
        {
            float[] samples = new float[54_990];
            Array.Fill(samples, 0.5f);
            // Hands over the whole clip before Listen returns, so there is nothing left to stop in
            // Dispose.
            take(samples);
            return this;
        }

        public void Dispose() { }
    }
}
