namespace Valley.Interpreter;

/// <summary>The compiled callbacks that were made for one object.</summary>
internal sealed class MadeDelegates
{
    private readonly Dictionary<(InterpretedMethod, Type), Delegate> _made = [];

    public Delegate Get(InterpretedMethod method, Type type, Func<Delegate> make)
    {
        lock (_made) return _made.TryGetValue((method, type), out Delegate? known) ? known : _made[(method, type)] = make();
    }
}
