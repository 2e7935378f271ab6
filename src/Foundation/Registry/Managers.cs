using System.Reflection;

namespace Valley.Foundation;

/// <summary>Finds and fills every manager of <see cref="OwnCode"/>.</summary>
public static class Managers
{
    private static readonly List<Action> _forgetting = [];

    /// <summary>A class that is interpreted has no static members of its own to keep its manager in.</summary>
    private static readonly Dictionary<Type, IMgr> _interpreted = [];

    /// <summary>
    /// Makes every manager and shows it every type. A second call does it again, so that a module loaded in between takes part.
    /// </summary>
    public static List<IMgr> Fill()
    {
        Type[] types = [.. OwnCode.Types];
        List<IMgr> managers = [.. types.Where(IsManager).Select(InstanceOf)];
        foreach (Type type in types.Where(type => type.IsClass && !type.IsAbstract))
        {
            foreach (IMgr manager in managers) manager.CheckType(type);
        }
        return managers;
    }

    /// <summary>The next world makes managers of its own.</summary>
    public static void Forget()
    {
        _forgetting.ForEach(static forget => forget());
        _forgetting.Clear();
        _interpreted.Clear();
    }

    /// <summary>The one manager of a class, made when it is first asked for.</summary>
    public static IMgr InstanceOf(Type manager)
    {
        if (OwnCode.IsCompiled(manager)) return (IMgr)manager.BaseType!.GetProperty("Inst", BindingFlags.Public | BindingFlags.Static)!.GetValue(null)!;
        if (!_interpreted.TryGetValue(manager, out IMgr? made)) _interpreted[manager] = made = (IMgr)new ObjectMaker(manager).Create([]);
        return made;
    }

    internal static void Made(Action forget) => _forgetting.Add(forget);

    private static bool IsManager(Type type) =>
        !type.IsAbstract && type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(ManagerBase<,>);
}
