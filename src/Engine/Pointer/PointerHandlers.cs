namespace Valley.Engine;

// Components implement these to take part in what the pointer does. An event goes from the foremost node under the
// pointer up to the nearest one with a component that handles its kind.

public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

/// <summary>Comes to the pressed node wherever the pointer is by then.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Comes after up if the pointer is still over the pressed node.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Tells what would take a drag that it was pressed, also when a button in it took the press.</summary>
public interface IDragPressed { void OnDragPressed(PointerEvent pointer); }

/// <summary>The mouse wheel was turned over it: that many steps in y, up is positive.</summary>
public interface IWheel { void OnWheel(PointerEvent pointer); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent pointer); }

/// <summary>A node takes a drag by having this handler, even an empty one.</summary>
public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IEndDrag { void OnEndDrag(PointerEvent pointer); }
