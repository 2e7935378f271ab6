namespace Valley.ContentBuild;

/// <summary>All sounds of the game, by resource path.</summary>
public static class SoundKit
{
    public const string Folder = "AudioClip/";

    public static IEnumerable<SoundPiece> Pieces => [.. Music.All, .. BattleSounds.All, .. Calls.All, .. InterfaceSounds.All];
}
