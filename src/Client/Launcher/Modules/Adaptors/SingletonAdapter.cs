using System.Reflection;
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a module have classes with one object, and pools of its own records.</summary>
public sealed class SingletonAdapter : CrossBindingAdaptor
{
    public override Type BaseType => typeof(Singleton<>);

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor { Instance = instance };

    /// <summary>A class that is interpreted has no static members of the runtime: its object is kept here, as long as the module is.</summary>
    internal static void Redirect(InterpreterDomain domain)
    {
        Dictionary<Type, object> made = [];
        domain.Redirect(InstanceOf(typeof(Singleton<>)), (in call) =>
        {
            Type type = call.Types[0];
            Type? record = call.TypesWithin(0).FirstOrDefault(inner => !OwnCode.IsCompiled(inner));
            if (record is null && OwnCode.IsCompiled(type))
            {
                call.Return(InstanceOf(typeof(Singleton<>).MakeGenericType(type)).Invoke(null, null));
                return;
            }
            lock (made)
            {
                if (!made.TryGetValue(record ?? type, out object? one)) made[record ?? type] = one = record is null ? OwnCode.Create(type) : PoolOf(record);
                call.Return(one);
            }
        });
    }

    private static MethodInfo InstanceOf(Type singleton) => singleton.GetProperty("instance")!.GetMethod!;

    private static CObjectPool<PoolableAdapter.Adaptor> PoolOf(Type record) => new() { Make = () => (PoolableAdapter.Adaptor)OwnCode.Create(record) };

    public sealed class Adaptor : Singleton<Adaptor>, ICrossBound
    {
        public InterpretedObject? Instance { get; init; }
    }
}
