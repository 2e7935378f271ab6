namespace Valley.Interpreter;

/// <summary>A compiled object that stands for an object of the module.</summary>
public interface ICrossBound
{
    InterpretedObject? Instance { get; }
}
