using Mono.Cecil.Cil;
using Mono.Cecil.Rocks;

namespace Valley.Interpreter;

/// <summary>
/// Makes the instructions of a method that run. The stack of the module's code disappears: each value gets a place in the frame,
/// and an instruction names the places that it reads and writes.
/// </summary>
internal sealed partial class Translator(InterpretedMethod method)
{
    private readonly InterpreterDomain _domain = method.Domain;
    private readonly CodeTypes _types = method.Domain.Code;
    private readonly List<Instruction> _made = [];

    /// <summary>By offset, the number of the first instruction that comes from there.</summary>
    private readonly Dictionary<int, int> _starts = [];
    private Step _step = null!;

    public MethodBody Translate()
    {
        if (!method.Definition.HasBody) throw new InterpreterException($"{method} has no code.");
        Mono.Cecil.Cil.MethodBody body = method.Definition.Body;
        body.SimplifyMacros();
        LayOut(body);
        FindTargets(body);
        foreach (Step next in body.Instructions)
        {
            _step = next;
            if (!ArriveAt(next.Offset)) continue;
            _starts[next.Offset] = _made.Count;
            Translate(next);
        }
        Link();
        return new MethodBody(method, _made[0], _size, _constantsAt, [.. _constants], _handlers);
    }

    private void Emit(Instruction instruction)
    {
        instruction.Offset = _step.Offset;
        _made.Add(instruction);
    }

    private void Link()
    {
        Emit(new FellOff(method));
        for (int i = 0; i < _made.Count - 1; i++) _made[i].Next = _made[i + 1];
        foreach (Instruction instruction in _made)
        {
            if (instruction is Branch branch) branch.Target = At(branch.TargetOffset);
            if (instruction is not Switch choice) continue;
            foreach (Branch one in choice.Cases) one.Target = At(one.TargetOffset);
        }
        foreach (Handler handler in _handlers)
        {
            handler.Start = At(handler.StartOffset);
            if (handler.FilterOffset is { } filter) handler.Filter = At(filter);
        }
    }

    private Instruction At(int offset) => _made[_starts[offset]];

    private void Translate(Step next)
    {
        bool isKnown = TranslateValue(next) || TranslateNumber(next) || TranslateBranch(next) || TranslateCall(next)
            || TranslateField(next) || TranslateObject(next) || TranslateArray(next) || TranslatePointer(next);
        if (!isKnown) throw new InterpreterException($"{method} uses the instruction \"{next.OpCode.Name}\", which is not known.");
    }
}
