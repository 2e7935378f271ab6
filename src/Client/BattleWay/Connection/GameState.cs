namespace Valley.Client;

/// <summary>Where the player is who is logged in.</summary>
public enum GameState
{
    None = 0,
    InHall = 1,
    InMatch = 2,
    InBattle = 3,
}
