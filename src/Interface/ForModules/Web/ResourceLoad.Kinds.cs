/*
 * Web requests as coroutines that report through a callback once the answer is there. The first
 * argument of the callback is true for a failure, not for a success, and the second carries the
 * error. Text requests put the answer's text in that second place; the others share a Fetch that
 * takes a delegate to turn the bytes into the result.
 */
using System.Collections;
using System.Text;
using Valley.Engine;

namespace Valley.Interface;

public sealed partial class ResourceLoad
{
    public void WebquestGet(string url, Action<bool, string> actionResult) => StartRoutine(_Get(url, actionResult));

    public static IEnumerator _Get(string url, Action<bool, string>? callback) => Fetch(WebRequest.Get(url), callback);

    /// <param name="formData">A JSON text.</param>
    public static IEnumerator _Post(string url, string formData, Action<bool, string>? callback) =>
        Fetch(WebRequest.Post(url, Encoding.UTF8.GetBytes(formData), "application/json"), callback);

    public static IEnumerator _GetBytes(string url, Action<bool, string, byte[]?>? callback) => Fetch(url, callback, bytes => bytes);

    public static IEnumerator _GetTexture(string url, Action<bool, string, Sprite?>? callback) =>
        Fetch(url, callback, bytes => PictureFile.Read(bytes) is { } picture ? texture2sprite(picture) : null);

    /// <summary>
    /// The caller's kind alone picks the decoder. An empty WAV answer is read as null and so ends
    /// as a fault.
    /// </summary>
    public static IEnumerator _GetAudioClip(string url, Action<bool, string, AudioClip?>? callback, AudioEncoding kind) =>
        Fetch(url, callback, bytes => kind == AudioEncoding.Wav ? WavUtility.ToAudioClip(bytes) : AudioClip.FromOgg(url, bytes));

    private static IEnumerator Fetch(WebRequest request, Action<bool, string>? callback)
    {
        yield return Ask(request);
        callback?.Invoke(request.Error is not null, request.Error ?? request.Text);
    }

    private static IEnumerator Fetch<T>(string url, Action<bool, string, T?>? callback, Func<byte[], T?> read) where T : class
    {
        WebRequest request = Ask(WebRequest.Get(url));
        yield return request;
        // The reader runs only when the request had no error. Its null counts as a fault too, so a
        // callback that gets false also gets a result.
        T? result = request.Error is null ? read(request.Bytes) : null;
        string fault = request.Error ?? (result is null ? "The answer can't be read" : "");
        callback?.Invoke(fault != "", fault, result);
    }
}

public enum AudioEncoding
{
    Ogg,
    Wav,
}
