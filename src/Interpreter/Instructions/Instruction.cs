namespace Valley.Interpreter;

/// <summary>One step of a translated method. Places are those of the frame.</summary>
internal abstract class Instruction
{
    public Instruction? Next;

    /// <summary>Where in the module's code it comes from.</summary>
    public int Offset;

    /// <summary>Does the step and says which comes next; none at the end of the method.</summary>
    public abstract Instruction? Execute(Frame frame);
}
