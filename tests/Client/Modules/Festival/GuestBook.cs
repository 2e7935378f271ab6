using System.Collections;
using Valley.Foundation;

namespace Festival;

/// <summary>Knows one way to write into it.</summary>
public sealed class GuestBook : ADataListener
{
    public List<string> Calls { get; } = [];

    public override void AddData(string name) => Calls.Add($"add {name}");

    public override void RemoveListener(string name, Action<object?> callback) => Calls.Add($"remove one of {name}");

    public override void RemoveListener(string name) => Calls.Add($"remove {name}");
}

/// <summary>What the game sees of it are the explicit members.</summary>
public sealed class Guests(params string[] names) : IEnumerable, IEnumerator
{
    private int _at = -1;

    object IEnumerator.Current => names[_at];

    public IEnumerator GetEnumerator() => this;

    public bool MoveNext() => ++_at < names.Length;

    public void Reset() => _at = -1;
}
