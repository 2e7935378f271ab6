/*
 * Drives the audio manager through simulated frames and checks what is heard. Each test starts
 * sounds, lets game time pass with Run and compares the callbacks collected in _heard, or the
 * state of the manager's sources. The constructor resets the game loop, adds the runner node and
 * puts three clips straight into the manager's dictionary, so that no file is loaded. Log lines
 * are collected as well, and Dispose fails a test that has logged an error.
 */
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.Tests.Interface;

/// <summary>All sounds are a second long, all frames a tenth of one. There is no sound card.</summary>
public sealed class AudioMgrTests : IDisposable
{
    private const float Frame = 0.1f;

    private readonly List<string> _heard = [];
    private readonly List<LogLine> _lines = [];
    private readonly AudioMgr _audio;

    public AudioMgrTests()
    {
        Log.Written += _lines.Add;
        GameLoop.Reset();
        new Node("runner").Add<RoutineRunner>();
        _audio = AudioMgr.Inst;
        // A thousand samples at a thousand per second make the one second each clip lasts. They
        // are entered as Bgm, yet tests play them as other types too.
        foreach (string path in (string[])["a", "b", "c"])
            _audio.m_AudioDic[path] = new Audio(EAudioType.Bgm, path, new AudioClip(path, new float[1000], 1, 1000), new AudioPlay(1));
    }

    public void Dispose()
    {
        Log.Written -= _lines.Add;
        // A test that expects a complaint from the manager can therefore only expect one below the
        // level Error.
        Assert.DoesNotContain(_lines, line => line.Level == LogLevel.Error);
        GameLoop.Reset();
    }

    /// <summary>
    /// In 3.5 seconds a clip of one second ends three times, so -1 gives three "end" and no "last",
    /// and the source still plays. With a count of 1 or 2, "last" follows the final "end" and there
    /// is no current sound any more.
    /// </summary>
    [Theory]
    [InlineData(1, "start end last")]
    [InlineData(2, "start end end last")]
    [InlineData(-1, "start end end end")]
    public void A_sound_is_played_as_often_as_asked(int loopCount, string expected)
    {
        Play(EAudioType.Bgm, "a", loopCount);
        Run(3.5f);
        Assert.Equal(expected.Split(' ').Select(word => "a " + word), _heard);
        Assert.Equal(loopCount == -1, Source(EAudioType.Bgm).IsPlaying);
        Assert.Equal(loopCount == -1, _audio.GetCurPlayingAudio(EAudioType.Bgm) is not null);
    }

    [Fact]
    public void The_next_sound_of_a_type_waits_until_the_current_one_has_faded_out()
    {
        Play(EAudioType.Bgm, "a", -1, fadeOut: 0.5f);
        Run(0.3f);
        Play(EAudioType.Bgm, "b", -1);
        // 0.3 of the 0.5 seconds of fading have passed here, so the volume lies between full and
        // silent and "b" has not begun. The next 0.5 seconds finish the fade and bring "b" at full
        // volume.
        Run(0.3f);
        Assert.Equal(["a start"], _heard);
        Assert.InRange(Source(EAudioType.Bgm).Volume, 0.1f, 0.9f);
        Run(0.5f);
        Assert.Equal(["a start", "b start"], _heard);
        Assert.Equal("b", Source(EAudioType.Bgm).Clip!.Name);
        Assert.Equal(1, Source(EAudioType.Bgm).Volume);
    }

    [Fact]
    public void Of_two_sounds_that_wait_for_the_same_one_the_newest_is_played()
    {
        Play(EAudioType.Bgm, "a", -1, fadeOut: 0.5f);
        Run(0.3f);
        Play(EAudioType.Bgm, "b", -1);
        Run(0.1f);
        // "c" takes the place of "b", which is still waiting, so no callback of "b" is heard. It
        // starts when the fade of "a" is over and, within the two seconds, comes to its end once.
        Play(EAudioType.Bgm, "c", -1);
        Run(2);
        Assert.Equal(["a start", "c start", "c end"], _heard);
        Assert.Equal("c", _audio.GetCurPlayingAudio(EAudioType.Bgm)!.AudioPath);

        Play(EAudioType.Bgm, "b", 1);
        Run(0.5f);
        Assert.Equal("b start", _heard[^1]);
    }

    /// <summary>
    /// Without a fade the sound restarts at once, with one it first fades for 0.5 seconds; two
    /// seconds are enough for both. The first "a end" must not be heard, and the third call, which
    /// has no callbacks, must not bring back those of the second.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void The_current_sound_played_again_starts_anew_with_its_new_callbacks(float fadeOut)
    {
        Play(EAudioType.Bgm, "a", 1, fadeOut: fadeOut);
        Run(0.5f);
        _audio.PlayBGM("a", 1, onStart: () => _heard.Add("again"), onCompleteAfter: () => _heard.Add("over"));
        Run(2);
        Assert.Equal(["a start", "again", "over"], _heard);
        _audio.PlayBGM("a", 1);
        Run(2);
        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void A_sound_may_start_the_next_one_when_it_ends()
    {
        _audio.PlayUISound("a", 1, onCompleteAfter: () => Play(EAudioType.UISound, "b", 1));
        // This one starts the same clip on the same type from within its own end callback, the
        // case where tidying up after the old sound could hit the new one.
        _audio.PlaySound("c", 1, onComplete: () => Play(EAudioType.Sound, "c", 1));
        Run(2);
        Assert.Contains("b start", _heard);
        Assert.Contains("c start", _heard);
        Run(2);
        // The first two entries are the starts, since the second sounds begin after a second and
        // can't be over yet. The rest is sorted because two types play side by side and their
        // order is not under test.
        Assert.Equal(["b end", "b last", "c end", "c last"], _heard.Skip(2).Order());
    }

    [Fact]
    public void A_logout_leaves_the_music_alone()
    {
        Play(EAudioType.Bgm, "a", 1, fadeIn: 0.5f);
        Run(0.3f);
        // The fade has 0.2 seconds left here. It must still reach full volume, and the end
        // callbacks must still come, though all routines of IEnumeratorTool are stopped.
        IEnumeratorTool.StopAllRoutines();
        Run(0.5f);
        Assert.Equal(1, Source(EAudioType.Bgm).Volume);
        Run(0.5f);
        Assert.Equal(["a start", "a end", "a last"], _heard);
    }

    [Fact]
    public void The_delay_is_game_time_and_a_fade_real_time()
    {
        Play(EAudioType.Bgm, "a", -1, fadeIn: 1);
        Run(0.1f);
        // With game time standing still the fade of one second completes, but the delay of 0.5
        // seconds doesn't begin to run out until the scale is 1 again.
        Clock.TimeScale = 0;
        Play(EAudioType.Sound, "b", 1, delay: 0.5f);
        Run(2);
        Assert.Equal(1, Source(EAudioType.Bgm).Volume);
        Assert.DoesNotContain("b start", _heard);
        Clock.TimeScale = 1;
        Run(0.8f);
        Assert.Contains("b start", _heard);
    }

    [Fact]
    public void Effects_overlap_at_their_place_and_are_never_the_current_sound()
    {
        Node unit = new("unit");
        _audio.SetSoundEffectVolume(0.5f);
        _audio.PlayEffectSound("a", volume: 0.8f, source: unit);
        _audio.PlayEffectSound("b", source: unit);
        // Both effects share the one source of the unit, and the 0.8 asked for the first doesn't
        // stay on it: what is left is the general effect volume.
        Assert.Equal(0.5f, unit.Need<AudioSource>().Volume);
        Assert.Equal(1, unit.Need<AudioSource>().SpatialBlend);
        Assert.Null(_audio.GetCurPlayingAudio(EAudioType.Effect));
        Assert.True(_audio.m_AudioDic["a"].IsStopping);

        _audio.SetSoundEffectMute(true);
        _audio.PlayEffectSound("a", source: unit);
        Assert.True(unit.Need<AudioSource>().Mute);
        unit.DestroyNow();
        // The source used last went with its unit, so without a new place the entry must change to
        // the manager's own source for effects.
        _audio.PlayEffectSound("a");
        Assert.Equal(Source(EAudioType.Effect), _audio.m_AudioDic["a"].AudioSource);
    }

    [Fact]
    public void Volumes_and_mutes_reach_what_is_playing()
    {
        Node unit = new("unit");
        Play(EAudioType.Bgm, "a", -1);
        _audio.PlaySound("b", -1, source: unit);
        Run(0.5f);
        _audio.SetBgmVolume(0.2f);
        _audio.SetSoundEffectVolume(0.7f);
        _audio.SetBgmMute(true);
        _audio.SetSoundEffectMute(true);
        Assert.Equal(0.2f, Source(EAudioType.Bgm).Volume);
        Assert.Equal(0.7f, unit.Need<AudioSource>().Volume);
        Assert.All(_audio.m_AudioSourceList, source => Assert.True(source.Mute));
        // The volume reaches the unit's source while it plays, but the mute reaches only the
        // sources in the manager's list.
        Assert.False(unit.Need<AudioSource>().Mute);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("missing")]
    public void Without_a_clip_the_current_sound_still_goes_and_nothing_comes(string? path)
    {
        Play(EAudioType.Bgm, "a", -1);
        Run(0.5f);
        _audio.PlayBGM(path);
        Run(0.5f);
        Assert.False(Source(EAudioType.Bgm).IsPlaying);
        // A null path is written as nothing in the text, so null and "" look for the same line.
        Assert.Contains(_lines, line => line.Text.Contains($"AudioMgr.PlayAudio() audioPath:{path}为null"));
    }

    private void Play(EAudioType type, string path, int loopCount, float delay = 0, float fadeIn = 0, float fadeOut = 0) =>
        _audio.PlayAudio(type, path, loopCount, delay, 1, fadeIn, fadeOut, null, () => _heard.Add(path + " start"),
            () => _heard.Add(path + " end"), () => _heard.Add(path + " last"));

    private static void Run(float seconds)
    {
        // Rounding keeps a quotient such as 0.3 / 0.1 from costing or adding a frame through float
        // error.
        for (int i = 0; i < MathF.Round(seconds / Frame); i++) GameLoop.Run(Frame);
    }

    /// <summary>
    /// The number of the type is the index, so the list must keep the order of EAudioType.
    /// </summary>
    private AudioSource Source(EAudioType type) => _audio.m_AudioSourceList[(int)type];

}
