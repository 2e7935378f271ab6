using Valley.Engine;

namespace Valley.Interface;

/// <summary>Who wants to hear of a click.</summary>
public sealed class IComponentOnClick : Listeners
{
    public delegate void OnClickDelegete();
}

/// <summary>Who wants to hear of a selection.</summary>
public sealed class IComponentOnSelect : Listeners
{
    public delegate void OnSelectDelegete();
}
