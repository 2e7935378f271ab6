using CsMsg;
using Google.Protobuf;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>All callbacks that public members of the game ask for today. The build writes the list.</summary>
[GameCallbacks]
internal static partial class GameCallbacks
{
    /// <summary>Answers and pushes of the servers.</summary>
    public static void RegisterMessages(DelegateManager delegates)
    {
        foreach (Type type in typeof(s2c_connector_main_enter).Assembly.GetTypes())
            if (type.IsAssignableTo(typeof(IMessage))) delegates.RegisterMethod(type);
    }

    /// <summary>What lies in lists gets looked for, counted and sorted.</summary>
    public static void RegisterItems<T>(DelegateManager delegates)
    {
        delegates.RegisterMethod(typeof(T));
        foreach (Type result in (Type[])[typeof(bool), typeof(int), typeof(long), typeof(float), typeof(string), typeof(object)])
            delegates.RegisterFunction(typeof(T), result);
        delegates.RegisterFunction(typeof(T), typeof(T), typeof(int));
        delegates.RegisterConvertor<Predicate<T>>(act => ((Func<T, bool>)act).Invoke);
        delegates.RegisterConvertor<Comparison<T>>(act => ((Func<T, T, int>)act).Invoke);
    }
}

[AttributeUsage(AttributeTargets.Class)]
internal sealed class GameCallbacksAttribute : Attribute;
