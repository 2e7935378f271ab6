using Valley.Interpreter;

namespace Valley.Client;

/// <summary>The compiled classes and interfaces that published ones may derive from.</summary>
public static class AdapterRegister
{
    public static void RegisterCrossBindingAdaptor(InterpreterDomain domain)
    {
        domain.RegisterAdaptor(new ComponentAdapter());
        domain.RegisterAdaptor(new RoutineAdapter());
        domain.RegisterAdaptor(new Adapt_IMessage());
        domain.RegisterAdaptor(new ADataListenerAdapter());
        domain.RegisterAdaptor(new AssetObjectAdapter());
        domain.RegisterAdaptor(new ExceptionAdapter());
        domain.RegisterAdaptor(new IEnumerableAdapter());
        domain.RegisterAdaptor(new IAsyncStateMachineAdapter());
        domain.RegisterAdaptor(new ManagerAdapter());
        domain.RegisterAdaptor(new ManagerAttributeAdapter());
        domain.RegisterAdaptor(new SingletonAdapter());
        domain.RegisterAdaptor(new PoolableAdapter());
        FamilyBridges.Register(domain);
    }
}
