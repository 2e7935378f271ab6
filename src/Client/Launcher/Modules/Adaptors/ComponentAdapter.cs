using Valley.Engine;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a published class sit on a node.</summary>
public sealed class ComponentAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Behaviour);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) =>
        new Adaptor { Bridge = new Bridge(domain, instance) };

    public sealed class Adaptor : Behaviour, ICrossBound
    {
        /// <summary>The engine can make a component before the published object is there.</summary>
        internal Bridge? Bridge { get; set; }

        public InterpretedObject? Instance => Bridge?.Instance;

        public override string ToString() => Bridge?.TextOf() ?? base.ToString();

        protected override void OnCreated() => Bridge?.Run(nameof(OnCreated));

        protected override void OnStart() => Bridge?.Run(nameof(OnStart));

        protected override void OnUpdate() => Bridge?.Run(nameof(OnUpdate));
    }
}
