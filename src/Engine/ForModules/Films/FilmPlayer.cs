namespace Valley.Engine;

/// <summary>
/// Shows a film in a raw image. Pictures are unpacked on another thread; where that takes too long some are left out, so
/// that the sound is always right.
/// </summary>
public sealed class FilmPlayer : Behaviour
{
    private BackgroundWork<Texture>? _ahead;
    private Texture? _shown;
    private int _next;
    private float _time;

    public Film? Film { get; set; }

    public RawImage? Screen { get; set; }

    /// <summary>Also when there is nothing to show: nobody waits for ever.</summary>
    public bool IsPrepared => Film is null || _ahead is { IsDone: true };

    /// <summary>Until the film has come to its end, also while it is held.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsHeld { get; private set; }

    public void Prepare()
    {
        _time = 0;
        Unpack(0);
    }

    public void Play()
    {
        if (Film is null || !IsActiveAndEnabled) return;
        if (_ahead is null || IsPlaying) Prepare();
        (IsPlaying, IsHeld) = (true, false);
        AudioSource source = Node.GetOrAdd<AudioSource>();
        source.Clip = Film.Sound;
        source.Play();
    }

    /// <summary>Stops the picture where it is, or lets it go on. The sound falls silent with it.</summary>
    public void Hold(bool isHeld)
    {
        IsHeld = isHeld;
        if (Get<AudioSource>() is { } source) (source.Pitch, source.Mute) = (isHeld ? 0 : 1, isHeld);
    }

    public void Stop()
    {
        Hold(false);
        IsPlaying = false;
        _ahead = null;
        Get<AudioSource>()?.Stop();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying || IsHeld) return;
        _time += Clock.RealDelta;
        int due = (int)(_time * Film!.Rate);
        if (due >= Film.Pictures.Count) Stop();
        else if (due >= _next && _ahead is { IsDone: true } ready)
        {
            Show(ready.Result);
            Unpack(due + 1);
        }
    }

    protected internal override void OnDisabled()
    {
        Stop();
        Show(null);
    }

    private void Unpack(int picture)
    {
        _next = picture;
        if (Film is null || picture >= Film.Pictures.Count) return;
        byte[] file = Film.Pictures[picture];
        _ahead = new BackgroundWork<Texture>(() => PictureFile.Read(file));
    }

    private void Show(Texture? picture)
    {
        if (Exists(Screen)) Screen.Texture = picture;
        _shown?.Release();
        _shown = picture;
    }
}
