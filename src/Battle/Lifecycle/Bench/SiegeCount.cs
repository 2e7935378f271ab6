namespace Valley.Battle;

/// <summary>How a base falls: after how many attacks, how long they take together, and whether somebody defends it.</summary>
internal sealed class SiegeCount
{
    /// <summary>After so long a peace a blow begins another attack.</summary>
    private const int Peace = 10000;

    private const int BetweenBlows = 3000;
    private const int AtBase = 16000;

    private readonly BattleCamp _own;
    private readonly BaseEntity _base;
    private int _lastBlow = -Peace;
    private int _defended;
    private int _begin;

    public SiegeCount(BattleCamp own)
    {
        _own = own;
        _base = own.MainTowerEntity!;
        _base.SignalSet.OnBeHurtSignal.AddListener(_ => TakeBlow());
    }

    public int? FirstBlow { get; private set; }

    public int Attacks { get; private set; }

    public bool HasFallen => _base.IsDie;

    /// <summary>From the first blow of the attack that felled it, in milliseconds: so long somebody could still turn back.</summary>
    public int LastAttack => _lastBlow - _begin;

    /// <summary>Milliseconds in which it was struck.</summary>
    public int Time { get; private set; }

    /// <summary>Thousandths of that time.</summary>
    public int Defended => (int)CMath.Div(_defended * 1000L, CMath.Max(1, Time));

    public void Look()
    {
        if (FrameSyncSys.time - _lastBlow > BetweenBlows) return;
        Time += FrameSyncSys.LOGIC_FRAME_DELTA;
        if (ScriptedView.FindHeroAt(_base.LogicPos, AtBase, _own) is not null) _defended += FrameSyncSys.LOGIC_FRAME_DELTA;
    }

    private void TakeBlow()
    {
        if (FrameSyncSys.time - _lastBlow > Peace) (Attacks, _begin) = (Attacks + 1, FrameSyncSys.time);
        _lastBlow = FrameSyncSys.time;
        FirstBlow ??= _lastBlow;
    }
}
