namespace Valley.ContentBuild;

/// <summary>One entry of the kit: what it is called, how loud it is, and how it is made.</summary>
public sealed record SoundPiece(string Name, double Loudness, Func<Dice, Stereo> Make)
{
    /// <summary>Sounds heard often come in several takes that differ slightly.</summary>
    public int Takes { get; init; } = 1;

    /// <summary>The end leads back to the beginning without a seam.</summary>
    public bool Loop { get; init; }

    /// <summary>Sounds of the battlefield have one channel: the game gives them their place.</summary>
    public bool InWorld { get; init; }

    /// <summary>The whole file: every take, computed and compressed.</summary>
    public byte[] Encode() => OggFile.Encode(Enumerable.Range(1, Takes).Select(Render).ToArray());

    private Stereo Render(int take)
    {
        Stereo mix = Make(Dice.For(Name, take));
        if (InWorld) mix.Mono();
        if (!Loop) mix.Each(channel => channel.Centre());
        return mix.Master(Loudness, Loop);
    }
}
