using Valley.Engine;

namespace Valley.Client;

/// <summary>Who wants to hear of a click.</summary>
public sealed class IComponentOnClick : Listeners;

/// <summary>Who wants to hear of a selection.</summary>
public sealed class IComponentOnSelect : Listeners;

/// <summary>Who wants to hear of a click on an object of the scene.</summary>
public sealed class IComponentOn3dClick : Listeners;

/// <summary>Who wants to hear that something was turned.</summary>
public sealed class IComponentOnRotate : Listeners;
