using System.Collections;

namespace Valley.Foundation;

/// <summary>
/// Signals by name: who listens here hears all that they tell, and what is set here is heard by all who listen to them.
/// </summary>
public sealed class NamedSignals : DataListenerService, IEnumerable<string>, IListenerOwner
{
    private readonly Dictionary<string, (BaseLobbySignal Signal, Action<object?> Tell)> _signals = [];

    /// <summary>For names to which nobody listens yet.</summary>
    private readonly Dictionary<string, Action> _followers = [];

    bool IListenerOwner.IsGone => false;

    /// <summary>Nothing tells it but who uses its name.</summary>
    public void Add(string name) => AddData(name);

    /// <param name="value">What is heard under the name, always the same.</param>
    public void Add(string name, LobbySignal signal, object? value = null) =>
        Add(name, signal, told => signal.AddListener(() => told(value)), _ => signal.Dispatch());

    public void Add<T>(string name, LobbySignal<T> signal) => Add(name, signal, value => value, value => (T)value!);

    /// <summary>A pair of values is an array under its name.</summary>
    public void Add<T>(string name, LobbySignal<(T, T)> signal) => Add(name, signal, pair => new[] { pair.Item1, pair.Item2 }, value =>
    {
        T[] pair = (T[])value!;
        return (pair[0], pair[1]);
    });

    /// <summary>For what is something else under its name: packed for those who listen there, unpacked for the game.</summary>
    public void Add<T>(string name, LobbySignal<T> signal, Func<T, object?> pack, Func<object?, T> unpack) =>
        Add(name, signal, told => signal.AddListener(value => told(pack(value))), value => signal.Dispatch(unpack(value)));

    public override void SetData(string name, object? value, bool isTriggerCallback)
    {
        if (isTriggerCallback && _signals.TryGetValue(name, out (BaseLobbySignal Signal, Action<object?> Tell) known)) known.Tell(value);
        else base.SetData(name, value, isTriggerCallback);
    }

    public override void AddListener(string name, Action<object?> callback, bool isTriggerCacheData)
    {
        base.AddListener(name, callback, isTriggerCacheData);
        if (_followers.Remove(name, out Action? follow)) follow();
    }

    public IEnumerator<string> GetEnumerator() => GetDataNames().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>What the game has heard itself is old news for whoever comes later.</summary>
    private protected override void Cache(string name, object? value)
    {
        if (!_signals.TryGetValue(name, out (BaseLobbySignal Signal, Action<object?> Tell) known) || !known.Signal.IsHeardByOthersThan(this)) base.Cache(name, value);
    }

    private void Add(string name, BaseLobbySignal signal, Action<Action<object?>> listen, Action<object?> tell)
    {
        AddData(name);
        _signals.Add(name, (signal, tell));
        _followers.Add(name, () => ListenerOwner.Run(this, () => listen(value => base.SetData(name, value, true))));
        // What is told before is kept for the first one, who then takes his turn after those who were there before him.
        ListenerOwner.Run(this, () => listen(value =>
        {
            if (_followers.ContainsKey(name)) base.SetData(name, value, true);
        }));
    }
}
