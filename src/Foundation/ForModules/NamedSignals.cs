using System.Collections;

namespace Valley.Foundation;

/// <summary>
/// Signals by name: who listens here hears all that they tell, and what is set here is heard by all who listen to them.
/// A pair of values is an array under its name.
/// </summary>
public sealed class NamedSignals : ADataListener, IEnumerable<string>
{
    private readonly Dictionary<string, Action<object?>> _signals = [];

    /// <summary>For names to which nobody listens yet.</summary>
    private readonly Dictionary<string, Action> _followers = [];

    /// <summary>Nothing tells it but who uses its name.</summary>
    public void Add(string name) => AddData(name);

    /// <param name="value">What is heard under the name, always the same.</param>
    public void Add(string name, LobbySignal signal, object? value = null) =>
        Add(name, told => signal.AddListener(() => told(value)), _ => signal.Dispatch());

    public void Add<T>(string name, LobbySignal<T> signal) =>
        Add(name, told => signal.AddListener(value => told(value)), value => signal.Dispatch((T)value!));

    public void Add<T>(string name, LobbySignal<(T, T)> signal) =>
        Add(name, told => signal.AddListener(pair => told(new[] { pair.Item1, pair.Item2 })), value => signal.Dispatch((((T[])value!)[0], ((T[])value)[1])));

    public override void SetData(string name, object? value, bool isTriggerCallback)
    {
        if (isTriggerCallback && _signals.TryGetValue(name, out Action<object?>? tell)) tell(value);
        else base.SetData(name, value, isTriggerCallback);
    }

    public override void AddListener(string name, Action<object?> callback, bool isTriggerCacheData)
    {
        base.AddListener(name, callback, isTriggerCacheData);
        if (_followers.Remove(name, out Action? follow)) follow();
    }

    public IEnumerator<string> GetEnumerator() => GetDataNames().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void Add(string name, Action<Action<object?>> listen, Action<object?> tell)
    {
        AddData(name);
        _signals.Add(name, tell);
        _followers.Add(name, () => listen(value => base.SetData(name, value, true)));
        // What is told before is kept for the first one, who then takes his turn after those who were there before him.
        listen(value =>
        {
            if (_followers.ContainsKey(name)) base.SetData(name, value, true);
        });
    }
}
