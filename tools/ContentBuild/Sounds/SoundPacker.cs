namespace Valley.ContentBuild;

/// <summary>Computes the sounds of the game. Each kind has a packer of its own, so that a changed piece leaves the other kinds alone.</summary>
public abstract class SoundPacker(IEnumerable<SoundPiece> pieces) : IContentPacker
{
    public IEnumerable<PackJob> FindJobs(ContentSource content) => pieces.Select(piece =>
    {
        string name = $"AudioClip/{piece.Name}.ogg";
        return new PackJob(name, [], output => output.Asset(name, piece.Encode()));
    });
}

public sealed class MusicPacker() : SoundPacker(Music.All);

public sealed class BattleSoundPacker() : SoundPacker(BattleSounds.All);

public sealed class InterfaceSoundPacker() : SoundPacker(InterfaceSounds.All);

public sealed class CallPacker() : SoundPacker(Calls.All);
