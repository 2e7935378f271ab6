using System.Reflection;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a module bring a family of classes with a manager of its own.</summary>
public sealed class ManagerAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(ManagerBase<,>);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) =>
        new Adaptor { Bridge = new Bridge(domain, instance) };

    /// <summary>Keeps the bridge from being taken for a manager of the game.</summary>
    public abstract class Unlisted<T> : ManagerBase<T, ManagerAtrribute> where T : Unlisted<T>, new();

    public sealed class Adaptor : Unlisted<Adaptor>, ICrossBound
    {
        internal Bridge Bridge { get; set; } = null!;

        public InterpretedObject Instance => Bridge.Instance;

        /// <summary>The attribute of the family. It is the module's own, so only the module's classes can carry it.</summary>
        private Type Mark => Instance.Type.BaseArguments[1];

        public override void CheckType(Type type)
        {
            if (Bridge.Run(nameof(CheckType), type) || OwnCode.IsCompiled(type)) return;
            if (type.GetCustomAttributes(Mark, false).FirstOrDefault() is ManagerAtrribute attribute) Save(attribute, type);
        }

        public override void Init() => Bridge.Run(nameof(Init));

        public override void Start() => Bridge.Run(nameof(Start));
    }
}

/// <summary>The attribute by which such a family is found.</summary>
public sealed class ManagerAttributeAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(ManagerAtrribute);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(instance);

    /// <summary>The tag comes when the published constructor calls the base's.</summary>
    public sealed class Adaptor(InterpretedObject instance) : ManagerAtrribute(NoIntTag), ICrossBound
    {
        public InterpretedObject Instance => instance;
    }
}
