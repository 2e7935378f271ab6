namespace Valley.Engine;

/// <summary>Cuts off what lies below its node and outside its rectangle, for the eye and for the pointer.</summary>
public sealed class RectMask : Behaviour;
