using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The skill buttons that are held at once. The stick, the marks on the ground and the field that cancels belong to one of
/// them: the one that was pressed last and can be aimed. When it is let go they return to the one before.
/// </summary>
public sealed class HeldSkills
{
    /// <summary>Most attacks, and keys that are only struck, are over before anybody could want to cancel them.</summary>
    private const float StrikeSeconds = 0.3f;

    private const float ReadSeconds = 1.5f, FadeSeconds = 0.3f;

    private readonly List<(SkillIndicator Skill, int Touch)> _held = [];
    private readonly SkillJoystick _joystick;
    private readonly CancelSkill _cancel;
    private readonly Text _refusal;
    private SkillIndicator? _shown;
    private Tween? _cancelLater;

    public HeldSkills(SkillArea area, SkillJoystick joystick, CancelSkill cancel, Text refusal)
    {
        (Area, _joystick, _cancel, _refusal) = (area, joystick, cancel, refusal);
        joystick.OnDragEvent.AddListener(Aim);
    }

    public SkillArea Area { get; }

    /// <summary>How far the stick can be pushed, in units of the canvas.</summary>
    public float Reach => _joystick.Radius;

    public Vector2 StickSize => _joystick.Rect.Size;

    /// <param name="touch">The one that holds the button.</param>
    public void Press(SkillIndicator skill, int touch)
    {
        _held.Add((skill, touch));
        ShowAimed();
    }

    /// <returns>False when the player has thought better of it.</returns>
    public bool Release(SkillIndicator skill)
    {
        bool isCancelled = skill == _shown && _cancel.IsEnter;
        _held.RemoveAll(held => held.Skill == skill);
        ShowAimed();
        return !isCancelled;
    }

    /// <summary>Tells beside the buttons why nothing comes of it, in one line however often it is tried.</summary>
    public void Refuse(int words)
    {
        AnalysisInTranslate.SetText(_refusal, words);
        Tweens.Kill(_refusal);
        _refusal.Color = _refusal.Color.WithAlpha(1);
        _refusal.FadeTo(0, FadeSeconds).SetDelay(ReadSeconds);
    }

    private void Aim(Vector2 aim)
    {
        if (_shown is { HasJoystick: true } skill) skill.AimAt(aim);
    }

    private void ShowAimed()
    {
        int index = _held.FindLastIndex(held => held.Skill.HasJoystick);
        if (index < 0) index = _held.Count - 1;
        SkillIndicator? skill = index < 0 ? null : _held[index].Skill;
        if (skill == _shown) return;
        if (_shown is not null) Hide();
        _shown = skill;
        if (skill is null) return;
        skill.ShowArea();
        int touch = _held[index].Touch;
        if (skill.HasJoystick) _joystick.ShowJoystick(skill.FindJoystickPlace(), touch);
        bool isKey = touch >= ButtonKey.FirstTouch;
        // Who holds the key of an attack drags nothing.
        if (isKey && !skill.HasJoystick) return;
        if (isKey || !skill.HasJoystick) _cancelLater = TimerTween.AddTimer(StrikeSeconds, _cancel.Show);
        else _cancel.Show();
    }

    private void Hide()
    {
        _cancelLater?.Kill();
        Area.OnJoystickUpEvent();
        _joystick.HideJoystick();
        _cancel.Hide();
    }
}
