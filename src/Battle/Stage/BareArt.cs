namespace Valley.Battle;

/// <summary>For a battle without a picture: it reads the maps and makes no models.</summary>
public sealed class BareArt(Func<string, string?> readText) : IBattleArt
{
    public string? ReadText(string path) => readText(path);
}
