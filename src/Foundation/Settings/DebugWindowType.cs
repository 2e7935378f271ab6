namespace Valley.Foundation;

/// <summary>When the debugger window can be opened in the game.</summary>
public enum DebugWindowType
{
    AlwaysOpen = 0,
    OnlyOpenWhenDevelopment = 1,
    OnlyOpenInEditor = 2,
    AlwaysClose = 3,
}
