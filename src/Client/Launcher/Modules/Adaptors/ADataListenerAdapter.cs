using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a published class derive from <see cref="ADataListener"/>.</summary>
public sealed class ADataListenerAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(ADataListener);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    /// <summary>
    /// Whoever holds it as a listener gets the listener's own behaviour; whoever calls the bridge itself reaches the
    /// published class.
    /// </summary>
    public sealed class Adaptor : ADataListener, ICrossBound
    {
        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        public void InitData() => _bridge.Run(nameof(InitData));

        public new void AddData(string name) => _bridge.Run(nameof(AddData), name);

        public new void SetData(string name, object? value, bool isTriggerCallback) =>
            _bridge.Run(nameof(SetData), name, value, isTriggerCallback);

        public new void TriggerEvent(string name, object? value, bool isTriggerCallback) =>
            _bridge.Run(nameof(TriggerEvent), name, value, isTriggerCallback);

        public object? GetData(string name) => _bridge.Ask<object>(nameof(GetData), name);

        public new void AddListener(string name, Action<object?> callback, bool isTriggerCacheData) =>
            _bridge.Run(nameof(AddListener), name, callback, isTriggerCacheData);

        public new void ClearListener(string name) => _bridge.Run(nameof(ClearListener), name);

        public new void RemoveListener(string name, Action<object?> callback) => _bridge.Run(nameof(RemoveListener), name, callback);

        public new void RemoveListener(string name) => _bridge.Run(nameof(RemoveListener), name);
    }
}
