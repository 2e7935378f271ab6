namespace Valley.Battle;

/// <summary>Where the frames of a battle come from, and whom its end is told.</summary>
public abstract class DriveComponent
{
    /// <summary>Milliseconds from what the player does to what he sees of it, as far as it is the line that takes them.</summary>
    public virtual int Delay => 0;

    public virtual void Init()
    {
    }

    public virtual void Clear()
    {
    }

    /// <summary>Goes back to the lobby.</summary>
    public virtual void QuitBattleScene()
    {
    }

    /// <summary>Once a rendered frame, before the frames run.</summary>
    public virtual void OnFrameUpdate(int microseconds)
    {
    }

    /// <summary>Once a rendered frame, after the frames have run.</summary>
    public virtual void OnFrameEnd(int microseconds)
    {
    }

    public virtual void OnFocusChanged(bool hasFocus)
    {
    }

    /// <summary>The battle has been decided.</summary>
    public virtual void ReqGameEnd()
    {
    }
}
