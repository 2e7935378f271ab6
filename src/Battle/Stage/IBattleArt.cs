namespace Valley.Battle;

/// <summary>Models and texts of a battle. All of it is asked for before the first unit is made.</summary>
public interface IBattleArt
{
    void BeginLoad(MobaGameLoadData data);

    bool IsLoaded { get; }

    string? ReadText(string path);

    IEntityView CreateView(EUnitType type, UnitModel model);

    IPetView CreatePetView(int petSkinId);
}
