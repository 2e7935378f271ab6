using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>From the press of the button to its release. Whoever holds it still gets the skill explained instead.</summary>
public sealed partial class SkillIndicator
{
    private const float LONG_BUTTON_TIME = 1.5f;
    private const float ToMetres = 0.001f;
    private const double ToDegrees = 57.29577951308232;
    private const int FullRange = 1000, BuildRange = 600;

    private static readonly Vector2 DetailOffset = new(76, 0);

    private readonly SkillDesInfo info = new();
    private Tween? timerTweenerCore;
    private Vector2 _deltaVec;
    private bool m_bIsPressBtn, m_bIsShowSkillDetail;

    private void OnBtnDownClick()
    {
        timerTweenerCore?.Kill();
        timerTweenerCore = TimerTween.AddTimer(LONG_BUTTON_TIME, ShowSkillDetail);
        if (m_bIsForbidden || m_bIsPressBtn) return;
        if (m_cSkillCtrl is not { IsCooling: false } skill || IsPassive(skill)) return;

        m_bIsPressBtn = true;
        _deltaVec = FindFirstAim(skill);
        m_skillArea.areaType = m_skillAreaType;
        SizeArea(skill);
        m_skillArea.OnJoystickMoveEvent(_deltaVec);
        m_skillArea.OnJoystickDownEvent();
        if (!m_bIsHasJoystick) return;
        CancelSkill.Inst?.Show();
        m_cJoystick.ShowJoystick(FindJoystickPlace());
    }

    private void OnJoystickMoveEvent(Vector2 deltaVec)
    {
        if (m_cSkillCtrl is null) return;
        _deltaVec = deltaVec;
        m_skillArea.OnJoystickMoveEvent(deltaVec);
        HideSkillDetail();
    }

    private void OnBtnUpClick()
    {
        bool wasExplained = m_bIsShowSkillDetail;
        HideSkillDetail();
        if (m_cSkillCtrl is not { } skill || !m_bIsPressBtn) return;

        m_bIsPressBtn = false;
        m_skillArea.areaType = m_skillAreaType;
        m_skillArea.OnJoystickUpEvent();
        if (m_bIsHasJoystick) m_cJoystick.HideJoystick();
        bool isCancelled = CancelSkill.Inst is { IsEnter: true };
        CancelSkill.Inst?.Hide();
        if (wasExplained || isCancelled) return;

        int angle = (int)(Math.Atan2(_deltaVec.X, _deltaVec.Y) * ToDegrees);
        int range = (int)(_deltaVec.Length() / m_cJoystick.Radius * FullRange);
        if (m_nSkillIndex == NormalAttack || skill.CanCastSkill(angle, range)) InputSys.instance.ReqSkill(m_nSkillIndex, angle, range);
    }

    /// <summary>The best target in reach, else where the hero looks. A turret stands before the hero, when there is room.</summary>
    private Vector2 FindFirstAim(BaseSkillCtrl skill)
    {
        if (m_skillAreaType is SkillAreaType.ENone or SkillAreaType.OuterCircle) return Vector2.Zero;
        BaseEntity hero = skill.Master;
        int ahead = SVector3.SignedAngle(hero.BornForward, hero.LogicForward, SVector3.up);
        if (skill.SkillClassify == ESkillClassify.EArtificialGun && skill.CanCastSkill(ahead, BuildRange)) return Aim(ahead, BuildRange);
        return skill.IntelligentCasting(out int angle, out int distance) ? Aim(angle, Math.Min(distance, FullRange)) : Direction(ahead);
    }

    private static Vector2 Aim(int angle, int range) => Direction(angle) * range * SkillJoystick.SkillRadius / FullRange;

    private static Vector2 Direction(int degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        return new Vector2(sin, cos);
    }

    /// <summary>A row without numbers keeps the sizes of the last press.</summary>
    private void SizeArea(BaseSkillCtrl skill)
    {
        if (m_lstIndicatorArgs.Count == 0) return;
        switch (m_skillAreaType)
        {
            case SkillAreaType.OuterCircle_InnerCube:
                m_skillArea.outerRadius = (skill.SkillDistance + Argument(0)) * ToMetres;
                m_skillArea.cubeWidth = (Argument(1) + 2 * skill.BulletSize) * ToMetres;
                break;
            case SkillAreaType.OuterCircle_InnerSector:
                m_skillArea.angle = skill.SkillRange;
                m_skillArea.outerRadius = (skill.SkillDistance + Argument(1)) * ToMetres;
                break;
            case SkillAreaType.OuterCircle_InnerCircle:
                m_skillArea.outerRadius = (skill.SkillDistance + Argument(0)) * ToMetres;
                m_skillArea.innerRadius = (skill.SkillRadius + Argument(1)) * ToMetres;
                break;
            case SkillAreaType.OuterCircle:
                m_skillArea.outerRadius = (skill.SkillDistance + Argument(0)) * ToMetres;
                break;
        }
    }

    private int Argument(int index) => index < m_lstIndicatorArgs.Count ? m_lstIndicatorArgs[index] : 0;

    /// <summary>Over the button, moved inward as far as the edges of the screen ask for.</summary>
    private Vector2 FindJoystickPlace()
    {
        Vector2 button = m_cTrans.Rect!.AnchoredPosition, half = m_cJoystick.Rect.Size / 2;
        return new Vector2(Math.Min(button.X, -half.X), Math.Max(button.Y, half.Y));
    }

    private void ShowSkillDetail()
    {
        if (m_cSkillCtrl is not { } skill || m_bIsShowSkillDetail) return;
        m_bIsShowSkillDetail = true;
        info.type = ESkillType.Skill;
        info.skillID = skill.SkillInfoData.Id;
        info.target = m_cTrans;
        info.pivotType = SkillDesPivot.Auto;
        info.offset = DetailOffset;
        if (m_nSkillIndex == BattleSkill && skill is BaseBattleActiveSkillCtrl learned) info.reinforceID = learned.GetLearnBattleActiveIds();
        if (m_nSkillIndex == PetSkill && skill is BasePetSkillCtrl pet) info.level = pet.PetLevel;
        MobaGameSys.instance.WidgetSkillDes2?.Show(info, null, null);
    }

    private void HideSkillDetail()
    {
        timerTweenerCore?.Kill();
        if (!m_bIsShowSkillDetail) return;
        m_bIsShowSkillDetail = false;
        MobaGameSys.instance.WidgetSkillDes2?.Hide();
    }
}
