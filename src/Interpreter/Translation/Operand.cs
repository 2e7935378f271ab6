namespace Valley.Interpreter;

/// <summary>
/// A value on the stack of the module's code. It has a home among the slots of the stack, but as long as nobody changes what it
/// was read from, it stays there and is read from there.
/// </summary>
internal readonly record struct Operand(int At, int Home, CodeType Type)
{
    public Kind Kind => Type.Kind;
}
