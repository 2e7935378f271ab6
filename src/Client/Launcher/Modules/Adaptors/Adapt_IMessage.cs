using Google.Protobuf;
using Google.Protobuf.Reflection;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a message class that was published with a module travel to and from the servers.</summary>
public sealed class Adapt_IMessage : CrossBindingAdaptor
{
    public override Type BaseType => typeof(IMessage);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) =>
        new Adaptor { Bridge = new Bridge(domain, instance) };

    public sealed class Adaptor : IMessage, ICrossBound
    {
        internal Bridge? Bridge { get; set; }

        public InterpretedObject? Instance => Bridge?.Instance;

        /// <summary>The published class reads and writes itself; nothing here looks at its fields.</summary>
        public MessageDescriptor Descriptor => Bridge!.Need<MessageDescriptor>("get_Descriptor")!;

        public void MergeFrom(CodedInputStream input) => Bridge!.Need<object>(nameof(MergeFrom), input);

        public void WriteTo(CodedOutputStream output) => Bridge!.Need<object>(nameof(WriteTo), output);

        public int CalculateSize() => Bridge!.Need<int>(nameof(CalculateSize));
    }
}
