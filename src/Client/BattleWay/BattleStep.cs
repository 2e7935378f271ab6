namespace Valley.Client;

/// <summary>How far the player is on his way into a battle and out of it.</summary>
public enum BattleStep
{
    None,

    /// <summary>The server looks for other players.</summary>
    Sought,

    /// <summary>The server has been asked to lead the player back into a battle that still runs.</summary>
    Coming,

    /// <summary>Behind the loading screen, until the first frame has run.</summary>
    Loading,

    Running,

    /// <summary>Decided; the player sees who has won.</summary>
    Over,
}
