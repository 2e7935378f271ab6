using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Counts down in steps of a second.</summary>
    /// <param name="DrawTimeText">Shows the time that is left.</param>
    /// <param name="OnCompleteCallBack">Told after each step, with true at the end.</param>
    /// <param name="OnChangeCallBack">Told the seconds that are left after each step.</param>
    /// <returns>The routine's number, to stop it by.</returns>
    public static int RemainTimeTimeDown(Text? DrawTimeText, ref long remainTime, Action<bool>? OnCompleteCallBack = null, Action<long>? OnChangeCallBack = null)
    {
        remainTime = Math.Max(remainTime, 0);
        return IEnumeratorTool.StartRoutine(CountDown(DrawTimeText, remainTime, OnCompleteCallBack, OnChangeCallBack));
    }

    private static IEnumerator CountDown(Text? label, long seconds, Action<bool>? completed, Action<long>? changed)
    {
        while (seconds > 0)
        {
            if (EngineObject.Exists(label)) label.text = GetTimeData(seconds);
            yield return Wait.Seconds(1);
            seconds--;
            changed?.Invoke(seconds);
            completed?.Invoke(false);
        }
        completed?.Invoke(true);
    }
}
