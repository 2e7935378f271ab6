namespace Valley.Interpreter;

/// <summary>The object behind a compiled callback that runs code of the module.</summary>
internal abstract class Callback
{
    public InterpretedDelegate Source { get; set; } = null!;

    public InterpreterDomain Domain { get; set; } = null!;

    protected void Call(params ReadOnlySpan<object?> arguments) => Domain.Call(Source, typeof(void), arguments);

    protected T Get<T>(params ReadOnlySpan<object?> arguments) => (T)Domain.Call(Source, typeof(T), arguments)!;
}
