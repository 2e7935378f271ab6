using System.Collections;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Client;

/// <summary>
/// Short voice messages: recorded here, kept on a server under a name, played from there. Every run of the game begins
/// without any of them on the device.
/// </summary>
public sealed class MicrophoneMgr : Behaviour
{
    private const int MostSeconds = 30, MostCached = 20, Rate = 14100;

    private static MicrophoneMgr? _instance;

    private readonly OrderedDictionary<string, AudioClip> _clipCache = [];

    public static MicrophoneMgr Inst => Exists(_instance) ? _instance! : _instance = Make();

    private static string ClipFolder => $"{Folders.Persistent}/{WavUtility.RecordFolder}";

    private AudioSource Source => Node.GetOrAdd<AudioSource>();

    public static void RemoveOldWav()
    {
        if (Directory.Exists(ClipFolder)) Directory.Delete(ClipFolder, recursive: true);
        Directory.CreateDirectory(ClipFolder);
    }

    public void StartRecord() => Microphone.Start(MostSeconds, Rate);

    public void StopRecord()
    {
        if (!Microphone.IsRecording) return;
        Microphone.End();
        Source.Stop();
    }

    /// <summary>Ends the recording; while nothing has been heard it goes on, and there is nothing to save.</summary>
    public Micdata? SaveRecord(string id)
    {
        if (Microphone.Position < 1) return null;
        Microphone.End();
        AudioClip clip = Source.Clip = new AudioClip(id, Microphone.GetSamples(), 1, Rate);
        WavUtility.FromAudioClip(clip, out string path, saveAsFile: true, id);
        return new Micdata(path, clip.Samples / Rate);
    }

    /// <param name="server">Host and port.</param>
    /// <returns>1 once the server has it.</returns>
    public static async Task<int> UploadRecord(string server, string id, string path)
    {
        HttpWebForm form = new();
        form.AddFieldValue("fileName", id);
        form.AddFileValue("file", path, "application/octet-stream");
        await form.Upload($"http://{server}/FileHandler.Upload");
        return 1;
    }

    public void PlayRecord(string id, string server, Action? callback = null)
    {
        string path = PathOf(id);
        if (File.Exists(path)) Play(id, path, callback);
        else StartRoutine(FetchAndPlay(server, id, path, callback));
    }

    /// <summary>A failure is told in the log; the action then does not run.</summary>
    public static async Task DownLoad(string server, string id, string path, Action action)
    {
        string url = $"http://{server}/files/{id}";
        Log.Info(url);
        try
        {
            await HttpMgr.Inst.GetFreeHttpClient().DownloadFile(url, path);
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or IOException)
        {
            Log.Error(fault.Message);
            return;
        }
        action();
    }

    /// <summary>The oldest clips make room, on the disk too.</summary>
    public void CheckCacheCount()
    {
        while (_clipCache.Count > MostCached)
        {
            File.Delete(PathOf(_clipCache.GetAt(0).Key));
            _clipCache.RemoveAt(0);
        }
    }

    /// <summary>Names come from other players: one that is a path is none of ours.</summary>
    private static string PathOf(string id) => id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_')
        ? WavUtility.PathOf(WavUtility.RecordFolder, id)
        : throw new ArgumentException($"\"{id}\" is no name of a voice clip");

    private static MicrophoneMgr Make()
    {
        if (Microphone.Names.Count == 0) Log.Error("no mic device");
        foreach (string name in Microphone.Names) Log.Info("device name = " + name);
        RemoveOldWav();
        Node node = new("MicManager");
        Scenes.Keep(node);
        return node.GetOrAdd<MicrophoneMgr>();
    }

    /// <summary>The transfer ends on another thread; sound and cache belong to this one.</summary>
    private IEnumerator FetchAndPlay(string server, string id, string path, Action? callback)
    {
        bool hasCome = false;
        Task transfer = DownLoad(server, id, path, () => hasCome = true);
        while (!transfer.IsCompleted) yield return null;
        if (hasCome) Play(id, path, callback);
    }

    private void Play(string id, string path, Action? callback)
    {
        if (!_clipCache.TryGetValue(id, out AudioClip? clip))
        {
            if (WavUtility.ToAudioClip(path) is not { } decoded) return;
            _clipCache[id] = clip = decoded;
        }
        Source.Clip = clip;
        Source.Play();
        CheckCacheCount();
        callback?.Invoke();
    }
}
