/*
 * Switches effects, tips, clock and camera as the core reports each state of a round. Before the
 * preparation the last round's leftovers are cleared; the preparation calls the round and
 * schedules two tips; the start cancels them and runs the clock; the end shows score, verdict and
 * the fallen. The effects are made once by CreateEffects and only switched on and off afterwards.
 * Delayed tips are tied to _tipRoot, so killing its tweens stops them all.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What shows in each part of a round.</summary>
public sealed partial class Panel_Mode1v1
{
    /// <summary>How a round was decided, in words.</summary>
    private const int StruckRival = 2529, StruckDown = 2530, TookPoint = 2531, LostPoint = 2532;

    private const int PointOurs = 39803004, PointTheirs = 39803005, KnockOut = 39803006, ReadyGo = 39803008;

    /// <summary>Seconds that a call takes, and a tip after it.</summary>
    private const float CallTime = 2.8f, TipTime = 4;

    /// <summary>Seconds from where the last round ended to where the next one begins.</summary>
    private const float WayBack = 1.4f;

    /// <summary>
    /// Place 0 belongs to round 1; OnRoundPrepare relies on this order.
    /// </summary>
    private static readonly int[] _rounds = [39803001, 39803002, 39803003];

    private Node? _readyEffect, _knockOutEffect, _ourPointEffect, _theirPointEffect;
    private Node?[] _roundEffects = [];

    private static bool IsChoosing => InputSys.instance.MainHeroEntity is { UnitSkill.CurSelectSkill: not UnitSkill.ESelectSkill.ENone };

    private void CreateEffects(Node root)
    {
        _readyEffect = CreateEffect(root, ReadyGo);
        _knockOutEffect = CreateEffect(root, KnockOut);
        _ourPointEffect = CreateEffect(root, PointOurs);
        _theirPointEffect = CreateEffect(root, PointTheirs);
        _roundEffects = [.. _rounds.Select(id => CreateEffect(root, id))];
    }

    /// <summary>
    /// Gives null when the resource isn't a Template, so whoever uses an effect must allow for its
    /// absence. The copy starts hidden.
    /// </summary>
    private static Node? CreateEffect(Node root, int resource)
    {
        Node? effect = (AnalysisInTranslate.GetResourceObj(resource) as Template)?.Copy(root);
        effect?.Active = false;
        return effect;
    }

    private void OnChangeRoundState(ERoundState state)
    {
        switch (state)
        {
            case ERoundState.EGameStart:
                UpdateHeadUI();
                break;
            case ERoundState.ERoundBeforePrepare:
                OnRoundBeforePrepare();
                break;
            case ERoundState.ERoundPrepare:
                OnRoundPrepare();
                break;
            case ERoundState.ERoundStart:
                OnRoundStart();
                break;
            case ERoundState.ERoundEnd:
                UpdateScore();
                ShowVerdict();
                ShowFallen();
                break;
        }
    }

    /// <summary>Either somebody was struck down, or the point has decided: whoever never saw a blow must read why he has lost.</summary>
    private void ShowVerdict()
    {
        bool isWon = Sides.IsOwn((ECamp)_core!.GetWinCamp), isKnockOut = _core.GetAllHeroes.Exists(static hero => hero.IsDie);
        // A knock-out has one effect for both sides, while a decision by the point has one for
        // each. Only the words below tell winner from loser in both cases.
        Node? call = isKnockOut ? _knockOutEffect : isWon ? _ourPointEffect : _theirPointEffect;
        call?.Active = true;
        int words = (isKnockOut, isWon) switch
        {
            (true, true) => StruckRival,
            (true, false) => StruckDown,
            (false, true) => TookPoint,
            (false, false) => LostPoint,
        };
        AnalysisInTranslate.SetText(_verdict.Need<Text>("txt"), words);
        _verdict.Active = true;
        _capture.Shown = false;
    }

    private void OnRoundBeforePrepare()
    {
        // Before the first round, with the counter at 0, there is no way back to travel and the
        // camera is left alone.
        if (_core!.GetCurRound > 0) MobaGameSys.instance.ChaseCamera.SetFollower(InputSys.instance.MainHeroEntity?.View.transform, WayBack);
        // Both see each other while they choose.
        MobaGameSys.instance.ChaseCamera.Duel?.LookOver(true);
        _countDownText.Node.Active = true;
        _clock.Node.Active = false;
        foreach (Node? call in (ReadOnlySpan<Node?>)[_knockOutEffect, _ourPointEffect, _theirPointEffect]) call?.Active = false;
        _readyEffect?.Active = _fallen.Active = _verdict.Active = _capture.Shown = false;
        UpdateScore();
    }

    private void OnRoundPrepare()
    {
        int round = _core!.GetCurRound;
        // In round 2 only the effect at index 1 is on; a round past the end of the list switches
        // them all off.
        for (int i = 0; i < _roundEffects.Length; i++) _roundEffects[i]?.Active = i + 1 == round;
        // IsChoosing is read when the time is up, not now, so a choice made during the call
        // already leads to the goal tip. The goal tip then comes in any case at 2.8 + 4 = 6.8
        // seconds.
        Tweens.After(CallTime, () => ShowTip(IsChoosing ? _choiceTip : _goalTip), _tipRoot);
        Tweens.After(CallTime + TipTime, () => ShowTip(_goalTip), _tipRoot);
    }

    /// <summary>One message at a time, or none is read.</summary>
    private void ShowTip(Node tip)
    {
        _goalTip.Active = tip == _goalTip;
        _choiceTip.Active = tip == _choiceTip;
        _tipRoot.Active = true;
    }

    private void OnRoundStart()
    {
        // Has to happen, or a tip still pending from a short preparation would turn _tipRoot on
        // again in the middle of the fight.
        Tweens.Kill(_tipRoot);
        _tipRoot.Active = false;
        MobaGameSys.instance.ChaseCamera.Duel?.LookOver(false);
        MobaGameSys.instance.WidgetBattleDetail?.Hide(); // or a reader would miss his fight
        foreach (Node? effect in _roundEffects) effect?.Active = false;
        _countDownText.Node.Active = false;
        // Counting from the present battle time makes each round begin at 00:00.
        _clock.From = FrameSyncSys.time;
        _clock.Node.Active = true;
        _readyEffect?.Active = true;
    }
}
