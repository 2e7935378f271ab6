namespace Valley.ContentBuild;

/// <summary>Computes the sounds of the game. They are written in code: a changed piece file makes its own sounds anew.</summary>
public sealed class SoundPacker : IContentPacker
{
    private const string Code = "tools/ContentBuild/Sounds/";

    private static readonly (IEnumerable<SoundPiece> Pieces, string File)[] _kit =
    [
        (Music.All, nameof(Music)), (BattleSounds.All, nameof(BattleSounds)), (InterfaceSounds.All, nameof(InterfaceSounds)),
        (Calls.All, nameof(Calls)),
    ];

    public IEnumerable<PackJob> FindJobs(ContentSource content)
    {
        IReadOnlyList<string> files = content.Files(Code + "Pieces");
        foreach ((IEnumerable<SoundPiece> pieces, string file) in _kit)
        {
            string[] sources = [Code + "Synth", .. files.Where(path => path.StartsWith($"{Code}Pieces/{file}.", StringComparison.Ordinal))];
            foreach (SoundPiece piece in pieces)
            {
                string name = $"AudioClip/{piece.Name}.ogg";
                yield return new PackJob(name, sources, output => output.Asset(name, piece.Encode()));
            }
        }
    }
}
