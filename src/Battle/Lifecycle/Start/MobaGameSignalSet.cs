namespace Valley.Battle;

/// <summary>What the loading screen and the panels hear of the course of a battle.</summary>
public sealed class MobaGameSignalSet
{
    /// <summary>Thousandths; it passes 1000 when there is more to load than the bar is long.</summary>
    public Signal<int> UpdateProgressSignal { get; } = new();

    public Signal OnLoadCompleteSignal { get; } = new();

    public Signal OnStartGameSignal { get; } = new();

    public Signal OnStartChaseFrameSignal { get; } = new();

    public Signal OnEndChaseFrameSignal { get; } = new();

    public Signal<int> OnShowWaitOtherPlayerPanelSignal { get; } = new();

    public Signal<int> OnShowWaitSurrenderPanelSignal { get; } = new();

    /// <summary>How many agreed, and whether that was everybody.</summary>
    public Signal<int, bool> OnShowResultPanelSignal { get; } = new();

    /// <summary>1 catching up, 2 waiting.</summary>
    public Signal<int> OnUpdateReconnectPanelSignal { get; } = new();

    public Signal<int> OnUpdateChaseOffsetFrameSignal { get; } = new();

    public Signal OnHideTopRightBattlePanelSignal { get; } = new();

    /// <summary>The opening is over and the panels come.</summary>
    public Signal OnStartGame2Signal { get; } = new();
}
