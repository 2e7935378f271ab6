using System.Runtime.CompilerServices;
using Mono.Cecil;

namespace Valley.Interpreter;

public sealed partial class InterpretedType
{
    private List<InterpretedField>? _fields;
    private int _size, _staticSize;
    private bool _isSized;
    private readonly Lock _starting = new();
    private Slot[]? _statics;
    private Exception? _fault;

    /// <summary>The fields that the type itself declares.</summary>
    public IReadOnlyList<InterpretedField> Fields => _fields ?? LayOut();

    /// <summary>How many slots an object takes.</summary>
    internal int Size
    {
        get
        {
            if (!_isSized) LayOut();
            return _size;
        }
    }

    internal Slot[] Statics => _statics!;

    /// <summary>Whether the static constructor has run to its end.</summary>
    internal bool IsReady { get; private set; }

    public InterpretedField? FindField(string name)
    {
        for (InterpretedType? type = this; type is not null; type = type.Base)
        {
            if (type.Fields.FirstOrDefault(field => field.Name == name) is { } field) return field;
        }
        return null;
    }

    /// <summary>Runs the static constructor unless it has run. Others wait for it; what it calls itself does not.</summary>
    internal InterpretedType Ready()
    {
        if (IsReady) return this;
        lock (_starting)
        {
            if (_fault is not null) throw new TypeInitializationException(FullName, _fault);
            if (_statics is null) Start();
        }
        return this;
    }

    private void Start()
    {
        _ = Fields;
        _statics = new Slot[_staticSize];
        MethodDefinition? start = Definition.Methods.FirstOrDefault(method => method.IsConstructor && method.IsStatic);
        try
        {
            if (start is not null) Domain.Invoke(Method(start, []), null);
            IsReady = true;
        }
        catch (Exception exception)
        {
            _fault = exception;
            throw new TypeInitializationException(FullName, exception);
        }
    }

    /// <summary>The fields of objects come first: a structure can have static ones of its own type, which need to know its size.</summary>
    private List<InterpretedField> LayOut()
    {
        lock (Domain.Gate)
        {
            if (_fields is not null) return _fields;
            List<InterpretedField> found = new();
            _size = Base?.Size ?? 0;
            Place(found, isStatic: false, ref _size);
            // A structure without fields is a value all the same, and needs a place.
            if (IsValue) _size = Math.Max(_size, 1);
            _size *= Repetitions;
            _isSized = true;
            Place(found, isStatic: true, ref _staticSize);
            return _fields = found;
        }
    }

    private void Place(List<InterpretedField> found, bool isStatic, ref int next)
    {
        foreach (FieldDefinition field in Definition.Fields.Where(field => field.IsStatic == isStatic && !field.HasConstant))
        {
            CodeType code = Domain.Code.Of(field.FieldType, this);
            found.Add(new InterpretedField(this, field, code, next));
            next += code.Size;
        }
    }

    /// <summary>The compiler makes small arrays of structures whose only field is there several times.</summary>
    private int Repetitions =>
        Definition.CustomAttributes.FirstOrDefault(attribute => attribute.AttributeType.Name == nameof(InlineArrayAttribute))?.ConstructorArguments[0].Value as int? ?? 1;
}
