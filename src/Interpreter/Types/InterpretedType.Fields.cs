using Mono.Cecil;

namespace Valley.Interpreter;

public sealed partial class InterpretedType
{
    private List<InterpretedField>? fields;
    private int size, staticSize;
    private Slot[]? statics;
    private Exception? fault;

    /// <summary>The fields that the type itself declares.</summary>
    public IReadOnlyList<InterpretedField> Fields => fields ?? LayOut();

    /// <summary>How many slots an object takes.</summary>
    internal int Size
    {
        get
        {
            _ = Fields;
            return size;
        }
    }

    internal Slot[] Statics => statics!;

    internal bool IsReady => statics != null;

    public InterpretedField? FindField(string name)
    {
        for (InterpretedType? type = this; type != null; type = type.Base)
        {
            if (type.Fields.FirstOrDefault(field => field.Name == name) is { } field) return field;
        }
        return null;
    }

    /// <summary>Runs the static constructor unless it has run or is just running.</summary>
    internal InterpretedType Ready()
    {
        if (statics != null) return fault == null ? this : throw Broken(fault);
        lock (Domain)
        {
            if (statics != null) return this;
            _ = Fields;
            statics = new Slot[staticSize];
        }
        MethodDefinition? start = Definition.Methods.FirstOrDefault(method => method.IsConstructor && method.IsStatic);
        if (start == null) return this;
        try
        {
            Domain.Invoke(Method(start, []), null);
        }
        catch (Exception exception)
        {
            fault = exception;
            throw Broken(exception);
        }
        return this;
    }

    private TypeInitializationException Broken(Exception exception) => new(FullName, exception);

    private List<InterpretedField> LayOut()
    {
        lock (Domain)
        {
            if (fields != null) return fields;
            var found = new List<InterpretedField>();
            size = Base?.Size ?? 0;
            foreach (FieldDefinition field in Definition.Fields.Where(field => !field.HasConstant))
            {
                CodeType code = Domain.Code.Of(field.FieldType, this);
                ref int next = ref field.IsStatic ? ref staticSize : ref size;
                found.Add(new InterpretedField(this, field, code, next));
                next += code.Size;
            }
            return fields = found;
        }
    }
}
