using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a module bring managers of the lobby. What a published one doesn't do, it is asked for in vain.</summary>
public sealed class LobbyManagerAdapter : CrossBindingAdaptor
{
    public override Type? BaseType => null;

    public override Type[] BaseTypes => [typeof(IForgetsPlayer), typeof(IAsksAfterLogin)];

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    public sealed class Adaptor : IForgetsPlayer, IAsksAfterLogin, ICrossBound
    {
        private readonly Bridge bridge;

        internal Adaptor(Bridge bridge) => this.bridge = bridge;

        public InterpretedObject Instance => bridge.Instance;

        public int ResetOrder => bridge.Ask<int>("get_ResetOrder");

        public int AskOrder => bridge.Ask<int>("get_AskOrder");

        public void ResetData() => bridge.Run(nameof(ResetData));

        public void AskAfterLogin() => bridge.Run(nameof(AskAfterLogin));
    }
}
