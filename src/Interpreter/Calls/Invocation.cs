using System.Reflection;

namespace Valley.Interpreter;

/// <summary>Calls a compiled method or constructor with arguments from a frame.</summary>
/// <param name="given">Without the object.</param>
internal sealed class Invocation(MethodBase method, Argument[] given, InterpreterDomain domain)
{
    private readonly SpanCall? _onSpan = SpanCall.Fits(method) ? SpanCall.Make((MethodInfo)method) : null;
    private readonly MethodInvoker? _invoker = method.IsConstructor ? null : MethodInvoker.Create(method);
    private readonly ConstructorInvoker? _maker = method is ConstructorInfo constructor ? ConstructorInvoker.Create(constructor) : null;
    private readonly bool _hasPointers = given.Any(argument => argument.Type is PointerType);

    public MethodBase Method => method;

    public object? Call(Frame frame, object? self)
    {
        if (given.Length > ArgumentBuffer.Length) return Call(frame, self, new object?[given.Length]);
        ArgumentBuffer buffer = default(ArgumentBuffer);
        return Call(frame, self, buffer[..given.Length]);
    }

    /// <summary>The arguments as compiled code takes them.</summary>
    public object?[] HandOver(Frame frame) => [.. given.Select(argument => argument.HandOver(frame, domain))];

    private object? Call(Frame frame, object? self, Span<object?> arguments)
    {
        for (int i = 0; i < arguments.Length; i++) arguments[i] = given[i].HandOver(frame, domain);
        if (_onSpan is not null) return _onSpan.Run(method.IsStatic ? arguments : [self, .. arguments]);
        object? result = _maker is not null ? _maker.Invoke(arguments) : _invoker!.Invoke(self, arguments);
        if (!_hasPointers) return result;
        for (int i = 0; i < arguments.Length; i++) given[i].TakeBack(frame, arguments[i], domain);
        return result;
    }
}
