/*
 * Carries out one logic frame on the receiving side. FrameSyncSys.RunOneFrame calls
 * HandleLocalInputs first, for what ReqLocalInput has queued, and then HandleFrameData, which
 * finds the hero of each message and passes it to HandleOperate. That method sorts operations by
 * their number, and Act does those that need a living hero. Faults of the mode or of a hero are
 * logged one by one, so the rest of the frame still runs.
 */
using UdpMsg;
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The receiving side: what a frame holds is done by the heroes, in the order of the frame.</summary>
public sealed partial class InputSys
{
    /// <summary>
    /// The reach of a cast comes in thousandths: 1500 is cut to 1000, and -20 to 0.
    /// </summary>
    private const int WholeDistance = 1000;

    private readonly List<(ELocalInput Input, int Arg1, int Arg2)> _localInputs = [];

    /// <summary>Waits for the next logic frame, so that a replay finds it in the same one.</summary>
    public void ReqLocalInput(ELocalInput input, int arg1 = 0, int arg2 = 0) => _localInputs.Add((input, arg1, arg2));

    public void HandleLocalInputs()
    {
        // Counted before the loop, because a handler may queue another input. With two queued and
        // a third added meanwhile, two are handled and removed, and the third waits for the next
        // frame.
        int count = _localInputs.Count;
        if (count == 0) return;

        for (int i = 0; i < count; i++)
        {
            (ELocalInput input, int arg1, int arg2) = _localInputs[i];
            // Told before the mode acts, so the input is noted even if the mode then fails.
            FrameSyncSys.instance.Witness?.OnLocalInput(input, arg1, arg2);
            try
            {
                MobaGameSys.instance.GameSystem?.OnLocalInput(input, arg1, arg2);
            }
            catch (Exception fault)
            {
                Log.Error($"Frame {FrameSyncSys.instance.CurFrame}, {input}", fault);
            }
        }

        _localInputs.RemoveRange(0, count);
    }

    public void HandleFrameData(s2c_onFrame? frame)
    {
        if (frame is null)
        {
            Log.Error("没有帧事件的");
            return;
        }

        for (int i = 0; i < frame.Msg.Count; i++)
        {
            frameMsg message = frame.Msg[i];
            HeroEntity? hero = BattleScene.instance.GetHeroEntityByServerId(message.Uid);
            if (hero is null) continue;
            try
            {
                // Angle is simply the first argument: for an emote it holds the picture.
                HandleOperate(hero, message.Optype, message.Angle, message.Arg2);
            }
            catch (Exception fault)
            {
                Log.Error($"Frame {frame.FrameId}, {message}", fault);
            }
        }
    }

    public void HandleOperate(HeroEntity hero, int optype, int arg1, int arg2)
    {
        InputType type = (InputType)(byte)optype;
        // Checked on arrival, so the exclusion also holds for operations that didn't pass through
        // this player's controls.
        if (_excludeTypes.Contains((int)type)) return;

        switch (type)
        {
            case InputType.Move or InputType.Attack or InputType.MoveEnd or (>= InputType.Skill01 and <= InputType.Skill04):
                // Death may come between the request and its frame. The cases below don't ask for
                // a living hero.
                if (!hero.IsDie) Act(hero, type, arg1, arg2);
                break;
            case >= InputType.Passive01 and <= InputType.Passive03:
                // The distance from the first of the group is the index, counted from 0: Passive02
                // gives 17 - 16 = 1.
                hero.UnitSkill.SelectPassiveSkill(type - InputType.Passive01);
                break;
            case >= InputType.BattleSkill01 and <= InputType.BattleSkill03:
                hero.UnitSkill.SelectBattleSkill(type - InputType.BattleSkill01);
                break;
            case >= InputType.ReinforceSkill01 and <= InputType.ReinforceSkill03:
                hero.UnitSkill.SelectReinforceSkill(type - InputType.ReinforceSkill01);
                break;
            case InputType.UseProp:
                hero.UseProp();
                break;
            case >= InputType.OrderGather and <= InputType.OrderAnswer:
                BattleScene.instance.GetBattleCamp(hero.Camp)?.SignalSet.OnCampOrderSignal.Dispatch(hero, type);
                hero.SignalSet.OnUseChatQuickSignal.Dispatch(hero, (int)type);
                break;
            case InputType.UseFace:
                hero.SignalSet.OnUseFaceSignal.Dispatch(arg1, arg2);
                break;
        }
    }

    private static void Act(HeroEntity hero, InputType type, int arg1, int arg2)
    {
        switch (type)
        {
            case InputType.Move:
                hero.Move(arg1, 0);
                break;
            case InputType.MoveEnd:
                hero.MoveEnd();
                break;
            case InputType.Attack:
                hero.ChangeState(EFsmStateType.HeroAutoAttack, false);
                break;
            // Only the four skills get here. Skill02 gives 7 - 5 = 2, the same index that ReqSkill
            // was given; 0 is the attack.
            default:
                // Whoever sends more than the whole distance doesn't reach further than the others.
                hero.UnitSkill.CastSkill(type - InputType.Attack, arg1, CMath.Clamp(arg2, 0, WholeDistance));
                break;
        }
    }
}
