using System.Globalization;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The life of one main base, or of a fighter in a duel, in per cent. One's own base blinks while it is being struck.</summary>
internal sealed class LifeBar(Slider slider)
{
    /// <summary>Seconds after a blow in which a building still counts as attacked.</summary>
    public const float SiegeTime = 1.5f;

    private readonly Text _label = slider.Need<Text>("txt");
    private readonly UnderFire? _siege = slider.Node.Find("alarm") is { } alarm ? new UnderFire(SiegeTime, isOn => alarm.Active = isOn) : null;
    private readonly BattleListeners _listeners = new();
    private BaseEntity? _unit;
    private int _shown = -1;

    /// <summary>Whoever still stands has something left.</summary>
    public static int PercentOf(float share) => Math.Max((int)Math.Round(Math.Round((double)share, 2) * 100), share > 0 ? 1 : 0);

    public void Follow(BaseEntity? unit)
    {
        _listeners.Clear();
        _unit = unit;
        if (unit is null) return;
        Update();
        _listeners.Add(unit.SignalSet.OnHpChangeSignal, (_, _) => Update());
        if (_siege is not null) _listeners.Add(unit.SignalSet.OnBeHurtSignal, _ => _siege.Strike());
    }

    public void Leave()
    {
        _listeners.Clear();
        _siege?.Forget();
    }

    private void Update()
    {
        if (_unit!.Life is not { } share) return;
        slider.Value = share;
        int percent = PercentOf(share);
        if (percent == _shown) return;
        _shown = percent;
        _label.text = percent.ToString(CultureInfo.InvariantCulture) + "%";
    }
}
