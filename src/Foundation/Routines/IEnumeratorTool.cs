using System.Collections;

namespace Valley.Foundation;

/// <summary>
/// Routines that are known by a number, so that any code can stop what other code started, and the way for other
/// threads to the main thread. Starting and stopping wait for <see cref="Update"/>, which gives each frame a fixed
/// order of work.
/// </summary>
public static partial class IEnumeratorTool
{
    private const int ClearingSize = 256;

    private static readonly List<int> _waitingRoutines = [];
    private static readonly Dictionary<int, IEnumerator> _routines = [];
    private static readonly Dictionary<int, IPending?> _routineHandleDictionary = [];
    private static readonly Queue<int> _stopIEIdQueue = new();
    private static int _counter = -1;
    private static int _nextClearing = ClearingSize;
    private static bool _isStoppingAll;

    /// <summary>Until there is one, whatever is started waits.</summary>
    public static IRoutineRunner? inst { get; set; }

    /// <returns>The number to stop the routine by. Its first step runs in the next <see cref="Update"/>.</returns>
    public static int StartRoutine(IEnumerator routine)
    {
        _counter++;
        _waitingRoutines.Add(_counter);
        _routines.Add(_counter, routine);
        return _counter;
    }

    /// <summary>Can't stop a routine that still waits for its first step; <see cref="StopRoutineImmediately"/> can.</summary>
    public static void StopRoutine(int id)
    {
        if (_routineHandleDictionary.ContainsKey(id)) _stopIEIdQueue.Enqueue(id);
        else ReportUnknown(id);
    }

    public static void StopRoutineImmediately(int id)
    {
        if (_routines.Remove(id)) _waitingRoutines.Remove(id);
        else StopStarted(id);
    }

    public static void StopAllRoutines() => _isStoppingAll = true;

    /// <summary>Also true for a routine that ran to its end without being stopped.</summary>
    public static bool GetRoutineRunningStateById(int id) =>
        _routines.ContainsKey(id) || _routineHandleDictionary.ContainsKey(id);

    /// <summary>Waits in real time, whatever the game's time scale is.</summary>
    public static void WaitingForExec(float f, Action? action) => StartRoutine(IE_WaitingForExec(f, action));

    /// <summary>The runner's work of one frame.</summary>
    public static void Update()
    {
        if (inst is not { } runner) return;
        if (_isStoppingAll)
        {
            BDebug.Log("停止所有携程", LogType.UI);
            runner.StopAll();
            _isStoppingAll = false;
        }
        while (_stopIEIdQueue.TryDequeue(out int id)) StopStarted(id);
        StartPending(runner);
        RunActions();
    }

    /// <summary>Forgets all that is still to be done, as in a program that has just started.</summary>
    public static void Reset()
    {
        inst = null;
        _isStoppingAll = false;
        _waitingRoutines.Clear();
        _routines.Clear();
        _routineHandleDictionary.Clear();
        _stopIEIdQueue.Clear();
        ForgetActions();
    }

    private static void StartPending(IRoutineRunner runner)
    {
        // A first step may start more.
        while (_waitingRoutines.Count > 0)
        {
            int id = _waitingRoutines[0];
            _waitingRoutines.RemoveAt(0);
            _routines.Remove(id, out IEnumerator? steps);
            _routineHandleDictionary[id] = runner.Start(steps!);
        }
        if (_routineHandleDictionary.Count >= _nextClearing) LetEndedGo();
    }

    /// <summary>Their numbers stay, because they still count as running; what they held does not.</summary>
    private static void LetEndedGo()
    {
        foreach ((int id, IPending? routine) in _routineHandleDictionary.ToArray())
        {
            if (routine is { IsDone: true }) _routineHandleDictionary[id] = null;
        }
        _nextClearing = _routineHandleDictionary.Count + ClearingSize;
    }

    private static void StopStarted(int id)
    {
        if (!_routineHandleDictionary.Remove(id, out IPending? routine)) ReportUnknown(id);
        else if (routine is not null) inst?.Stop(routine);
    }

    private static void ReportUnknown(int id) => Log.Error($"此id协程不存在,无法停止:{id}");

    private static IEnumerator IE_WaitingForExec(float f, Action? action)
    {
        yield return Wait.RealSeconds(f);
        action?.Invoke();
    }
}
