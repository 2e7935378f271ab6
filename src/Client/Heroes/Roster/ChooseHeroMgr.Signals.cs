using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the roster tells.</summary>
public sealed partial class ChooseHeroMgr
{
    /// <summary>Another hero goes into battle, or he wears something else.</summary>
    public LobbySignal<int> HeroChosen { get; } = new();

    public LobbySignal<int> HeroGained { get; } = new();

    public LobbySignal<(int Hero, int Level)> LevelRaised { get; } = new();

    /// <summary>Tells how many there are now.</summary>
    public LobbySignal<(int Hero, int Fragments)> FragmentsGained { get; } = new();

    public LobbySignal<(int Hero, int Skin)> SkinGained { get; } = new();

    public LobbySignal<(int Hero, int Skin)> SkinChosen { get; } = new();

    public LobbySignal<(int Hero, int Skin)> TowerSkinGained { get; } = new();

    public LobbySignal<(int Hero, int Skin)> TowerSkinChosen { get; } = new();

    public LobbySignal<int> EmoteGained { get; } = new();

    public LobbySignal<int> VoiceGained { get; } = new();

    /// <summary>The player may have a hero for another time than before.</summary>
    public LobbySignal<int> HeroTrialChanged { get; } = new();

    /// <summary>The same for a skin, which may also be gone.</summary>
    public LobbySignal<int> SkinTrialChanged { get; } = new();
}
