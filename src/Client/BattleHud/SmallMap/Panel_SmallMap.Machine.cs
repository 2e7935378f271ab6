using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The capture point in the middle and its two guards.</summary>
public sealed partial class Panel_SmallMap
{
    private const string NeutralMachine = "Img/Dynamic_MobaBattle/map_organ_03";
    private const string BlueMachine = "Img/Dynamic_MobaBattle/map_organ_04";
    private const string RedMachine = "Img/Dynamic_MobaBattle/map_organ_05";
    private const int NoEffect = 0, NeutralEffect = 1, OtherSideEffect = 2, OwnSideEffect = 3;

    private MachineIcons _machine = null!;
    private Node[] _machineEffects = [];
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
        _machineArea = scene.GetAreasByType(EAreaType.EMachine).FirstOrDefault() as AreaMachine;
        if (_machineArea is not null) _listeners.Add(_machineArea.SignalSet.OnCaptureCompleteSignal, OnCaptureComplete);
        _machine.Follow(_listeners);
        OnMachineState1();
        _listeners.Add(scene.SignalSet.OnChangeMachineStateSignal, OnChangeMachineState);
        _listeners.Add(scene.SignalSet.OnMachineActiveCountDownSignal, (elapsed, total) => _machine.Point.Fill = elapsed / (float)total);
    }

    private void OnCaptureComplete(ECamp camp)
    {
        if (camp is ECamp.EBlue or ECamp.ERed) _machine.Point.Sprite = BResources.Load<Sprite>(IsOwn(camp) ? BlueMachine : RedMachine);
    }

    private void OnChangeMachineState(EMachineState state)
    {
        switch (state)
        {
            case EMachineState.EUnMachineUnGuardUnOccupy: OnMachineState1(); break;
            case EMachineState.EActMachineActGuardUnOccupy: OnMachineState2(); break;
            case EMachineState.EActMachineUnGuardUnOccupy: OnMachineState3(); break;
            case EMachineState.EActMachineUnGuardActOccupy: OnMachineState4(); break;
        }
    }

    /// <summary>Closed. It fills until it opens.</summary>
    private void OnMachineState1()
    {
        _machine.Point.Sprite = BResources.Load<Sprite>(NeutralMachine);
        ChangeShowEffect(NoEffect);
        _machine.Fill(0);
    }

    /// <summary>Guarded.</summary>
    private void OnMachineState2()
    {
        _machine.Point.Sprite = BResources.Load<Sprite>(NeutralMachine);
        _machine.Fill(1);
        ChangeShowEffect(NeutralEffect);
    }

    /// <summary>Free to be taken.</summary>
    private void OnMachineState3() => _machine.FillGuards(0);

    /// <summary>Taken.</summary>
    private void OnMachineState4() => ChangeShowEffect(_machineArea?.GetOccupyCamp switch
    {
        ECamp.EBlue or ECamp.ERed => IsOwn(_machineArea.GetOccupyCamp) ? OwnSideEffect : OtherSideEffect,
        _ => NeutralEffect,
    });

    private void ChangeShowEffect(int state)
    {
        for (int i = 0; i < _machineEffects.Length; i++) _machineEffects[i].Active = i + 1 == state;
    }
}
