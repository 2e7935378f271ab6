namespace Valley.Interpreter;

/// <summary>The compiled callbacks that were made for one object.</summary>
internal sealed class MadeDelegates
{
    private readonly Dictionary<(InterpretedMethod, Type), Delegate> made = [];

    public Delegate Get(InterpretedMethod method, Type type, Func<Delegate> make)
    {
        lock (made) return made.TryGetValue((method, type), out Delegate? known) ? known : made[(method, type)] = make();
    }
}
