namespace Valley.Battle;

/// <summary>Models and texts of a battle. All of it is asked for before the first unit is made.</summary>
public interface IBattleArt
{
    void BeginLoad(MobaGameLoadData data) { }

    bool IsLoaded => true;

    /// <summary>In thousandths of all that was asked for.</summary>
    int Loaded => IsLoaded ? 1000 : 0;

    string? ReadText(string path) => null;

    IEntityView CreateView(EUnitType type, UnitModel model) => NoView.Instance;

    IPetView CreatePetView(int petSkinId) => NoView.Instance;
}
