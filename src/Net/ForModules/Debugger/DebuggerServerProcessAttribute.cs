using Valley.Foundation;

namespace Valley.Net;

/// <summary>Marks the handler of a debugger's command.</summary>
public sealed class DebuggerServerProcessAttribute(int Id) : ManagerAtrribute(Id);
