using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>The places of the frame: arguments, locals, constants, states of handlers, and at the end the stack.</summary>
internal sealed partial class Translator
{
    /// <summary>More constants than this are loaded where they are needed, so that a call need not copy them all.</summary>
    private const int MostConstants = 12;

    private readonly List<Variable> arguments = [], locals = [];
    private readonly List<Slot> constants = [];
    private Handler[] handlers = [];
    private int constantsAt, stackAt, size;

    private void LayOut(Mono.Cecil.Cil.MethodBody body)
    {
        if (!method.IsStatic) arguments.Add(Place(method.DeclaringType.IsValue ? types.PointerTo(method.DeclaringType.Code) : method.DeclaringType.Code));
        foreach (CodeType type in method.Parameters) arguments.Add(Place(type));
        foreach (VariableDefinition local in body.Variables) locals.Add(Place(types.Of(local.VariableType, method)));
        constantsAt = size;
        foreach (Step next in body.Instructions)
        {
            if (constants.Count == MostConstants) break;
            if (ConstantOf(next) is { } constant && !constants.Exists(other => IsSame(other, constant.Value))) constants.Add(constant.Value);
        }
        size += constants.Count;
        int states = size;
        size += body.ExceptionHandlers.Count;
        stackAt = size++;
        handlers = [.. body.ExceptionHandlers.Select((handler, i) => Handler(handler, states + i))];
        size = Math.Max(size, Math.Max(1, method.Result?.Size ?? 0));
    }

    private Variable Place(CodeType type)
    {
        var variable = new Variable(size, type);
        size += type.Size;
        return variable;
    }

    private Handler Handler(ExceptionHandler source, int state)
    {
        CodeType? caught = source.CatchType == null ? null : types.Of(source.CatchType, method);
        if (source.FilterStart != null) arrivals[source.FilterStart.Offset] = [new Operand(stackAt, stackAt, types.Object)];
        arrivals[source.HandlerStart.Offset] = source.HandlerType is ExceptionHandlerType.Finally or ExceptionHandlerType.Fault
            ? [] : [new Operand(stackAt, stackAt, caught ?? types.Object)];
        size = Math.Max(size, stackAt + 1);
        return new Handler(source, caught, stackAt, state);
    }

    /// <summary>An argument or local. Once its address is taken it can change behind our back.</summary>
    private sealed class Variable(int at, CodeType type)
    {
        public int At => at;

        public CodeType Type => type;

        public bool IsPointedTo { get; set; }
    }
}
