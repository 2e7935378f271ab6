using System.Reflection;

namespace Valley.Foundation;

/// <summary>Finds, fills and starts every manager of <see cref="OwnCode"/>.</summary>
public static class Managers
{
    private static readonly List<Action> forgetting = [];

    /// <summary>
    /// Shows every type to every manager, then initialises all and starts all, in the order of the types.
    /// A second call does it again, so that a module loaded in between takes part.
    /// </summary>
    public static IReadOnlyList<IMgr> Start()
    {
        List<IMgr> managers = Fill();
        foreach (IMgr manager in managers) manager.Init();
        foreach (IMgr manager in managers) manager.Start();
        return managers;
    }

    /// <summary>For tests and tools that make skills, buffs or areas without starting a game.</summary>
    public static List<IMgr> Fill()
    {
        Type[] types = [.. OwnCode.Types];
        List<IMgr> managers = [.. types.Select(InstanceOf).OfType<IMgr>()];
        foreach (Type type in types.Where(type => type.IsClass && !type.IsAbstract))
        {
            foreach (IMgr manager in managers) manager.CheckType(type);
        }
        return managers;
    }

    /// <summary>The next world makes managers of its own.</summary>
    public static void Forget()
    {
        forgetting.ForEach(static forget => forget());
        forgetting.Clear();
    }

    internal static void Made(Action forget) => forgetting.Add(forget);

    private static object? InstanceOf(Type type)
    {
        bool isManager = type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(ManagerBase<,>);
        if (!isManager) return null;
        return type.BaseType!.GetProperty("Inst", BindingFlags.Public | BindingFlags.Static)!.GetValue(null);
    }
}
