/*
 * Runs one module in an interpreter domain and ties it to the game. LoadHotfix opens the file and
 * its symbols, loads them, registers adaptors, delegates, binders and call bindings, makes the
 * module's types known to OwnCode, and only then calls into the module. Streams, debugger and
 * domain are held in static fields until Close releases them and takes the hooks back.
 */
using Valley.Foundation;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Runs a published module where code must not be loaded natively.</summary>
public static class HotfixHelper
{
    private const int DebuggerPort = 56000;

    /// <summary>
    /// Owned by this class from LoadHotfix to Close; the symbols stay null if the module has none.
    /// </summary>
    private static FileStream? _fsDll, _fsPdb;
    private static DebuggerService? _debugger;

    /// <summary>What the module runs in; nothing as long as there is none.</summary>
    public static InterpreterDomain? AppDomain { get; private set; }

    /// <summary>
    /// Set before the file is opened and cleared only by Close, so it doesn't tell whether loading
    /// has succeeded.
    /// </summary>
    public static bool IsRunning { get; private set; }

    /// <param name="isRegisterBindings">Lets the module use the generic calls of engine and hub with classes of its own.</param>
    public static void LoadHotfix(string dllPath, bool isRegisterBindings)
    {
        IsRunning = true;
        AppDomain = new InterpreterDomain();
        // Both stay open: nobody is to change the file of a module that runs.
        _fsDll = File.OpenRead(dllPath);
        // The ending is appended, not exchanged: "hotfix.dll" goes with "hotfix.dll.pdb".
        _fsPdb = File.Exists(dllPath + ".pdb") ? File.OpenRead(dllPath + ".pdb") : null;
        Load(AppDomain, _fsDll);
        // Must come before the Invoke below, as the module's code depends on these registrations.
        Register(AppDomain, isRegisterBindings);
        OwnCode.SetInterpreted(AppDomain.ReflectionTypes);
        ListenerOwner.LookInside = callback => InterpretedDelegate.Behind(callback) is { } own ? (own.Self, own.Home.CompiledBase) : null;
        // Without a config the comparison is false and no debugger starts.
        if (Game.Client.Config?.DebugWindowType == DebugWindowType.AlwaysOpen)
        {
            _debugger = AppDomain.StartDebugger(DebuggerPort);
            // A refused shape is written into the registry's source, so it is accepted only after
            // the game has been built again.
            AppDomain.Delegates.Refused = callback => HotfixEditorExtension.InsertDelegate(HotfixEditorExtension.LineFor(callback));
            Log.Info("热更调试器 准备待命~");
        }
        // The first call into the module, found by name: the compiler won't notice if either name
        // changes.
        AppDomain.Invoke("HotfixCheck", "Log");
    }

    /// <summary>
    /// Can be called with nothing loaded, and more than once.
    /// </summary>
    public static void Close()
    {
        OwnCode.SetInterpreted([]);
        ListenerOwner.LookInside = null;
        _debugger?.Dispose();
        _fsDll?.Dispose();
        _fsPdb?.Dispose();
        (AppDomain, _debugger, _fsDll, _fsPdb, IsRunning) = (null, null, null, null, false);
    }

    /// <summary>
    /// Tries the module behind a head of CodeModule.HeadLength bytes first, then from byte 0. If
    /// the second try fails too, its exception goes to the caller.
    /// </summary>
    private static void Load(InterpreterDomain domain, FileStream module)
    {
        try
        {
            Load(domain, module, CodeModule.HeadLength);
            BDebug.Log("解释执行, 尝试进行加密(解密)加载代码----------------------1", "red", LogType.UI);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Load(domain, module, 0);
            BDebug.Log("解释执行, 尝试不加密加载代码----------------------0", "red", LogType.UI);
        }
    }

    private static void Load(InterpreterDomain domain, FileStream module, int start)
    {
        // Both streams are set back because a failed first try may have read part of them.
        module.Position = start;
        _fsPdb?.Position = 0;
        domain.LoadModule(module, _fsPdb);
    }

    private static void Register(InterpreterDomain domain, bool isRegisterBindings)
    {
        AdapterRegister.RegisterCrossBindingAdaptor(domain);
        HotfixDelegateRegistry.Register(domain);
        domain.RegisterBinder(new Vector2Binder());
        domain.RegisterBinder(new Vector3Binder());
        domain.RegisterBinder(new Vector4Binder());
        domain.RegisterBinder(new QuaternionBinder());
        if (isRegisterBindings) CallBindings.Register(domain);
        JsonBindings.Register(domain);
    }
}
