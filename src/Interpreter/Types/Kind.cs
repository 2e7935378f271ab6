namespace Valley.Interpreter;

/// <summary>What an instruction has to know of a value.</summary>
internal enum Kind
{
    Int,
    Long,
    Float,
    Double,

    /// <summary>An object, or a compiled structure in a box that nobody else changes.</summary>
    Object,

    /// <summary>A structure that lies in slots.</summary>
    Struct,
    Pointer,
}
