using Google.Protobuf;
using UdpMsg;
using Valley.Proto;

namespace Valley.Battle;

/// <summary>Writes a battle down, frame by frame, so that it can be played again after whatever happened.</summary>
public sealed class ReplayRecorder : IFrameWitness, IDisposable
{
    private const int FramesBetweenFlushes = 200;

    private readonly Stream _stream;
    private readonly CodedOutputStream _output;
    private readonly BattleState _state = new();
    private readonly StateHistory _history = new();
    private readonly ReplayFrame _record = new();

    public ReplayRecorder(Stream stream, ReplayHead head)
    {
        _stream = stream;
        _output = new CodedOutputStream(stream);
        _output.WriteMessage(head);
    }

    public void OnLocalInput(ELocalInput input, int arg1, int arg2) =>
        _record.Inputs.Add(new ReplayInput { Input = (int)input, Arg1 = arg1, Arg2 = arg2 });

    public void OnFrameDone(s2c_onFrame frame)
    {
        _state.Take();
        _record.Frame = frame;
        _record.StateSize = _state.Values.Count;
        _history.Encode(_state.Values, _record.Changes);
        _output.WriteMessage(_record);
        _record.Inputs.Clear();
        if (frame.FrameId % FramesBetweenFlushes != 0) return;
        _output.Flush();
        _stream.Flush();
    }

    /// <summary>The file is let go even when the last frames don't fit on the disk.</summary>
    public void Dispose()
    {
        using (_stream) _output.Dispose();
    }
}
