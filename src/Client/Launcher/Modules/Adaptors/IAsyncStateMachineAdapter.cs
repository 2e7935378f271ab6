/*
 * Stands in for a published state machine wherever compiled code expects an IAsyncStateMachine.
 * CreateBridge ties the Adaptor to one interpreted object, and both interface methods run the
 * published method of the same name on it.
 */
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
        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        /// <summary>
        /// Runs the published body up to its next unfinished await or its end, so one async call
        /// may come through here several times.
        /// </summary>
        public void MoveNext() => _bridge.Run(nameof(MoveNext));

        public void SetStateMachine(IAsyncStateMachine stateMachine) => _bridge.Run(nameof(SetStateMachine), stateMachine);
    }
}
