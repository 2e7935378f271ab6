using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>What a part of a method's code does when an exception leaves it, or when it ends.</summary>
internal sealed class Handler(ExceptionHandler source, CodeType? caught, int errorAt, int stateAt)
{
    /// <summary>The exceptions that are caught; none for "finally" and for a condition.</summary>
    public CodeType? Caught => caught;

    /// <summary>Where the handler finds the exception.</summary>
    public int ErrorAt => errorAt;

    /// <summary>A slot for what follows the handler, or for the exception to throw again.</summary>
    public int StateAt => stateAt;

    public bool IsFinally => source.HandlerType is ExceptionHandlerType.Finally or ExceptionHandlerType.Fault;

    /// <summary>Whether it also runs when no exception leads there.</summary>
    public bool RunsAlways => source.HandlerType == ExceptionHandlerType.Finally;

    public int StartOffset => source.HandlerStart.Offset;

    public int? FilterOffset => source.FilterStart?.Offset;

    public Instruction? Start, Filter;

    public bool Guards(int offset) => offset >= source.TryStart.Offset && offset < (source.TryEnd?.Offset ?? int.MaxValue);

    public bool Holds(int offset) => offset >= StartOffset && offset < (source.HandlerEnd?.Offset ?? int.MaxValue);
}
