using Valley.ContentBuild;
using Valley.Engine;

namespace Valley.Tests.ContentBuild;

public sealed class OggFileTests
{
    [Theory]
    [InlineData(1, 0.3)]
    [InlineData(2, 0.3)]
    [InlineData(2, 11)]
    public void The_game_hears_every_take_as_it_was_written(int channels, double seconds)
    {
        Stereo[] takes = [Written(channels, seconds, 440), Written(channels, seconds * 0.9, 660)];
        AudioClip clip = AudioClip.FromOgg("tone", OggFile.Encode(takes))!;
        Assert.Equal((channels, Wave.Rate, takes[0].Length), (clip.Channels, clip.Rate, clip.Samples));

        GameLoop.Reset();
        SoundMixer.HasOutput = true;
        AudioSource source = new Node("source").Add<AudioSource>();
        source.Clip = clip;
        foreach (Stereo take in takes)
        {
            source.Play();
            float[] heard = Listen(take.Length + 100);
            for (int i = 0; i < take.Length; i++)
            {
                Assert.Equal(take.Left.Samples[i], heard[2 * i], 0.05f);
                Assert.Equal(take.Right.Samples[i], heard[2 * i + 1], 0.05f);
            }
            Assert.Equal(0, heard[^1]);
        }
        SoundMixer.HasOutput = false;
    }

    private static Stereo Written(int channels, double seconds, double hz)
    {
        Stereo take = new Stereo().Add(Tone.Sine(seconds, hz).Gain(-12));
        if (channels == 1) take.Mono();
        else take.Right.Gain(-6);
        return take;
    }

    /// <summary>A clip is decoded in the background: until that is done the mixer is silent and the sound has not begun.</summary>
    private static float[] Listen(int frames)
    {
        float[] heard = new float[2 * frames];
        Span<float> next = heard.AsSpan(0, 4);
        while (next[2] == 0) SoundMixer.Fill(next);
        SoundMixer.Fill(heard.AsSpan(4));
        return heard;
    }
}
