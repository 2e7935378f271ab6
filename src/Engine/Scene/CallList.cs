using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Behaviours that want one kind of call each frame, in a stated order. It may change while it is walked.</summary>
internal sealed class CallList(Func<FrameOrderAttribute, int> order, Action<Behaviour> call)
{
    private readonly List<(int Order, Behaviour? Behaviour)> _entries = [];
    private int _walking;
    private bool _hasGaps;

    public void Add(Behaviour behaviour)
    {
        int place = order(ComponentCalls.Of(behaviour.GetType()).Order);
        int at = _entries.Count;
        while (at > 0 && _entries[at - 1].Order > place) at--;
        _entries.Insert(at, (place, behaviour));
        if (at <= _walking) _walking++;
    }

    public void Remove(Behaviour behaviour)
    {
        int at = _entries.FindIndex(entry => entry.Behaviour == behaviour);
        if (at < 0) return;
        _entries[at] = (_entries[at].Order, null);
        _hasGaps = true;
    }

    public void Run()
    {
        for (_walking = 0; _walking < _entries.Count; _walking++)
        {
            if (_entries[_walking].Behaviour is not { } behaviour) continue;
            // It may have been made by a call of this very round.
            Lifecycle.StartNow(behaviour);
            Lifecycle.Call(behaviour, call);
        }
        _walking = -1;
        if (!_hasGaps) return;
        _entries.RemoveAll(entry => entry.Behaviour is null);
        _hasGaps = false;
    }
}
