using Valley.Engine;

namespace Valley.Interface;

public enum EState { STOP, DELAY, PLAY, INTERVAL, PINGPONG }

/// <summary>What a new play does to one that is still running.</summary>
public enum EBlendingMode { IGNORE_LATTER, SWITCH_TO_LATTER, THROW_EXCEPTION }

public enum ELoopMode { ONCE, LOOP, PINGPONG }

/// <summary>How far one part of the value has come at each moment from 0 to 1.</summary>
public sealed class CurveWrapper
{
    public Curve Curve { get; set; } = new();
}
