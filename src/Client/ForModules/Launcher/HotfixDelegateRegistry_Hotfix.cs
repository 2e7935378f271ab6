using Valley.Interpreter;

namespace Valley.Client;

/// <summary>For a module that hands on messages of its own. It calls this itself.</summary>
public static class HotfixDelegateRegistry_Hotfix
{
    public static void Register(InterpreterDomain appdomain)
    {
        appdomain.Delegates.RegisterMethod(typeof(Adapt_IMessage.Adaptor));
        appdomain.Delegates.RegisterFunction(typeof(Adapt_IMessage.Adaptor));
    }
}
