namespace Valley.Interpreter;

/// <summary>An instruction that leaves a value somewhere.</summary>
internal abstract class Producer(int to) : Instruction
{
    public int To = to;
}
