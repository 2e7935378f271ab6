/*
 * Bridges a published class derived from Exception to a compiled Adaptor, which the runtime can
 * throw. CreateBridge wraps the interpreted object in a Bridge, and the Adaptor's members pass
 * their calls through it by method name. They hide those of Exception instead of overriding them,
 * so the static type of the reference decides which answer a caller gets.
 */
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
        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        /// <summary>
        /// A property is asked for by the name of its accessor method, here "get_Message". Through
        /// a variable of type Exception this member isn't reached.
        /// </summary>
        public new string? Message => _bridge.Ask<string>("get_Message");

        public new Exception? InnerException => _bridge.Ask<Exception>("get_InnerException");

        public new MethodBase? TargetSite => _bridge.Ask<MethodBase>("get_TargetSite");

        public new string? StackTrace => _bridge.Ask<string>("get_StackTrace");

        public new string? HelpLink
        {
            get => _bridge.Ask<string>("get_HelpLink");
            set => _bridge.Run("set_HelpLink", value);
        }

        public new string? Source
        {
            get => _bridge.Ask<string>("get_Source");
            set => _bridge.Run("set_Source", value);
        }

        public new Exception? GetBaseException() => _bridge.Ask<Exception>(nameof(GetBaseException));

        public new string? ToString() => _bridge.Ask<string>(nameof(ToString));

        public new void GetObjectData(SerializationInfo info, StreamingContext context) => _bridge.Run(nameof(GetObjectData), info, context);

        /// <summary>
        /// Object.GetType can't be overridden, only hidden: through Exception or object the runtime
        /// still answers Adaptor.
        /// </summary>
        public new Type? GetType() => _bridge.Ask<Type>(nameof(GetType));
    }
}
