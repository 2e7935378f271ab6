/*
 * Lets interpreted classes derive from the compiled Creature: the bridge is a real Creature that
 * passes its virtual calls on to the interpreted object.
 */
using Valley.Interpreter;
using Valley.Tests.Interpreter.Host;

namespace Valley.Tests.Interpreter;

internal sealed class CreatureAdaptor : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Creature);

    public override Type BridgeType => typeof(Bridge);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Bridge(domain, instance);

    private sealed class Bridge(InterpreterDomain domain, InterpretedObject instance) : Creature, ICrossBound
    {
        public InterpretedObject Instance => instance;

        /// <summary>
        /// The interpreted class must have this method, as there is nothing to fall back on.
        /// </summary>
        public override int Strength(int weapon) => (int)domain.Invoke(instance.Type.Find(nameof(Strength), 1)!, instance, weapon)!;

        /// <summary>
        /// Without its own Greet the object uses the compiled one.
        /// </summary>
        public override string Greet() => instance.Type.Find(nameof(Greet), 0) is { } own ? (string)domain.Invoke(own, instance)! : base.Greet();
    }
}
