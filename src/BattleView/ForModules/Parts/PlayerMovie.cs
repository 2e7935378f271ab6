/*
 * Plays a film from a saved file or, if there is none, from the web. OnStart chooses between
 * playing the file and Fetch, which downloads, saves and then plays. Both end in Play, which
 * builds the nodes and sets _player; from then on OnUpdate handles the keys and the end of the
 * film.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.BattleView;

/// <summary>
/// Fetches a film once and shows it over everything. Space holds it, the arrow to the left begins anew, Escape ends it.
/// </summary>
public sealed class PlayerMovie : Behaviour
{
    private string _urlSave = "";
    private FilmPlayer? _player;

    /// <summary>Where the film lies.</summary>
    public string Url_movie { get; set; } = "";

    protected override void OnCreated() => _urlSave = IPath.Combine(Folders.Persistent, "test.avi");

    protected override void OnStart()
    {
        if (File.Exists(_urlSave))
        {
            Log.Info("文件存在 直接播放视频");
            Play(VqTools.GetFileDataBytes(_urlSave));
        }
        else StartRoutine(Fetch());
    }

    protected override void OnUpdate()
    {
        // There is no player until Play has succeeded, which may be many frames after the start.
        if (!Exists(_player)) return;
        if (Input.WasPressed(Key.Space)) _player.Hold(!_player.IsHeld);
        if (Input.WasPressed(Key.Left)) _player.Play();
        // The player sits on "screen", whose parent is the black ground, so the whole display
        // goes.
        if (Input.WasPressed(Key.Escape) || !_player.IsPlaying) _player.Node.Parent!.Destroy();
    }

    private IEnumerator Fetch()
    {
        WebRequest request = WebRequest.Get(Url_movie);
        yield return request.Send();
        if (request.Error is { } reason)
        {
            Log.Warning($"{Url_movie} can't be fetched: {reason}");
            yield break;
        }
        Log.Info("视频加载完成");
        // Failing to save does not stop the film, since its bytes are already in memory. Faults
        // other than these two kinds are not caught.
        try
        {
            FileHelper.WriteAllBytes(_urlSave, request.Bytes);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The film will be fetched again: {fault.Message}");
        }
        Play(request.Bytes);
    }

    private void Play(byte[]? file)
    {
        // With no bytes or an unreadable film nothing is built, and _player stays as it was.
        if (file is null || Film.Read("movie", file) is not { } film) return;
        Node ground = new("movie", Scenes.Find("UIRoot/Top"));
        ground.Add<Rect>().Fill();
        ground.Add<Image>().Color = Color.Black;
        Node screen = new("screen", ground);
        screen.Add<Rect>().Fill();
        _player = screen.Add<FilmPlayer>();
        _player.Screen = screen.Add<RawImage>();
        _player.Film = film;
        _player.Play();
    }
}
