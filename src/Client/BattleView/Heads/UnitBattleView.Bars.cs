/*
 * Fills the bars, the level and the name over a unit's head from its attributes. FindBars has to
 * run first, since it looks up the controls that the other methods use without a null check, and
 * it hides the shield and the name until there is something to show. Life and shield are both
 * drawn as shares of the life limit. Experience and level arrive separately, so the level text and
 * the ring around it are updated by different methods.
 */
using System.Globalization;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Life, shield, level and name.</summary>
public sealed partial class UnitBattleView
{
    /// <summary>In a battle on the server these show their life only once they have been hurt.</summary>
    private const EUnitType QuietWhileWhole =
        EUnitType.EWild | EUnitType.ETower | EUnitType.EBase | EUnitType.EArtificialGun | EUnitType.EAtkTower;

    private static readonly Color _ownName = Color.FromRgb(0xFFE08A);

    private Slider _sliderBloodBar = null!, _sliderShieldBar = null!;
    private Text _txtBlood = null!, _txtLevel = null!, _txtNickName = null!;
    private Image _imgAmountExp = null!;
    /// <summary>
    /// No life gives -1 at the start, so the first update writes the text even for a life of 0.
    /// </summary>
    private int _shownBlood = -1;

    private void FindBars()
    {
        Node bar = _canvasBloodBar.Node;
        Node level = bar.Find("Level")!;
        // A local battle leaves the level as the template has it; otherwise only heroes show
        // theirs.
        if (!MobaGameSys.instance.IsLocal) level.Active = _cEntity!.UnitType == EUnitType.EHero;
        _txtLevel = level.Find<Text>("Text")!;
        _imgAmountExp = level.Find<Image>("img_amount")!;

        _sliderBloodBar = bar.Find<Slider>("HpBar")!;
        bool isOwn = Sides.IsOwn(_cEntity!.Camp);
        Node own = _sliderBloodBar.Node.Find("Fill Area/Fill1")!, other = _sliderBloodBar.Node.Find("Fill Area/Fill2")!;
        (own.Active, other.Active) = (isOwn, !isOwn);
        // The slider has one fill for the player's own side and one for the others, and it must
        // stretch the one that was made visible.
        _sliderBloodBar.Fill = (isOwn ? own : other).Rect;
        _txtBlood = _sliderBloodBar.Node.Find<Text>("txt_blood")!;

        _sliderShieldBar = bar.Find<Slider>("ShieldBar")!;
        _sliderShieldBar.Node.Active = false;
        _txtNickName = bar.Find<Text>("txt_nickname")!;
        _txtNickName.Node.Active = false;
    }

    /// <summary>Life is counted in thousandths of a point.</summary>
    private void UpdateBloodUI()
    {
        int limit = _cEntity!.UnitAttr.GetValue(EAttrType.HpLimit);
        // Without a limit there is no share to work out, so the bar keeps what it showed.
        if (limit <= 0) return;
        int hp = _cEntity.UnitAttr.GetValue(EAttrType.Hp);
        _sliderBloodBar.Value = hp / (float)limit;
        // The text is rewritten only when the whole points change: 1999 and 1001 both read 1,
        // though the bar moves between them.
        if (hp / 1000 != _shownBlood)
        {
            _shownBlood = hp / 1000;
            _txtBlood.text = _shownBlood.ToString(CultureInfo.InvariantCulture);
        }
        if (!MobaGameSys.instance.IsLocal && (_cEntity.UnitType & QuietWhileWhole) != 0) _bIsShowBlood = hp < limit;
    }

    private void UpdateShieldUI(int oldShield, int newShield)
    {
        int limit = _cEntity!.UnitAttr.GetValue(EAttrType.HpLimit);
        // Measured against the life limit and cut at a full bar: a shield of 500000 with a limit
        // of 2000000 gives 0.25, one of 3000000 gives 1.
        if (limit > 0) _sliderShieldBar.Value = MathF.Min(newShield / (float)limit, 1);
        // Goes by the bar's value, so without a valid limit the earlier value decides.
        _sliderShieldBar.Node.Active = _sliderShieldBar.Value > 0;
    }

    private void UpdateLevel()
    {
        ShowLevel(_cEntity!.UnitAttr.GetValue(EAttrType.Level));
        // Empty until the next experience signal brings a share.
        _imgAmountExp.Fill = 0;
    }

    private void OnLevelUp(int oldLevel, int newLevel) => ShowLevel(newLevel);

    private void ShowLevel(int level) => _txtLevel.text = level.ToString(CultureInfo.InvariantCulture);

    private void OnUpdateExp2(int current, int limit)
    {
        if (limit > 0) _imgAmountExp.Fill = current / (float)limit;
    }

    private void ShowNickName()
    {
        if (_cEntity!.UnitType != EUnitType.EHero) return;
        // Escaped, so that signs in a player's name are shown as text and not read as markup.
        _txtNickName.text = Markup.Escape(_cEntity.NickName ?? "");
        _txtNickName.Node.Active = true;
        // Compared once, so the main hero must be known by the time the name is shown.
        if (_cEntity == InputSys.instance.MainHeroEntity) _txtNickName.Color = _ownName;
    }
}
