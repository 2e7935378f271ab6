using System.Runtime.ExceptionServices;

namespace Valley.Interpreter;

internal sealed partial class MethodBody
{
    /// <summary>Looks at an exception before anything is undone: notes where it passes and whether somebody here waits for it.</summary>
    private bool Concerns(Exception exception, Frame frame, int offset)
    {
        ModuleStack.Note(exception, frame.Depth, method, offset);
        object inside = InterpreterDomain.Inside(exception)!;
        return handlers.Any(handler => handler.Guards(offset) && handler.Caught?.IsInstance(inside) != false);
    }

    private Instruction? Handle(Frame frame, int offset, Exception exception)
    {
        foreach (Handler handler in handlers)
        {
            if (!handler.Guards(offset)) continue;
            frame.At(handler.StateAt).Ref = ExceptionDispatchInfo.Capture(exception);
            if (handler.IsFinally) return handler.Start;
            object inside = InterpreterDomain.Inside(exception)!;
            frame.At(handler.ErrorAt).Ref = inside;
            if (handler.Filter is not null ? Accepts(frame, handler) : handler.Caught!.IsInstance(inside))
            {
                frame.At(handler.ErrorAt).Ref = inside;
                return handler.Start;
            }
        }
        return null;
    }

    /// <summary>Runs the condition behind "when". An exception in it counts as "no".</summary>
    private static bool Accepts(Frame frame, Handler handler)
    {
        try
        {
            Instruction? next = handler.Filter;
            while (next is not null) next = next.Execute(frame);
            return frame.Value<int>(handler.ErrorAt) != 0;
        }
        catch (Exception)
        {
            frame.Stack.Unwind(frame.Depth + 1);
            return false;
        }
    }
}
