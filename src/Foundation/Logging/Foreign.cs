namespace Valley.Foundation;

/// <summary>Code that others have handed in: what goes wrong there is logged, and whoever called goes on with the next.</summary>
public static class Foreign
{
    /// <returns>Whether it came to its end.</returns>
    public static bool Run(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception fault)
        {
            Log.Error($"{act.Target?.GetType().FullName} has failed", fault);
            return false;
        }
    }
}
