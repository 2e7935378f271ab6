using Valley.Engine;

namespace Valley.Interface;

/// <summary>Who wants to hear of a click on an object of the scene.</summary>
public sealed class IComponentOn3dClick : Listeners;

/// <summary>Who wants to hear that something was turned.</summary>
public sealed class IComponentOnRotate : Listeners;

/// <summary>A module may keep its handlers as the delegates that bear a name; the game's own are plain actions.</summary>
public static class NamedHandlers
{
    public static void AddListener(this IComponentOnClick listeners, IComponentOnClick.OnClickDelegete handler) =>
        listeners.AddListener(handler.Invoke);

    public static void AddListener(this IComponentOnSelect listeners, IComponentOnSelect.OnSelectDelegete handler) =>
        listeners.AddListener(handler.Invoke);
}
