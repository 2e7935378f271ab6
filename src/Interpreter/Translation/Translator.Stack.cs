namespace Valley.Interpreter;

internal sealed partial class Translator
{
    private readonly List<Operand> stack = [];

    /// <summary>What lies on the stack where branches arrive.</summary>
    private readonly Dictionary<int, Operand[]> arrivals = [];
    private readonly HashSet<int> targets = [];
    private bool isReachable = true;

    /// <summary>The number of the first instruction since branches last arrived.</summary>
    private int blockStart;

    private int Top => stack.Count == 0 ? stackAt : stack[^1].Home + stack[^1].Type.Size;

    private Operand Pop()
    {
        Operand top = stack[^1];
        stack.RemoveAt(stack.Count - 1);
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
        stack.Add(new Operand(at, Top, type));
        size = Math.Max(size, Top + 1);
    }

    private void Copy(int from, int to, CodeType type)
    {
        if (from != to) Emit(type.IsNumber ? new MoveNumber(to, from) : type.Size == 1 ? new Move(to, from) : new MoveMany(to, from, type.Size));
    }

    /// <summary>Brings values home that lie elsewhere: all, or those that lie in a variable.</summary>
    private void Settle(Variable? variable = null)
    {
        for (int i = 0; i < stack.Count; i++)
        {
            Operand operand = stack[i];
            if (operand.At == operand.Home) continue;
            if (variable != null && (operand.At < variable.At || operand.At >= variable.At + variable.Type.Size)) continue;
            Copy(operand.At, operand.Home, operand.Type);
            stack[i] = operand with { At = operand.Home };
        }
    }

    /// <summary>Where branches arrive all values must be at home, wherever one comes from.</summary>
    /// <returns>Whether anything comes here.</returns>
    private bool ArriveAt(int offset)
    {
        if (!targets.Contains(offset) && !arrivals.ContainsKey(offset)) return isReachable;
        if (isReachable) Settle();
        else
        {
            stack.Clear();
            stack.AddRange(arrivals.GetValueOrDefault(offset) ?? []);
        }
        blockStart = made.Count;
        return isReachable = true;
    }

    /// <summary>Notes what a branch takes along.</summary>
    private void LeaveFor(int offset)
    {
        Settle();
        arrivals.TryAdd(offset, [.. stack]);
    }

    private void FindTargets(Mono.Cecil.Cil.MethodBody body)
    {
        foreach (Step next in body.Instructions)
        {
            if (next.Operand is Step target) targets.Add(target.Offset);
            if (next.Operand is Step[] several) targets.UnionWith(several.Select(one => one.Offset));
            if (next.OpCode.Code is StepCode.Ldloca) Local(next).IsPointedTo = true;
            if (next.OpCode.Code is StepCode.Ldarga) Argument(next).IsPointedTo = true;
        }
    }
}
