using System.Runtime.CompilerServices;

namespace Valley.Interpreter;

/// <summary>The frames of the module code that runs on one thread. They are kept and used again.</summary>
internal sealed class CallStack
{
    /// <summary>
    /// As many as have room on the main thread of any system. More would only make an endless recursion harder to end: an exception
    /// takes the longer for each call the more lie above it.
    /// </summary>
    private const int MostCalls = 1024;

    [ThreadStatic]
    private static CallStack? _current;

    private Frame?[] _frames = new Frame?[32];

    public static CallStack Current => _current ??= new CallStack();

    public int Depth { get; private set; }

    public Frame Enter(int size)
    {
        // The runtime keeps room for far more calls than lie between two looks.
        if (Depth % 16 == 0 && (Depth >= MostCalls || !RuntimeHelpers.TryEnsureSufficientExecutionStack()))
            throw new InterpreterException($"The calls of the module go too deep: {Depth} lie within each other.");
        if (Depth == _frames.Length) Array.Resize(ref _frames, Depth * 2);
        Frame frame = _frames[Depth] ??= new Frame(this, Depth);
        if (frame.Slots.Length < size) frame.Slots = new Slot[Math.Max(size, frame.Slots.Length * 2)];
        frame.Used = size;
        Depth++;
        return frame;
    }

    /// <summary>Drops the last call. Its slots are emptied so that they keep nothing alive and the next call finds zeros.</summary>
    public void Leave(Frame frame)
    {
        Array.Clear(frame.Slots, 0, frame.Used);
        Depth--;
    }

    /// <summary>Drops all calls above a depth, after an exception has left them.</summary>
    public void Unwind(int depth)
    {
        while (Depth > depth) Leave(_frames[Depth - 1]!);
    }
}
