/*
 * Gives a published record a compiled object that pools can hold, and passes Reset on to it.
 * SingletonAdapter builds pools of this Adaptor type, one for each record class.
 */
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets records of a module wait in the game's pools.</summary>
public sealed class PoolableAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(IPoolable);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor { Bridge = new Bridge(domain, instance) };

    public sealed class Adaptor : IPoolable, ICrossBound
    {
        /// <summary>
        /// Null when an Adaptor is made without CreateBridge; Instance is then null and Reset does
        /// nothing.
        /// </summary>
        internal Bridge? Bridge { get; init; }

        public InterpretedObject? Instance => Bridge?.Instance;

        public void Reset() => Bridge?.Run(nameof(Reset));
    }
}
