namespace Valley.Interpreter;

/// <summary>The interpreter cannot go on: what the module asks for is unknown, not registered, or too deep.</summary>
public sealed class InterpreterException(string message, Exception? inner = null) : Exception(message, inner);
