using System.Reflection;
using System.Runtime.Serialization;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a published class be thrown, and caught by the game.</summary>
public sealed class ExceptionAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Exception);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    /// <summary>Whoever catches an exception reads the exception's own members; the bridge's reach the published class.</summary>
    public sealed class Adaptor : Exception, ICrossBound
    {
        private readonly Bridge bridge;

        internal Adaptor(Bridge bridge) => this.bridge = bridge;

        public InterpretedObject Instance => bridge.Instance;

        public new string? Message => bridge.Ask<string>("get_Message");

        public new Exception? InnerException => bridge.Ask<Exception>("get_InnerException");

        public new MethodBase? TargetSite => bridge.Ask<MethodBase>("get_TargetSite");

        public new string? StackTrace => bridge.Ask<string>("get_StackTrace");

        public new string? HelpLink
        {
            get => bridge.Ask<string>("get_HelpLink");
            set => bridge.Run("set_HelpLink", value);
        }

        public new string? Source
        {
            get => bridge.Ask<string>("get_Source");
            set => bridge.Run("set_Source", value);
        }

        public new Exception? GetBaseException() => bridge.Ask<Exception>(nameof(GetBaseException));

        public new string? ToString() => bridge.Ask<string>(nameof(ToString));

        public new void GetObjectData(SerializationInfo info, StreamingContext context) => bridge.Run(nameof(GetObjectData), info, context);

        public new Type? GetType() => bridge.Ask<Type>(nameof(GetType));
    }
}
