/*
 * Runs lock scopes without the stack-only Lock.Scope: Enter takes the lock and returns the Lock
 * itself as the scope, which Dispose then exits.
 */
namespace Valley.Interpreter;

internal static class LockCalls
{
    public static void AddTo(Redirections calls)
    {
        calls.Add(typeof(Lock), nameof(Lock.EnterScope), Enter);
        calls.Add(typeof(Lock.Scope), nameof(Lock.Scope.Dispose), (in NativeCall call) => ((Lock)call.Object(0)!).Exit());
    }

    private static void Enter(in NativeCall call)
    {
        ((Lock)call.Object(0)!).Enter();
        call.Result.Ref = call.Object(0);
    }
}
