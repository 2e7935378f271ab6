using System.Globalization;
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Life, shield, level and name.</summary>
public sealed partial class UnitBattleView
{
    /// <summary>These show their life only once they have been hurt.</summary>
    private const EUnitType QuietWhileWhole =
        EUnitType.EWild | EUnitType.ETower | EUnitType.EBase | EUnitType.EAtkTower;

    /// <summary>Unless they are the other side's: a bar tells a goal from scenery.</summary>
    private const EUnitType Goals = EUnitType.ETower | EUnitType.EAtkTower;

    /// <summary>In a crowd one looks for oneself first, and a building's bar is no hero's.</summary>
    private const float OwnScale = 1.45f, BuildingScale = 1.7f, DeviceScale = 0.85f;

    /// <summary>What heroes put up: many of them stand in a siege, and their life matters only while somebody strikes them.</summary>
    private const EUnitType Devices = EUnitType.EArtificialGun | EUnitType.ESummon1;

    private const float SecondsAfterBlow = 2.5f;

    /// <summary>Units of the canvas around the middle of a bar, with and without level and name.</summary>
    private static readonly Area _heroBar = new(-72, -17, 144, 56), _plainBar = new(-58, -10, 116, 20);

    /// <summary>Heroes wear crests and hats, which reach higher than their heads.</summary>
    private static readonly Vector2 _crest = new(0, 20);

    private static readonly Vector3 _arrowPlace = new(0, 120, 0);

    /// <summary>His bar is larger than those of others; his name need not be.</summary>
    private const float OwnNameSize = 19;

    private static readonly Color _ownName = Color.FromRgb(0xFFE08A);

    private Slider _sliderBloodBar = null!, _sliderShieldBar = null!;
    private Rect _lifeArea = null!, _worn = null!;
    private Text _bloodText = null!, _levelText = null!, _nickNameText = null!;
    private Image _amountExpImage = null!;
    private Node _arrow = null!, _quarters = null!;
    private float _nameWidth;
    private UnderFire _blows = null!;
    private int _shownBlood = -1;

    /// <summary>The arrow over the player's own bar, where it covers no other and no number.</summary>
    public bool HasArrow { set => _arrow.Active = value && !FloatingNumber.IsAt(_headUI.LocalPosition + _arrowPlace); }

    /// <summary>How much life others have, in points: in a crowd quarters of the bar say enough.</summary>
    public bool HasPoints
    {
        set
        {
            if (_entity?.UnitType != EUnitType.EHero || IsMainHero) return;
            _bloodText.Node.Active = value;
            _quarters.Active = !value;
        }
    }

    private float BarScale => IsMainHero ? OwnScale : _foot is not null ? BuildingScale : IsDevice ? DeviceScale : 1;

    /// <summary>Whoever tries something out there wants to see all numbers.</summary>
    private static bool IsSandbox => MobaGameSys.instance.EBattleGameMode == EBattleMode.EDefault;

    /// <summary>A short bar without a number is enough for them.</summary>
    private bool IsDevice => _entity is not null && (_entity.UnitType & Devices) != 0 && !IsSandbox;

    private bool IsGoal => (_entity!.UnitType & Goals) != 0 && !Sides.IsOwn(_entity.Camp);

    /// <summary>What the bar covers of the canvas when it goes this way from its head.</summary>
    public Area FindBar(Vector2 way)
    {
        Area bar = _entity?.UnitType == EUnitType.EHero ? _heroBar : _plainBar;
        float beyond = Math.Max(0, _nameWidth - bar.Width) / 2;
        Vector2 low = bar.Min - new Vector2(beyond, 0), size = bar.Size + new Vector2(2 * beyond, 0);
        return new Area(_headUI.Rect!.AnchoredPosition + way + new Vector2(0, _barPlace.Y) + low * BarScale, size * BarScale);
    }

    private void FindBars()
    {
        Node bar = _canvasBloodBar.Node;
        Node level = bar.Need("Level");
        if (!IsSandbox) level.Active = _entity!.UnitType == EUnitType.EHero;
        _levelText = level.Need<Text>("Text");
        _amountExpImage = level.Need<Image>("img_amount");

        _sliderBloodBar = bar.Need<Slider>("HpBar");
        Node fills = _sliderBloodBar.Node.Need("Fill Area");
        _lifeArea = fills.Rect!;
        _worn = _sliderBloodBar.Need<Rect>("worn");
        Node fill = fills.Need(IsMainHero ? "FillOwn" : Sides.IsOwn(_entity!.Camp) ? "Fill1" : "Fill2");
        foreach (Node each in fills.Children) each.Active = each == fill;
        _sliderBloodBar.Fill = fill.Rect;
        _bloodText = _sliderBloodBar.Need<Text>("txt_blood");
        _bloodText.Node.Active = !IsDevice;
        _quarters = _sliderBloodBar.Node.Need("quarters");
        _quarters.Active = false;
        _blows = new UnderFire(SecondsAfterBlow, isOn => _isBloodShown = isOn);
        _isBloodShown = !IsDevice;

        _sliderShieldBar = bar.Need<Slider>("ShieldBar");
        _sliderShieldBar.Node.Active = false;
        _nickNameText = bar.Need<Text>("txt_nickname");
        _nickNameText.Node.Active = false;
        Node own = bar.Need("Own");
        own.Active = IsMainHero;
        _arrow = own.Need("arrow");
        bar.LocalScale = new Vector3(BarScale, BarScale, 1);
        if (_entity!.UnitType == EUnitType.EHero) _canvasBloodBar.Rect.AnchoredPosition += _crest;
        // Without a level beside it the bar stands in the middle.
        if (!level.Active) _canvasBloodBar.Rect.AnchoredPosition -= new Vector2(_sliderBloodBar.Node.Rect!.AnchoredPosition.X * BarScale, 0);
    }

    /// <summary>Life is counted in thousandths of a point.</summary>
    private void UpdateBloodUI()
    {
        int limit = _entity!.UnitAttr.GetValue(EAttrType.HpLimit);
        if (limit <= 0) return;
        int hp = _entity.UnitAttr.GetValue(EAttrType.Hp);
        _sliderBloodBar.Value = hp / (float)limit;
        if (_foot is not null) ShowWear(limit);
        if (hp / 1000 != _shownBlood)
        {
            _shownBlood = hp / 1000;
            _bloodText.text = _shownBlood.ToString(CultureInfo.InvariantCulture);
        }
        if (!IsSandbox && (_entity.UnitType & QuietWhileWhole) != 0) _isBloodShown = hp < limit || IsGoal;
    }

    /// <summary>A building grows weaker with time. What it has lost by that is grey, or an unhurt one would seem to lose life behind a full bar.</summary>
    private void ShowWear(int limit)
    {
        float left = Math.Min(1, limit / (float)_entity!.UnitAttr.GetValue(EAttrType.HpLimitInitial));
        _worn.Node.Active = left < 1;
        _lifeArea.AnchorMax = new Vector2(left, 1);
        _worn.AnchorMin = new Vector2(left, 0);
    }

    private void UpdateShieldUI(int oldShield, int newShield)
    {
        int limit = _entity!.UnitAttr.GetValue(EAttrType.HpLimit);
        if (limit > 0) _sliderShieldBar.Value = MathF.Min(newShield / (float)limit, 1);
        _sliderShieldBar.Node.Active = _sliderShieldBar.Value > 0;
    }

    private void UpdateLevel()
    {
        ShowLevel(_entity!.UnitAttr.GetValue(EAttrType.Level));
        _amountExpImage.Fill = 0;
    }

    private void OnLevelUp(int oldLevel, int newLevel) => ShowLevel(newLevel);

    private void ShowLevel(int level) => _levelText.text = level.ToString(CultureInfo.InvariantCulture);

    private void OnUpdateExp2(int current, int limit)
    {
        if (limit > 0) _amountExpImage.Fill = current / (float)limit;
    }

    private void ShowNickName()
    {
        if (_entity!.UnitType != EUnitType.EHero) return;
        _nickNameText.text = Markup.Escape(_entity.NickName ?? "");
        _nickNameText.Node.Active = true;
        if (IsMainHero) (_nickNameText.Color, _nickNameText.Size) = (_ownName, OwnNameSize);
        _nameWidth = _nickNameText.PreferredWidth;
    }
}
