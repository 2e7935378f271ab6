namespace Valley.Battle;

/// <summary>What somebody has subscribed to in the battle. All of it is taken back at once, however the battle ended.</summary>
public sealed class BattleListeners
{
    private readonly List<Action> _takeBack = [];

    public void Add<THandler>(BaseSignal<THandler> signal, THandler handler) where THandler : Delegate
    {
        signal.AddListener(handler);
        _takeBack.Add(() => signal.RemoveListener(handler));
    }

    public void Clear()
    {
        foreach (Action takeBack in _takeBack) takeBack();
        _takeBack.Clear();
    }
}
