using System.Reflection;

namespace Valley.Foundation;

/// <summary>Finds and fills every manager of <see cref="OwnCode"/>.</summary>
public static class Managers
{
    private static readonly List<Action> forgetting = [];

    /// <summary>
    /// Makes every manager and shows it every type. A second call does it again, so that a module loaded in between takes part.
    /// </summary>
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
