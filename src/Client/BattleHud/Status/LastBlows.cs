using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Who had which share in a hero's last fight: whoever falls within seconds doesn't see that he stood against three.</summary>
internal sealed class LastBlows
{
    /// <summary>Milliseconds of battle without a blow, after which another fight begins.</summary>
    private const int Peace = 5000;

    private const int MostNames = 3;

    /// <summary>What hurts without being anybody.</summary>
    private const int Ground = 2546;

    private readonly Dictionary<BaseEntity, long> _taken = [];
    private int _last;

    public void Add(DamageInfo blow)
    {
        if (FrameSyncSys.time - _last > Peace) _taken.Clear();
        _last = FrameSyncSys.time;
        // A turret fights for its hero. Damage is negative.
        if (((blow.Attacker as SummonedEntity)?.HeroMaster ?? blow.Attacker) is { } attacker)
            _taken[attacker] = _taken.GetValueOrDefault(attacker) - blow.DamageRealValue;
    }

    /// <returns>Names with their shares, the largest first; nothing when nobody has struck him.</returns>
    public string Tell()
    {
        long all = Math.Max(1, _taken.Values.Sum());
        return string.Join(" · ", _taken.OrderByDescending(taken => taken.Value).Take(MostNames).Select(taken => $"{NameOf(taken.Key)} {(taken.Value * 100 + all / 2) / all}%"));
    }

    private static string NameOf(BaseEntity unit) => unit is HeroEntity
        ? Markup.Escape(unit.NickName ?? "")
        : AnalysisInTranslate.GetTableInTranslate(SqliteHelper.DB.FindRow<Monsterattribute>(unit.TemplateId)?.Name ?? Ground);
}
