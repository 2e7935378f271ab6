namespace Valley.Engine;

/// <summary>
/// The mixer's side of a voice. The main thread says how loud it is to be; the mixer's thread reads that for each block
/// and glides there, so that nothing clicks.
/// </summary>
internal sealed class MixedSound(Task<SampleReader> opening, int channels, int rate)
{
    private const int BufferFrames = 1024;

    private readonly float[] _buffer = new float[BufferFrames * channels];
    private SampleReader? _reader;
    private volatile float _left, _right, _speed;
    private volatile bool _loops, _isStopped, _isLost;
    private float _leftNow = float.NaN, _rightNow;
    private int _frames;
    private double _at;

    /// <summary>Whether it broke off because nobody listened any more.</summary>
    public bool IsLost => _isLost;

    public void Set(float left, float right, float speed, bool loops)
    {
        _left = left;
        _right = right;
        _speed = speed;
        _loops = loops;
    }

    public void Stop() => _isStopped = true;

    /// <summary>The card is always a little behind the frame's clock: what is left is still heard.</summary>
    public void LetEnd() => _loops = false;

    /// <summary>Adds the next block to the two channels; false once nothing more will come.</summary>
    public bool MixInto(Span<float> stereo)
    {
        if (_reader is null)
        {
            if (!opening.IsCompleted) return !_isStopped;
            _reader = opening.Result;
        }
        if (float.IsNaN(_leftNow)) (_leftNow, _rightNow) = (_left, _right);
        int count = stereo.Length / 2;
        float leftStep = ((_isStopped ? 0 : _left) - _leftNow) / count;
        float rightStep = ((_isStopped ? 0 : _right) - _rightNow) / count;
        double step = (double)rate / SoundMixer.Rate * _speed;
        int other = channels - 1;
        for (int i = 0; i < count; i++)
        {
            int frame = (int)_at;
            if (frame + 1 >= _frames && !Refill(ref frame)) return false;
            float part = (float)(_at - frame);
            int now = frame * channels, next = frame + 1 < _frames ? now + channels : now;
            _leftNow += leftStep;
            _rightNow += rightStep;
            stereo[2 * i] += _leftNow * (_buffer[now] + (_buffer[next] - _buffer[now]) * part);
            stereo[2 * i + 1] += _rightNow * (_buffer[now + other] + (_buffer[next + other] - _buffer[now + other]) * part);
            _at += step;
        }
        return !_isStopped;
    }

    public void Close() => _reader?.Dispose();

    public void Lose()
    {
        _isLost = true;
        Close();
    }

    /// <summary>Keeps the frames that are still needed in front and reads on behind them; false when all have been heard.</summary>
    private bool Refill(ref int frame)
    {
        int kept = Math.Max(0, _frames - frame);
        int skipped = Math.Max(0, frame - _frames);
        Array.Copy(_buffer, (_frames - kept) * channels, _buffer, 0, kept * channels);
        _frames = kept;
        _at -= frame - skipped;
        bool isAtStart = false;
        while (_frames < BufferFrames)
        {
            int read = _reader!.Read(_buffer.AsSpan(_frames * channels)) / channels;
            _frames += read;
            if (read == 0 && (!_loops || isAtStart)) break;
            isAtStart = read == 0;
            if (isAtStart) _reader.Rewind();
        }
        frame = (int)_at;
        return frame < _frames;
    }
}
