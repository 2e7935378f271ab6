/*
 * Shows the state of the capture point through its picture, its fill and at most one of three
 * effects. FindMachine collects the nodes when the panel is built, and InitMachine draws the
 * closed state and then listens to the scene. A state signal picks one of the Show methods, while
 * the countdown signal moves the fill and the area's own signal changes the picture to the side
 * that captured it.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The capture point in the middle and its two guards.</summary>
public sealed partial class Panel_SmallMap
{
    private const string NeutralMachine = "Img/Dynamic_MobaBattle/map_organ_03";
    private const string BlueMachine = "Img/Dynamic_MobaBattle/map_organ_04";
    private const string RedMachine = "Img/Dynamic_MobaBattle/map_organ_05";
    /// <summary>
    /// From 1 on these are places in _machineEffects counted from one, so 0 matches none and
    /// switches all of them off.
    /// </summary>
    private const int NoEffect = 0, NeutralEffect = 1, OtherSideEffect = 2, OwnSideEffect = 3;

    private MachineIcons _machine = null!;
    private Node[] _machineEffects = [];
    /// <summary>
    /// Null when the scene has no machine; captures are then not listened to, and ShowTaken falls
    /// back to the neutral effect.
    /// </summary>
    private AreaMachine? _machineArea;

    private void FindMachine()
    {
        Node machine = _map.Need("Machine");
        _machine = new MachineIcons(machine);
        _machineEffects = [.. Enumerable.Range(1, 3).Select(i => machine.Need($"zhongyangkongzhi_0{i}"))];
        ChangeShowEffect(NoEffect);
    }

    private void InitMachine(BattleScene scene)
    {
        _machineArea = scene.FindMachine();
        if (_machineArea is not null) _listeners.Add(_machineArea.SignalSet.OnCaptureCompleteSignal, OnCaptureComplete);
        _machine.Follow(_listeners);
        ShowClosed();
        _listeners.Add(scene.SignalSet.OnChangeMachineStateSignal, OnChangeMachineState);
        // The cast keeps the fraction when both are whole numbers: 3 of 12 gives a fill of 0.25,
        // not 0.
        _listeners.Add(scene.SignalSet.OnMachineActiveCountDownSignal, (elapsed, total) => _machine.Point.Fill = elapsed / (float)total);
    }

    private void OnCaptureComplete(ECamp camp)
    {
        // A camp other than blue or red leaves the picture as it is.
        if (camp is ECamp.EBlue or ECamp.ERed) _machine.Point.Sprite = BResources.Load<Sprite>(Sides.IsOwn(camp) ? BlueMachine : RedMachine);
    }

    private void OnChangeMachineState(EMachineState state)
    {
        switch (state)
        {
            case EMachineState.EUnMachineUnGuardUnOccupy: ShowClosed(); break;
            case EMachineState.EActMachineActGuardUnOccupy: ShowGuarded(); break;
            case EMachineState.EActMachineUnGuardUnOccupy: ShowOpen(); break;
            case EMachineState.EActMachineUnGuardActOccupy: ShowTaken(); break;
        }
    }

    /// <summary>It fills until it opens.</summary>
    private void ShowClosed()
    {
        _machine.Point.Sprite = BResources.Load<Sprite>(NeutralMachine);
        ChangeShowEffect(NoEffect);
        _machine.Fill(0);
    }

    private void ShowGuarded()
    {
        _machine.Point.Sprite = BResources.Load<Sprite>(NeutralMachine);
        _machine.Fill(1);
        ChangeShowEffect(NeutralEffect);
    }

    /// <summary>
    /// Empties the guards alone; the point keeps the picture, fill and effect of the state before.
    /// </summary>
    private void ShowOpen() => _machine.FillGuards(0);

    private void ShowTaken() => ChangeShowEffect(_machineArea?.GetOccupyCamp switch
    {
        ECamp.EBlue or ECamp.ERed => Sides.IsOwn(_machineArea.GetOccupyCamp) ? OwnSideEffect : OtherSideEffect,
        _ => NeutralEffect,
    });

    private void ChangeShowEffect(int state)
    {
        // State 2 lights the element at index 1 and turns the other two off.
        for (int i = 0; i < _machineEffects.Length; i++) _machineEffects[i].Active = i + 1 == state;
    }
}
