using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.Client;

/// <summary>From the press of the button to its release. Whoever holds it still gets the skill explained instead.</summary>
public sealed partial class SkillIndicator
{
    private const float LongPress = 1.5f, LongestAnswer = 0.6f;

    /// <summary>Seconds by which a press may come too early and still count.</summary>
    private const float Early = 0.25f;

    private const int FullRange = 1000, BuildRange = 600;
    private const int OutOfReach = 2528, NoRoom = 2537;

    /// <summary>Thousandths of a metre: a rival who is nearer is on the screen, and an attack that falls short was meant for him.</summary>
    private const int OnScreen = 11000;

    private static readonly Vector2 _detailOffset = new(76, 0);

    private readonly SkillDesInfo _info = new();
    private Tween? _timerTweenerCore, _answer;
    private Vector2 _lastPush;
    private bool _isPressed, _isDetailShown, _isAnswered;

    /// <summary>Until when a press that came too early is still wished for.</summary>
    private double _wishedUntil;

    /// <summary>It is aimed with the stick.</summary>
    public bool HasJoystick => _hasJoystick;

    /// <summary>Marks on the ground what the skill would reach.</summary>
    public void ShowArea()
    {
        _held.Area.areaType = _skillAreaType;
        SizeArea(_skill!);
        _held.Area.OnJoystickMoveEvent(_lastPush);
        _held.Area.OnJoystickDownEvent();
    }

    public void AimAt(Vector2 deltaVec)
    {
        _lastPush = deltaVec;
        _held.Area.OnJoystickMoveEvent(deltaVec);
        HideSkillDetail();
    }

    /// <summary>Over the button, moved inward as far as the edges of the screen ask for.</summary>
    public Vector2 FindJoystickPlace()
    {
        Vector2 button = _root.Rect!.AnchoredPosition, half = _held.StickSize / 2;
        return new Vector2(Math.Min(button.X, -half.X), Math.Max(button.Y, half.Y));
    }

    private void OnBtnDownClick()
    {
        _timerTweenerCore?.Kill();
        _timerTweenerCore = TimerTween.AddTimer(LongPress, ShowSkillDetail);
        _wishedUntil = double.MaxValue;
        BeginAiming();
    }

    private void BeginAiming()
    {
        if (_isForbidden || _isPressed) return;
        if (_skill is not { IsCooling: false, Master.IsDie: false } skill || skill.IsPassive) return;
        _wishedUntil = 0;
        _isPressed = true;
        _lastPush = FindFirstAim(skill);
        _held.Press(this, _skillButton.Touch);
    }

    /// <summary>In a fight the button is struck while its last tenths still run: that is no mistake which should cost the cast.</summary>
    private void TakeEarlyPress()
    {
        if (Clock.Time >= _wishedUntil) return;
        BeginAiming();
        if (!_skillButton.bIsPress) OnBtnUpClick();
    }

    private void OnBtnUpClick()
    {
        bool wasExplained = _isDetailShown;
        if (_wishedUntil == double.MaxValue) _wishedUntil = wasExplained ? 0 : Clock.Time + Early;
        HideSkillDetail();
        if (!LetGo() || wasExplained || _skill is not { } skill) return;
        // To take something down needs no aim.
        if (_isBuilt) _lastPush = Vector2.Zero;
        int angle = (int)Angles.InDegrees(Math.Atan2(_lastPush.X, _lastPush.Y));
        int range = (int)(_lastPush.Length() / _held.Reach * FullRange);
        if (_slot != NormalAttack && !skill.CanCastSkill(angle, range))
        {
            // The button itself tells all other reasons, and to take something down nobody needs room.
            if (!skill.IsCooling && !_isForbidden && !_isBuilt) _held.Refuse(ReasonOf(skill));
            return;
        }
        InputSys.instance.ReqSkill(_slot, angle, range);
        if (_slot != NormalAttack) Darken(skill, angle, range);
        else if (FallsShort(skill.Master)) _held.Refuse(OutOfReach);
    }

    private static int ReasonOf(BaseSkillCtrl skill) => skill.NeedsRoom ? NoRoom : OutOfReach;

    private static bool FallsShort(BaseEntity hero) => hero.UnitSkill.FindTargets().Count == 0 && BattleScene.instance.AllEntitys.Exists(unit =>
        unit is { UnitType: EUnitType.EHero, IsDie: false } && unit.Camp != hero.Camp && unit.Overlaps(hero.LogicPos, OnScreen)
        && FieldViewGameCore.Current?.IsExposeCampTarget(hero.Camp, unit) != false);

    /// <summary>The answer of the battle takes its time, which the button doesn't need to show that it was pressed.</summary>
    private void Darken(BaseSkillCtrl skill, int angle, int range)
    {
        _isAnswered = false;
        _skillMaskImage.Fill = 1;
        _answer?.Kill();
        _answer = TimerTween.AddTimer(LongestAnswer, () =>
        {
            if (skill.IsCooling) return;
            ShowCooling(0);
            // The target has got away while the wish was on its way.
            if (!_isAnswered && !_isForbidden && !skill.Master.IsDie && !skill.CanCastSkill(angle, range)) _held.Refuse(ReasonOf(skill));
        });
    }

    /// <returns>Whether something was aimed that shall be cast now.</returns>
    private bool LetGo()
    {
        if (!_isPressed) return false;
        _isPressed = false;
        return _held.Release(this);
    }

    /// <summary>The best target in reach, else where the hero looks. A turret stands before the hero, when there is room.</summary>
    private Vector2 FindFirstAim(BaseSkillCtrl skill)
    {
        if (_skillAreaType is SkillAreaType.ENone or SkillAreaType.OuterCircle) return Vector2.Zero;
        BaseEntity hero = skill.Master;
        int ahead = SVector3.SignedAngle(hero.BornForward, hero.LogicForward, SVector3.up);
        if (skill.SkillClassify == ESkillClassify.EArtificialGun && skill.CanCastSkill(ahead, BuildRange)) return Aim(ahead, BuildRange);
        return skill.IntelligentCasting(out int angle, out int distance) ? Aim(angle, Math.Min(distance, FullRange)) : Direction(ahead);
    }

    private Vector2 Aim(int angle, int range) => Direction(angle) * range * _held.Reach / FullRange;

    private static Vector2 Direction(int degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * Angles.ToRadians);
        return new Vector2(sin, cos);
    }

    /// <summary>A row without numbers keeps the sizes of the last press.</summary>
    private void SizeArea(BaseSkillCtrl skill)
    {
        if (_indicatorArgs.Count == 0) return;
        switch (_skillAreaType)
        {
            case SkillAreaType.OuterCircle_InnerCube:
                _held.Area.outerRadius = (skill.SkillDistance + Argument(0)) * Thousandth;
                _held.Area.cubeWidth = (Argument(1) + 2 * skill.BulletSize) * Thousandth;
                break;
            case SkillAreaType.OuterCircle_InnerSector:
                _held.Area.angle = skill.SkillRange;
                _held.Area.outerRadius = (skill.SkillDistance + Argument(1)) * Thousandth;
                break;
            case SkillAreaType.OuterCircle_InnerCircle:
                _held.Area.outerRadius = (skill.SkillDistance + Argument(0)) * Thousandth;
                _held.Area.innerRadius = (skill.SkillRadius + Argument(1)) * Thousandth;
                break;
            case SkillAreaType.OuterCircle:
                _held.Area.outerRadius = (skill.SkillDistance + Argument(0)) * Thousandth;
                break;
        }
    }

    private int Argument(int index) => index < _indicatorArgs.Count ? _indicatorArgs[index] : 0;

    private void ShowSkillDetail()
    {
        if (_skill is not { } skill || _isDetailShown) return;
        _isDetailShown = true;
        _info.type = SkillDesInfo.ESkillType.Skill;
        _info.skillID = skill.SkillInfoData.Id;
        _info.target = _root;
        _info.pivotType = SkillDesPivot.Auto;
        _info.offset = _detailOffset;
        if (_slot == BattleSkill && skill is BaseBattleActiveSkillCtrl learned) _info.reinforceID = learned.GetLearnBattleActiveIds();
        if (_slot == PetSkill && skill is BasePetSkillCtrl pet) _info.level = pet.PetLevel;
        MobaGameSys.instance.WidgetSkillDes2?.Show(_info, null, null);
    }

    private void HideSkillDetail()
    {
        _timerTweenerCore?.Kill();
        if (!_isDetailShown) return;
        _isDetailShown = false;
        MobaGameSys.instance.WidgetSkillDes2?.Hide();
    }
}
