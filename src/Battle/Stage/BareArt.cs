namespace Valley.Battle;

/// <summary>For a battle without a picture: it reads the maps and makes no models.</summary>
public sealed class BareArt(Func<string, string?> readText) : IBattleArt
{
    public bool IsLoaded => true;

    public void BeginLoad(MobaGameLoadData data)
    {
    }

    public string? ReadText(string path) => readText(path);

    public IEntityView CreateView(EUnitType type, UnitModel model) => NoView.Instance;

    public IPetView CreatePetView(int petSkinId) => NoView.Instance;
}
