/*
 * Foretells each number from the two states before and keeps only the misses, as pairs of places
 * skipped and difference. Encode and Decode both end in Remember, so a reader must start with a
 * fresh history and take the states in the order written.
 */
using Google.Protobuf.Collections;

namespace Valley.Battle;

/// <summary>
/// Writes a state as what the last two do not foretell. Most numbers stay or change evenly, so little is left to write.
/// </summary>
internal sealed class StateHistory
{
    private readonly List<int> _last = [];
    private readonly List<int> _before = [];

    public void Encode(List<int> state, RepeatedField<int> changes)
    {
        changes.Clear();
        int skipped = 0;
        for (int i = 0; i < state.Count; i++)
        {
            int difference = state[i] - Expected(i);
            if (difference == 0)
            {
                skipped++;
                continue;
            }

            changes.Add(skipped);
            changes.Add(difference);
            skipped = 0;
        }

        Remember(state);
    }

    public void Decode(int size, RepeatedField<int> changes, List<int> state)
    {
        state.Clear();
        for (int i = 0; i < size; i++) state.Add(Expected(i));
        int place = -1;
        for (int i = 0; i + 1 < changes.Count; i += 2)
        {
            // Misses at places 2 and 5 are written with skips 2 and 2: from -1 this goes to 2,
            // then to 5.
            place += changes[i] + 1;
            state[place] += changes[i + 1];
        }

        Remember(state);
    }

    private int Expected(int place)
    {
        // A new place is expected to be 0, one seen once to stay, one seen twice to go on evenly:
        // 10, then 13, foretells 16.
        if (place >= _last.Count) return 0;
        return place >= _before.Count ? _last[place] : 2 * _last[place] - _before[place];
    }

    private void Remember(List<int> state)
    {
        _before.Clear();
        _before.AddRange(_last);
        _last.Clear();
        _last.AddRange(state);
    }
}
