/*
 * Holds the replayed battle against its recording after each frame. OnFrameDone rebuilds the
 * recorded state, takes the played one and keeps the first difference; Replay.Play reads
 * Difference to know when to stop and CheckedFrames to notice a damaged recording.
 */
using UdpMsg;
using Valley.Proto;

namespace Valley.Battle;

/// <summary>Compares every frame with the recorded one.</summary>
internal sealed class ReplayCheck(List<ReplayFrame> frames, Action<int, ulong>? onDigest) : IFrameWitness
{
    private readonly BattleState _state = new();
    private readonly StateHistory _history = new();
    private readonly List<int> _recorded = [];

    public ReplayDifference? Difference { get; private set; }

    public int CheckedFrames { get; private set; }

    public void OnLocalInput(ELocalInput input, int arg1, int arg2)
    {
    }

    public void OnFrameDone(s2c_onFrame frame)
    {
        if (Difference is not null) return;
        // The id serves as index, so the recorded frames must be numbered from 0 without gaps.
        ReplayFrame record = frames[frame.FrameId];
        // Each record builds on the two states before it, so it must be decoded in order, with
        // none left out.
        _history.Decode(record.StateSize, record.Changes, _recorded);
        _state.Take();
        onDigest?.Invoke(frame.FrameId, _state.Digest);
        Difference = Compare(frame.FrameId);
        CheckedFrames++;
    }

    private ReplayDifference? Compare(int frame)
    {
        List<int> played = _state.Values;
        int common = CMath.Min(played.Count, _recorded.Count);
        for (int i = 0; i < common; i++)
        {
            if (played[i] != _recorded[i]) return Describe(frame, i, _recorded[i], played[i]);
        }

        // If all common numbers agree, the lengths decide: 120 recorded and 125 played are
        // reported at place 120, with the counts as values.
        return played.Count == _recorded.Count ? null : Describe(frame, common, _recorded.Count, played.Count);
    }

    private ReplayDifference Describe(int frame, int place, int recorded, int played)
    {
        (string owner, string field) = _state.Name(place);
        return new ReplayDifference(frame, owner, field, recorded, played);
    }
}
