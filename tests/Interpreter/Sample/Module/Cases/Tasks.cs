/*
 * Runs async methods and blocks until they finish, so each public method returns a completed
 * result. Sum awaits Double in a loop, and Caught awaits Fail to observe an exception raised after
 * a suspension.
 */
namespace Sample.Cases;

public static class Tasks
{
    public static object Awaiting() => Sum(4).GetAwaiter().GetResult();

    private static async Task<int> Sum(int n)
    {
        int sum = 0;
        for (int i = 0; i < n; i++)
        {
            await Task.Yield();
            sum += await Double(i);
        }
        return sum;
    }

    private static async ValueTask<int> Double(int i)
    {
        // Even numbers suspend, odd ones complete at once, so Sum meets both kinds of ValueTask.
        // Sum(4) is 0 + 2 + 4 + 6 = 12.
        if (i % 2 == 0) await Task.Delay(1);
        return i * 2;
    }

    public static object Failing() => Caught().Result;

    private static async Task<string> Caught()
    {
        string log = "";
        try
        {
            // Awaiting rethrows the exception itself, not an AggregateException, so the typed
            // catch matches and the result is "late!".
            await Fail();
        }
        catch (InvalidOperationException e)
        {
            log += e.Message;
        }
        finally
        {
            await Task.Yield();
            log += "!";
        }
        return log;
    }

    private static async Task Fail()
    {
        await Task.Delay(1);
        throw new InvalidOperationException("late");
    }

    public static object Together()
    {
        // Results keep the argument order, whichever task ends first: 2 6 1.
        int[] results = Task.WhenAll(Sum(2), Sum(3), Task.FromResult(1)).Result;
        return string.Join(' ', results);
    }
}
