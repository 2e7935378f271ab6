/*
 * Gives a published collection a compiled IEnumerable, whose one method asks the interpreted
 * object for its enumerator.
 */
using System.Collections;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets the game walk through a published collection.</summary>
public sealed class IEnumerableAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(IEnumerable);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    public sealed class Adaptor : IEnumerable, ICrossBound
    {
        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        /// <summary>
        /// A foreach uses the result without a null check. For an enumerator that is itself
        /// published, RoutineAdapter is the adapter that names IEnumerator.
        /// </summary>
        public IEnumerator GetEnumerator() => _bridge.Ask<IEnumerator>(nameof(GetEnumerator))!;
    }
}
