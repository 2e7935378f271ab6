using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>Room for the arguments of a compiled call, which costs no object.</summary>
[InlineArray(Length)]
internal struct ArgumentBuffer
{
    public const int Length = 8;
    private object? _first;
}
