namespace Valley.Client;

/// <summary>
/// Where the server has the player who is logged in. What his own machine does is another matter, which <see cref="BattleStep"/>
/// tells: while players are looked for, he may fight in a lesson.
/// </summary>
public enum GameState
{
    None = 0,
    InHall = 1,
    InMatch = 2,
    InBattle = 3,
}
