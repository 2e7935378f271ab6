namespace Valley.Interpreter;

/// <summary>Does in compiled code what a method does, without the cost of a call by reflection.</summary>
public delegate void Redirection(in NativeCall call);
