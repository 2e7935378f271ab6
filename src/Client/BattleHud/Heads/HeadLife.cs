using System.Globalization;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Life and shield of a unit, and whether they are worth telling.</summary>
internal sealed class HeadLife
{
    private const float SecondsAfterBlow = 2.5f;

    private readonly BaseEntity _unit;
    private readonly Slider _sliderBloodBar, _sliderShieldBar;
    private readonly Text _bloodText;
    private readonly Node _quarters;
    private readonly UnderFire _blows;
    private int _shownBlood = -1;

    public HeadLife(BaseEntity unit, Node bar, BattleListeners listeners)
    {
        _unit = unit;
        _sliderBloodBar = bar.Need<Slider>("HpBar");
        Node fills = _sliderBloodBar.Node.Need("Fill Area");
        Node fill = fills.Need(unit.IsMainHero ? "FillOwn" : Sides.IsOwn(unit.Camp) ? "Fill1" : "Fill2");
        foreach (Node each in fills.Children) each.Active = each == fill;
        _sliderBloodBar.Fill = fill.Rect;
        _bloodText = _sliderBloodBar.Need<Text>("txt_blood");
        _bloodText.Node.Active = !unit.IsDevice;
        _quarters = _sliderBloodBar.Node.Need("quarters");
        _quarters.Active = false;
        _sliderShieldBar = bar.Need<Slider>("ShieldBar");
        _sliderShieldBar.Node.Active = false;
        _blows = new UnderFire(SecondsAfterBlow, isOn => IsTold = isOn);
        IsTold = !unit.IsDevice;
        UpdateBloodUI();

        EntitySignalSet signals = unit.SignalSet;
        listeners.Add(signals.OnBeHurtSignal, OnHurt);
        listeners.Add(signals.OnRecoverHpSignal, _ => UpdateBloodUI());
        listeners.Add(signals.OnReviveSignal, UpdateBloodUI);
        listeners.Add(signals.OnHpChangeSignal, (_, _) => UpdateBloodUI());
        listeners.Add(signals.OnShieldChangeSignal, UpdateShieldUI);
    }

    /// <summary>Monsters and buildings show their life only once they have been hurt.</summary>
    public bool IsTold { get; private set; }

    /// <summary>How far right of the middle of the whole bar it lies.</summary>
    public float Middle => _sliderBloodBar.Node.Rect!.AnchoredPosition.X;

    /// <summary>A bar tells it from scenery.</summary>
    private bool IsGoal => _unit.UnitType is EUnitType.ETower or EUnitType.EAtkTower && !Sides.IsOwn(_unit.Camp);

    /// <summary>How much life others have, in points: in a crowd quarters of the bar say enough.</summary>
    public bool HasPoints
    {
        get => _bloodText.Node.Active;
        set
        {
            if (_unit.UnitType != EUnitType.EHero || _unit.IsMainHero) return;
            _bloodText.Node.Active = value;
            _quarters.Active = !value;
        }
    }

    /// <summary>The battle is over.</summary>
    public void Forget() => _blows.Forget();

    private void OnHurt(DamageInfo damageInfo)
    {
        UpdateBloodUI();
        if (_unit.IsDevice) _blows.Strike();
    }

    private void UpdateBloodUI()
    {
        int limit = _unit.UnitAttr.GetValue(EAttrType.HpLimit);
        if (limit <= 0) return;
        int hp = _unit.UnitAttr.GetValue(EAttrType.Hp);
        _sliderBloodBar.Value = hp / (float)limit;
        Write(hp);
        if (!HeadKinds.IsSandbox && (_unit.IsBuilding || _unit.UnitType == EUnitType.EWild)) IsTold = hp < limit || IsGoal;
    }

    /// <summary>Life is counted in thousandths of a point. A building has fewer points as time goes by, which nobody has struck: it tells its share, as the display of the bases does.</summary>
    private void Write(int hp)
    {
        int shown = _unit.IsBuilding ? LifeBar.PercentOf(_sliderBloodBar.Value) : hp / 1000;
        if (shown == _shownBlood) return;
        _shownBlood = shown;
        _bloodText.text = shown.ToString(CultureInfo.InvariantCulture) + (_unit.IsBuilding ? "%" : "");
    }

    private void UpdateShieldUI(int oldShield, int newShield)
    {
        int limit = _unit.UnitAttr.GetValue(EAttrType.HpLimit);
        if (limit > 0) _sliderShieldBar.Value = MathF.Min(newShield / (float)limit, 1);
        _sliderShieldBar.Node.Active = _sliderShieldBar.Value > 0;
    }
}
