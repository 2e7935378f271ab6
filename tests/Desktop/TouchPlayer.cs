using System.Numerics;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Desktop;

/// <summary>
/// Plays as a person does: the left thumb on the stick, the right one on buttons and offers. What he wants to do he
/// decides like a scripted hero; the battle only hears of it through the screen.
/// </summary>
public sealed class TouchPlayer(Func<HeroEntity, ScriptedGoal?> orders)
{
    private const int Thumb = 1, Finger = 2;
    private const int FramesOfAGlance = 4;

    private readonly ScriptedHero _mind = new(uid: 0, seed: 1, orders);
    private Vector2? _stick, _button;
    private int _rest;

    /// <summary>Once a frame.</summary>
    /// <param name="asked">Something that has to be pressed before anything else.</param>
    public void Play(Node? asked = null)
    {
        if (_button is { } pressed)
        {
            Input.Release(pressed, Finger);
            _button = null;
        }
        else if (asked is not null) Tap(asked);
        else Think();
    }

    private void Think()
    {
        if (_rest-- > 0 || InputSys.instance.MainHeroEntity is not { } hero) return;
        _rest = FramesOfAGlance;
        Do(_mind.Decide(hero));
    }

    /// <summary>Lets go in the next frame.</summary>
    private void Tap(Node part)
    {
        _button = PlaceOf(part);
        Input.Press(_button.Value, Finger);
    }

    private void Do(OperateData wish)
    {
        switch (wish.Act)
        {
            case InputType.None: break;
            case InputType.Move: Steer(wish.Arg1); break;
            case InputType.MoveEnd: LetGo(); break;
            case >= InputType.Attack and <= InputType.Skill04:
                LetGo();
                Tap(Part($"SkillParent/SkillBtn{wish.Act - InputType.Attack}"));
                break;
            case InputType.UseProp: Tap(Part("btn_prop")); break;
            case >= InputType.Passive01 and <= InputType.Passive03: TapOffer("PassiveSkillParent", wish.Act - InputType.Passive01); break;
            case >= InputType.BattleSkill01 and <= InputType.BattleSkill03: TapOffer("BattleSkillParent", wish.Act - InputType.BattleSkill01); break;
            default: TapOffer("ReinforceSkillParent", wish.Act - InputType.ReinforceSkill01); break;
        }
    }

    private void TapOffer(string list, int index) => Tap(Part(list).Children.Where(child => child.Find("icon") is not null).ElementAt(index).Need("icon"));

    /// <param name="angle">From the top of the screen, clockwise.</param>
    private void Steer(int angle)
    {
        Vector2 middle = PlaceOf(Part("MoveJoystick"));
        (float sin, float cos) = MathF.SinCos(angle * Angles.ToRadians);
        Vector2 at = middle + new Vector2(sin, cos) * 60;
        if (_stick is null) Input.Press(middle, Thumb);
        Input.Move(at, Thumb);
        _stick = at;
    }

    private void LetGo()
    {
        if (_stick is { } at) Input.Release(at, Thumb);
        _stick = null;
    }

    private static Node Part(string path) => PanelManager.Inst.GetPanel(PanelId.Controls)!.Root!.Need(path);

    private static Vector2 PlaceOf(Node part) => part.Rect!.LocalToScreen(part.Rect.LocalArea.Center);
}
