namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private readonly List<Operand> _stack = [];

    /// <summary>What lies on the stack where branches arrive.</summary>
    private readonly Dictionary<int, Operand[]> _arrivals = [];
    private readonly HashSet<int> _targets = [];
    private bool _isReachable = true;

    /// <summary>The number of the first instruction since branches last arrived.</summary>
    private int _blockStart;

    private int Top => _stack.Count == 0 ? _stackAt : _stack[^1].Home + _stack[^1].Type.Size;

    private Operand Pop()
    {
        Operand top = _stack[^1];
        _stack.RemoveAt(_stack.Count - 1);
        return top;
    }

    /// <summary>Puts a value on the stack that the next instruction writes.</summary>
    /// <returns>Its place.</returns>
    private int Push(CodeType type)
    {
        int home = Top;
        Push(home, type);
        return home;
    }

    /// <summary>Puts a value on the stack that lies elsewhere and can be read there.</summary>
    private void Push(int at, CodeType type)
    {
        _stack.Add(new Operand(at, Top, type));
        _size = Math.Max(_size, Top + 1);
    }

    private void Copy(int from, int to, CodeType type)
    {
        if (from != to) Emit(type.IsNumber ? new MoveNumber(to, from) : type.Size == 1 ? new Move(to, from) : new MoveMany(to, from, type.Size));
    }

    /// <summary>Brings values home that lie elsewhere: all, or those that lie in a variable.</summary>
    private void Settle(Variable? variable = null)
    {
        for (int i = 0; i < _stack.Count; i++)
        {
            Operand operand = _stack[i];
            if (operand.At == operand.Home) continue;
            if (variable is not null && (operand.At < variable.At || operand.At >= variable.At + variable.Type.Size)) continue;
            Copy(operand.At, operand.Home, operand.Type);
            _stack[i] = operand with { At = operand.Home };
        }
    }

    /// <summary>Where branches arrive all values must be at home, wherever one comes from.</summary>
    /// <returns>Whether anything comes here.</returns>
    private bool ArriveAt(int offset)
    {
        if (!_targets.Contains(offset) && !_arrivals.ContainsKey(offset)) return _isReachable;
        if (_isReachable) Settle();
        else
        {
            _stack.Clear();
            _stack.AddRange(_arrivals.GetValueOrDefault(offset) ?? []);
        }
        _blockStart = _made.Count;
        return _isReachable = true;
    }

    /// <summary>Notes what a branch takes along.</summary>
    private void LeaveFor(int offset)
    {
        Settle();
        _arrivals.TryAdd(offset, [.. _stack]);
    }

    private void FindTargets(Mono.Cecil.Cil.MethodBody body)
    {
        foreach (Step next in body.Instructions)
        {
            if (next.Operand is Step target) _targets.Add(target.Offset);
            if (next.Operand is Step[] several) _targets.UnionWith(several.Select(one => one.Offset));
            if (next.OpCode.Code is StepCode.Ldloca) Local(next).IsPointedTo = true;
            if (next.OpCode.Code is StepCode.Ldarga) Argument(next).IsPointedTo = true;
        }
    }
}
