using System.Collections;

namespace Valley.Foundation;

/// <summary>
/// Routines that are known by a number, so that any code can stop what other code started, and the way for other
/// threads to the main thread. Starting and stopping wait for <see cref="Update"/>, which gives each frame a fixed
/// order of work.
/// </summary>
public static partial class IEnumeratorTool
{
    private static readonly List<int> IEnumeratorQueue = [];
    private static readonly Dictionary<int, IEnumerator> iEnumeratorDictionary = [];
    private static readonly Dictionary<int, IPending> routineHandleDictionary = [];
    private static readonly Queue<int> stopIEIdQueue = new();
    private static int counter = -1;
    private static bool isStopAllRoutines;

    /// <summary>Until there is one, whatever is started waits.</summary>
    public static IRoutineRunner? inst { get; set; }

    /// <returns>The number to stop the routine by. Its first step runs in the next <see cref="Update"/>.</returns>
    public static int StartRoutine(IEnumerator routine)
    {
        counter++;
        IEnumeratorQueue.Add(counter);
        iEnumeratorDictionary.Add(counter, routine);
        return counter;
    }

    public static void StopRoutine(int id)
    {
        if (routineHandleDictionary.ContainsKey(id)) stopIEIdQueue.Enqueue(id);
        else ReportUnknown(id);
    }

    public static void StopRoutineImmediately(int id)
    {
        if (iEnumeratorDictionary.Remove(id)) IEnumeratorQueue.Remove(id);
        else StopStarted(id);
    }

    public static void StopAllRoutines() => isStopAllRoutines = true;

    /// <summary>Also true for a routine that ran to its end without being stopped.</summary>
    public static bool GetRoutineRunningStateById(int id) =>
        iEnumeratorDictionary.ContainsKey(id) || routineHandleDictionary.ContainsKey(id);

    /// <summary>Waits in real time, whatever the game's time scale is.</summary>
    public static void WaitingForExec(float f, Action? action) => StartRoutine(IE_WaitingForExec(f, action));

    /// <summary>The runner's work of one frame.</summary>
    public static void Update()
    {
        if (inst is not { } runner) return;
        if (isStopAllRoutines)
        {
            BDebug.Log("停止所有携程", LogType.UI);
            runner.StopAll();
            isStopAllRoutines = false;
        }
        while (stopIEIdQueue.TryDequeue(out int id)) StopStarted(id);
        StartPending(runner);
        RunActions();
    }

    /// <summary>Forgets all that is still to be done, as in a program that has just started.</summary>
    public static void Reset()
    {
        inst = null;
        isStopAllRoutines = false;
        IEnumeratorQueue.Clear();
        iEnumeratorDictionary.Clear();
        routineHandleDictionary.Clear();
        stopIEIdQueue.Clear();
        ForgetActions();
    }

    private static void StartPending(IRoutineRunner runner)
    {
        // A first step may start more.
        while (IEnumeratorQueue.Count > 0)
        {
            int id = IEnumeratorQueue[0];
            IEnumeratorQueue.RemoveAt(0);
            iEnumeratorDictionary.Remove(id, out IEnumerator? steps);
            routineHandleDictionary[id] = runner.Start(steps!);
        }
    }

    private static void StopStarted(int id)
    {
        if (routineHandleDictionary.Remove(id, out IPending? routine)) inst?.Stop(routine);
        else ReportUnknown(id);
    }

    private static void ReportUnknown(int id) => Log.Error($"此id协程不存在,无法停止:{id}");

    private static IEnumerator IE_WaitingForExec(float f, Action? action)
    {
        yield return Wait.RealSeconds(f);
        action?.Invoke();
    }
}
