using System.Globalization;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The life of one main base, in per cent. One's own blinks while the base is being struck.</summary>
internal sealed class BaseBar(Slider slider)
{
    /// <summary>Seconds after a blow in which a building still counts as attacked.</summary>
    public const float SiegeTime = 1.5f;

    private readonly Text _label = slider.Need<Text>("txt");
    private readonly UnderFire? _siege = slider.Node.Find("alarm") is { } alarm ? new UnderFire(SiegeTime, isOn => alarm.Active = isOn) : null;
    private readonly BattleListeners _listeners = new();
    private BaseEntity? _base;
    private double _shown = -1;

    public void Follow(BaseEntity? mainBase)
    {
        _base = mainBase;
        if (mainBase is null) return;
        Update();
        _listeners.Add(mainBase.SignalSet.OnHpChangeSignal, (_, _) => Update());
        if (_siege is not null) _listeners.Add(mainBase.SignalSet.OnBeHurtSignal, _ => _siege.Strike());
    }

    public void Leave()
    {
        _listeners.Clear();
        _siege?.Forget();
    }

    private void Update()
    {
        int limit = _base!.UnitAttr.GetValue(EAttrType.HpLimit);
        if (limit < 1) return;
        float share = _base.UnitAttr.GetValue(EAttrType.Hp) / (float)limit;
        slider.Value = share;
        double rounded = Math.Round((double)share, 2);
        if (rounded == _shown) return;
        _shown = rounded;
        _label.text = (rounded * 100).ToString("G15", CultureInfo.InvariantCulture) + "%";
    }
}
