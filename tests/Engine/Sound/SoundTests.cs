/*
 * Checks playback by pulling samples straight from the mixer. Source and Tone build what is
 * played, GameLoop.Run moves the game's clock and lets the engine act on changed settings, and
 * Listen has SoundMixer.Fill write stereo frames, left before right. Loop and mixer are static, so
 * the constructor and Dispose both reset them.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

/// <summary>The tests take the place of the sound card and ask for samples themselves.</summary>
public sealed class SoundTests : IDisposable
{
    private const float Frame = 0.1f;

    public SoundTests()
    {
        GameLoop.Reset();
        SoundMixer.HasOutput = true;
    }

    public void Dispose()
    {
        GameLoop.Reset();
        SoundMixer.HasOutput = false;
    }

    [Theory]
    [InlineData(false, 1, 5)]
    [InlineData(true, 1, 5)]
    [InlineData(false, 2, 3)]
    public void A_clip_ends_by_the_clock_with_and_without_a_sound_card(bool hasOutput, float pitch, int frames)
    {
        SoundMixer.HasOutput = hasOutput;
        AudioSource source = Source(Tone(0.45f));
        source.Pitch = pitch;
        source.Play();
        int played = 0;
        // 0.45 s take five frames of 0.1 s; at pitch 2 the clip lasts 0.225 s and takes three. The
        // limit of 100 ends the test if the clip doesn't stop.
        for (; source.IsPlaying && played < 100; played++) GameLoop.Run(Frame);
        Assert.Equal(frames, played);
    }

    [Fact]
    public void A_loop_goes_on_without_a_seam_and_a_plain_play_falls_silent()
    {
        float[] ramp = [.. Enumerable.Range(0, 3000).Select(i => i / 6000f)];
        AudioSource source = Source(new AudioClip("ramp", ramp, 1, SoundMixer.Rate));
        source.Loop = true;
        source.Play();
        float[] heard = Listen(7000);
        // Even places hold the left channel, so i / 2 is the frame. 7000 frames cross the seam of
        // the 3000-sample ramp twice.
        for (int i = 0; i < heard.Length; i += 2) Assert.Equal(ramp[i / 2 % ramp.Length], heard[i], 0.0001f);

        source.Loop = false;
        GameLoop.Run(Frame);
        // The 7000 frames ended 1000 into the ramp, so 2000 are left to sound; 3000 take them all
        // in before silence is checked.
        Listen(3000);
        Assert.All(Listen(500), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void Music_goes_on_when_the_sound_card_was_opened_anew()
    {
        AudioSource music = Source(Tone(1));
        music.Loop = true;
        music.Play();
        Assert.Equal(0.5f, Listen(10)[^1]);
        SoundMixer.HasOutput = false;
        // A frame runs while the output is gone, so that the loop meets the loss before the
        // return.
        GameLoop.Run(Frame);
        SoundMixer.HasOutput = true;
        GameLoop.Run(Frame);
        Assert.Equal(0.5f, Listen(10)[^1]);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(5, 1, 1)]
    [InlineData(15, 0.2f, 0.5f)]
    [InlineData(25, 0, 0)]
    public void A_source_fades_with_the_distance_and_moves_to_its_side(float toTheRight, float leftAtMost, float right)
    {
        new Node("ears").Add<AudioListener>();
        AudioSource source = Source(Tone(1));
        source.SpatialBlend = 1;
        source.MinDistance = 5;
        source.MaxDistance = 25;
        source.Node.Position = new Vector3(toTheRight, 0, 0);
        source.Play();
        float[] heard = Listen(100);
        // Times 2 undoes the tone's 0.5. At 15, halfway between 5 and 25, the volume is (25 - 15)
        // / 20 = 0.5.
        Assert.Equal(right, heard[^1] * 2, 0.01f);
        Assert.True(heard[^2] * 2 <= leftAtMost + 0.01f);
    }

    [Fact]
    public void One_shots_overlap_keep_their_volume_and_outlive_their_source()
    {
        AudioSource source = Source(null);
        source.Volume = 0.5f;
        source.PlayOneShot(Tone(1));
        source.Volume = 0.25f;
        source.PlayOneShot(Tone(1));
        Assert.False(source.IsPlaying);
        // The volume is taken at the call: 0.5 * 0.5 + 0.5 * 0.25 = 0.375, though the source now
        // stands at 0.25.
        Assert.Equal(0.375f, Listen(100)[^1], 0.001f);
        source.Node.DestroyNow();
        GameLoop.Run(Frame);
        Assert.Equal(0.375f, Listen(100)[^1], 0.001f);
    }

    [Fact]
    public void Of_too_many_sounds_the_softest_gives_way_and_music_never()
    {
        AudioSource music = Source(Tone(1));
        music.Loop = true;
        music.Volume = 0.01f;
        music.Play();
        AudioSource source = Source(null);
        AudioClip often = Tone(1);
        float[] volumes = [0.2f, 0.1f, 0.2f, 0.2f];
        foreach (float volume in volumes) source.PlayOneShot(often, volume);
        Listen(600);
        // Of four shots of one clip the one at 0.1 gives way, leaving 0.6. The 600 frames before
        // are discarded to measure the settled level.
        Assert.Equal((0.01f + 0.6f) / 2, Listen(10)[^1], 0.001f);

        for (int i = 0; i < 40; i++) source.PlayOneShot(Tone(1), 0.02f);
        Listen(600);
        // Here each shot has a clip of its own, so the limit for one clip doesn't bind: 20 of 40
        // stay beside the music and the three louder shots.
        Assert.Equal((0.01f + 0.6f + 20 * 0.02f) / 2, Listen(10)[^1], 0.001f);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Music_sinks_under_a_message_and_comes_back()
    {
        AudioSource music = Source(Tone(10));
        music.IsMusic = true;
        music.Play();
        AudioClip message = Tone(0.5f);
        message.HushesMusic = 8;
        Source(null).PlayOneShot(message, 0.001f);
        for (int i = 0; i < 3; i++) GameLoop.Run(Frame);
        Listen(600);
        // HushesMusic is in decibels: 10^(-8/20) is about 0.398, so the music falls to 0.199. The
        // message adds 0.0005, within the tolerance, and still plays after 0.3 of its 0.5 s.
        Assert.Equal(0.5f * MathF.Pow(10, -8 / 20f), Listen(10)[^1], 0.002f);
        for (int i = 0; i < 12; i++) GameLoop.Run(Frame);
        Listen(600);
        Assert.Equal(0.5f, Listen(10)[^1], 0.002f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(2000)]
    public void What_is_no_whole_Ogg_file_is_no_clip(int bytes) =>
        Assert.Null(AudioClip.FromOgg("cut", [.. "OggS"u8, .. new byte[bytes]]));

    private static AudioSource Source(AudioClip? clip)
    {
        AudioSource source = new Node("source").Add<AudioSource>();
        source.Clip = clip;
        return source;
    }

    /// <summary>Half of full strength all the time, so that every volume can be read off one sample.</summary>
    private static AudioClip Tone(float seconds)
    {
        float[] samples = new float[(int)(seconds * SoundMixer.Rate)];
        Array.Fill(samples, 0.5f);
        return new AudioClip("tone", samples, 1, SoundMixer.Rate);
    }

    private static float[] Listen(int frames)
    {
        float[] samples = new float[2 * frames];
        SoundMixer.Fill(samples);
        return samples;
    }
}
