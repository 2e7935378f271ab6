/*
 * Tests which of try, filter, catch and finally run, in which order, and what a handler sees of
 * the exception. Most cases write to a log or a counter, so a block that is skipped or repeated
 * changes the returned value. Fail throws from a depth for Order, Out leaves its loop in different
 * ways for Returning, and Closing records its disposal for Using.
 */
namespace Sample.Cases;

public static class Exceptions
{
    private sealed class Trouble(string message, int code) : Exception(message)
    {
        public int Code => code;
    }

    /// <summary>
    /// ArgumentException adds the parameter name to its message, so Message.Length covers more than
    /// "not me".
    /// </summary>
    private class Refusal(string who) : ArgumentException($"not {who}", who)
    {
        public virtual string Tone => "polite";
    }

    private sealed class Rebuff() : Refusal("you")
    {
        public override string Tone => "harsh";
    }

    public static object Families()
    {
        string log = "";
        foreach (Action fail in new Action[] { () => throw new Refusal("me"), () => throw new Rebuff(), () => throw new ArgumentNullException("x") })
        {
            try
            {
                fail();
            }
            catch (Refusal refusal)
            {
                // Takes Rebuff as well, whose Tone is "harsh". This clause has to stand before the
                // one for its base class ArgumentException, which is left with the
                // ArgumentNullException.
                log += $"{refusal.Tone} {refusal.ParamName} {refusal.Message.Length} {refusal is Rebuff};";
            }
            catch (ArgumentException other)
            {
                log += other.GetType().Name;
            }
        }
        return log;
    }

    public static object Order()
    {
        List<string> log = new();
        try
        {
            try
            {
                log.Add("try");
                // Throws four calls down with the parameter name n. The inner filter is false, so
                // its finally runs and the outer filter, which asks for n, lets the handler in:
                // try finally caught.
                Fail(3);
            }
            catch (ArgumentException e) when (e.Message.Length > 1000)
            {
                log.Add("wrong");
            }
            finally
            {
                log.Add("finally");
            }
        }
        catch (ArgumentException e) when (e.ParamName == "n")
        {
            log.Add("caught");
        }
        return string.Join(' ', log);
    }

    private static void Fail(int n)
    {
        if (n == 0) throw new ArgumentException("zero", nameof(n));
        Fail(n - 1);
    }

    public static object Returning()
    {
        List<int> log = new();
        for (int i = 0; i < 4; i++) log.Add(Out(i, log));
        return string.Join(' ', log);
    }

    /// <summary>
    /// A round leaves through both finally blocks, which log k and then -1. For i = 0 it returns
    /// 100, for 2 it breaks to 300, for 3 it throws to 200. For 1 it continues once and then
    /// throws, logging 0 -1 1 -1 before the caller adds 200.
    /// </summary>
    private static int Out(int i, List<int> log)
    {
        for (int k = 0; ; k++)
        {
            try
            {
                try
                {
                    if (i == 0) return 100;
                    if (i == 1 && k == 0) continue;
                    if (i == 2) break;
                    throw new InvalidOperationException();
                }
                finally
                {
                    log.Add(k);
                }
            }
            catch (InvalidOperationException)
            {
                return 200;
            }
            finally
            {
                log.Add(-1);
            }
        }
        return 300;
    }

    public static object Own()
    {
        try
        {
            try
            {
                throw new Trouble("deep", 42);
            }
            catch (Trouble trouble) when (trouble.Code == 42)
            {
                // The first exception goes along as InnerException, so its type and Code can still
                // be read outside.
                throw new InvalidOperationException("outer", trouble);
            }
        }
        catch (Exception e)
        {
            return $"{e.Message} {e.InnerException!.Message} {e.InnerException is Trouble { Code: 42 }} {((Trouble)e.InnerException).Code}";
        }
    }

    public static object Again()
    {
        int times = 0;
        try
        {
            try
            {
                object? nothing = null;
                return nothing!.ToString()!;
            }
            catch (NullReferenceException)
            {
                times++;
                // Passes the caught exception on, so the outer handler sees a
                // NullReferenceException, with times at 1.
                throw;
            }
        }
        catch (Exception e)
        {
            return e.GetType().Name + times;
        }
    }

    public static object OfTheRuntime()
    {
        string all = "";
        int zero = 0;
        // The first two throw before all is assigned, so only type names get into it. zero is a
        // variable because the compiler rejects division by a constant zero.
        Action[] wrong = [() => all += 1 / zero, () => all += "x"[3 + zero], () => _ = new Dictionary<int, int>()[1], () => _ = (string)(object)1];
        foreach (Action action in wrong)
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                all += e.GetType().Name + " ";
            }
        }
        return all;
    }

    private sealed class Closing(List<string> log, string name) : IDisposable
    {
        public void Dispose() => log.Add("close " + name);
    }

    public static object Using()
    {
        List<string> log = new();
        // Disposal goes in reverse order: in, close b, close a, and then locked.
        using (Closing a = new(log, "a"))
        {
            using Closing b = new(log, "b");
            log.Add("in");
        }
        lock (log) log.Add("locked");
        return string.Join(' ', log);
    }
}
