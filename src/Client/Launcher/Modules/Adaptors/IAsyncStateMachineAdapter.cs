using System.Runtime.CompilerServices;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets the language's tasks drive what the compiler makes of a published "async" method.</summary>
public sealed class IAsyncStateMachineAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(IAsyncStateMachine);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    public sealed class Adaptor : IAsyncStateMachine, ICrossBound
    {
        private readonly Bridge bridge;

        internal Adaptor(Bridge bridge) => this.bridge = bridge;

        public InterpretedObject Instance => bridge.Instance;

        public void MoveNext() => bridge.Run(nameof(MoveNext));

        public void SetStateMachine(IAsyncStateMachine stateMachine) => bridge.Run(nameof(SetStateMachine), stateMachine);
    }
}
