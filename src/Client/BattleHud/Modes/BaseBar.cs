/*
 * Keeps a slider and its label in step with the life of one base. Follow shows the present value
 * and then listens for changes and blows; Leave drops the listeners and the pending alarm timer.
 */
using System.Globalization;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The life of one main base, in per cent. One's own blinks while the base is being struck.</summary>
internal sealed class BaseBar(Slider slider)
{
    private const float AlarmTime = 1.5f;

    private readonly Text _label = slider.Node.Find<Text>("txt")!;
    private readonly Node? _alarm = slider.Node.Find("alarm");
    private readonly BattleListeners _listeners = new();
    private BaseEntity? _base;
    private Tween? _alarmEnd;
    private double _shown = -1;

    public void Follow(BaseEntity? mainBase)
    {
        _base = mainBase;
        if (mainBase is null) return;
        Update();
        _listeners.Add(mainBase.SignalSet.OnHpChangeSignal, (_, _) => Update());
        if (_alarm is not null) _listeners.Add(mainBase.SignalSet.OnBeHurtSignal, _ => Blink(_alarm));
    }

    public void Leave()
    {
        _listeners.Clear();
        _alarmEnd?.Kill();
    }

    private void Blink(Node alarm)
    {
        alarm.Active = true;
        // Each blow restarts the time: struck at 0 and at 1 second, the alarm goes out at 2.5.
        _alarmEnd?.Kill();
        _alarmEnd = TimerTween.AddTimer(AlarmTime, () => alarm.Active = false);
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
        // G15 hides what binary fractions leave over: 0.57 * 100 gives 56.99999999999999, shown as
        // 57%.
        _label.text = (rounded * 100).ToString("G15", CultureInfo.InvariantCulture) + "%";
    }
}
