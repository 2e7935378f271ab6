using Mono.Cecil.Cil;

namespace Valley.Interpreter;

/// <summary>The places of the frame: arguments, locals, constants, states of handlers, and at the end the stack.</summary>
internal sealed partial class Translator
{
    /// <summary>More constants than this are loaded where they are needed, so that a call need not copy them all.</summary>
    private const int MostConstants = 12;

    private readonly List<Variable> _arguments = [], _locals = [];
    private readonly List<Slot> _constants = [];
    private Handler[] _handlers = [];
    private int _constantsAt, _stackAt, _size;

    private void LayOut(Mono.Cecil.Cil.MethodBody body)
    {
        if (!method.IsStatic) _arguments.Add(Place(method.DeclaringType.IsValue ? _types.PointerTo(method.DeclaringType.Code) : method.DeclaringType.Code));
        foreach (CodeType type in method.Parameters) _arguments.Add(Place(type));
        foreach (VariableDefinition local in body.Variables) _locals.Add(Place(_types.Of(local.VariableType, method)));
        _constantsAt = _size;
        foreach (Step next in body.Instructions)
        {
            if (_constants.Count == MostConstants) break;
            if (ConstantOf(next) is { } constant && !_constants.Exists(other => IsSame(other, constant.Value))) _constants.Add(constant.Value);
        }
        _size += _constants.Count;
        int states = _size;
        _size += body.ExceptionHandlers.Count;
        _stackAt = _size++;
        _handlers = [.. body.ExceptionHandlers.Select((handler, i) => Handler(handler, states + i))];
        _size = Math.Max(_size, Math.Max(1, method.Result?.Size ?? 0));
    }

    private Variable Place(CodeType type)
    {
        Variable variable = new(_size, type);
        _size += type.Size;
        return variable;
    }

    private Handler Handler(ExceptionHandler source, int state)
    {
        CodeType? caught = source.CatchType is null ? null : _types.Of(source.CatchType, method);
        if (source.FilterStart is not null) _arrivals[source.FilterStart.Offset] = [new Operand(_stackAt, _stackAt, _types.Object)];
        _arrivals[source.HandlerStart.Offset] = source.HandlerType is ExceptionHandlerType.Finally or ExceptionHandlerType.Fault
            ? [] : [new Operand(_stackAt, _stackAt, caught ?? _types.Object)];
        _size = Math.Max(_size, _stackAt + 1);
        return new Handler(source, caught, _stackAt, state);
    }

    /// <summary>An argument or local. Once its address is taken it can change behind our back.</summary>
    private sealed class Variable(int at, CodeType type)
    {
        public int At => at;

        public CodeType Type => type;

        public bool IsPointedTo { get; set; }
    }
}
