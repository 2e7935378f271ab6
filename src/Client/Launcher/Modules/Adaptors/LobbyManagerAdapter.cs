/*
 * Serves two lobby interfaces with one compiled Adaptor, so a published manager can be reset and
 * asked after login through the same object. Orders are read and calls run by name on the
 * interpreted object.
 */
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a module bring managers of the lobby. What a published one doesn't do, it is asked for in vain.</summary>
public sealed class LobbyManagerAdapter : CrossBindingAdaptor
{
    /// <summary>
    /// There is no single base to name, so this is null and BaseTypes lists both interfaces.
    /// </summary>
    public override Type? BaseType => null;

    public override Type[] BaseTypes => [typeof(IForgetsPlayer), typeof(IAsksAfterLogin)];

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    public sealed class Adaptor : IForgetsPlayer, IAsksAfterLogin, ICrossBound
    {
        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        /// <summary>
        /// Asked anew at each read; nothing is kept here.
        /// </summary>
        public int ResetOrder => _bridge.Ask<int>("get_ResetOrder");

        public int AskOrder => _bridge.Ask<int>("get_AskOrder");

        public void ResetData() => _bridge.Run(nameof(ResetData));

        public void AskAfterLogin() => _bridge.Run(nameof(AskAfterLogin));
    }
}
