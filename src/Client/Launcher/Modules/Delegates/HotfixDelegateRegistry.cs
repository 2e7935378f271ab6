/*
 * Tells the interpreter which delegate shapes a module may pass to the game, and how each becomes
 * the delegate type that a game member asks for. HotfixHelper calls Register once the module is
 * loaded and before its first code runs. Actions and functions are registered by their argument
 * and result types; a delegate type with its own name also needs a convertor, which wraps the
 * plain shape. GameCallbacks adds the shapes for lists, server messages and the game's public
 * members. In a debugging session HotfixEditorExtension writes refused shapes into the source of
 * Register.
 */
using System.Numerics;
using System.Timers;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Interpreter;
using Valley.Net;

namespace Valley.Client;

using Message = Adapt_IMessage.Adaptor;
using Ranked = KeyValuePair<InterpretedObject, double>;

/// <summary>
/// The callbacks that published code can hand to the game. The interpreter refuses any other shape, so this is a contract
/// with the modules that are out there: lines are added, never taken away.
/// </summary>
public static class HotfixDelegateRegistry
{
    /// <summary>
    /// Fills the domain's own delegate manager, so each new domain needs this call again. Some
    /// shapes arrive twice, such as the action on an InterpretedObject, which both RegisterActions
    /// and RegisterItems register; the code relies on repeats being accepted.
    /// </summary>
    public static void Register(InterpreterDomain appdomain)
    {
        // The name of this local is part of a contract: HotfixEditorExtension.LineFor writes lines
        // that begin with "delegates." and InsertDelegate puts them before the marker at the end
        // of this method. It takes the first place where the marker's text occurs, so that text
        // must not be written anywhere above it.
        DelegateManager delegates = appdomain.Delegates;
        RegisterActions(delegates);
        RegisterFunctions(delegates);
        RegisterConvertors(delegates);
        RegisterArt(delegates);
        // Objects of the module's own classes reach the game as InterpretedObject, so this one
        // call covers searching, counting and sorting lists of them.
        GameCallbacks.RegisterItems<InterpretedObject>(delegates);
        GameCallbacks.RegisterMessages(delegates);
        GameCallbacks.Register(delegates);
        //[insert]
    }

    /// <summary>Who loads art is told with the object, or with all of them by their paths.</summary>
    private static void RegisterArt(DelegateManager delegates)
    {
        // Each kind gives two shapes: Sprite, for example, gives Action<Sprite> and
        // Action<Dictionary<string, Sprite>>. A new kind of art needs only its entry in this list.
        foreach (Type kind in (Type[])[typeof(Template), typeof(Sprite), typeof(SpriteAtlas), typeof(Texture), typeof(Model), typeof(AudioClip), typeof(TextAsset)])
        {
            delegates.RegisterMethod(kind);
            // The dictionary type is put together at run time because the kind is a variable here
            // and can't stand as a type argument.
            delegates.RegisterMethod(typeof(Dictionary<,>).MakeGenericType(typeof(string), kind));
        }
    }

    /// <summary>
    /// The types are those of the arguments in their order, so bool followed by string means
    /// Action&lt;bool, string&gt; and doesn't cover the reverse.
    /// </summary>
    private static void RegisterActions(DelegateManager delegates)
    {
        // No types at all means the plain Action. The click, select, button drag and frame update
        // delegates in RegisterConvertors are built on it.
        delegates.RegisterMethod();
        delegates.RegisterMethod(typeof(object));
        delegates.RegisterMethod(typeof(List<object>));
        delegates.RegisterMethod(typeof(Dictionary<string, EngineObject>));
        delegates.RegisterMethod(typeof(bool));
        delegates.RegisterMethod(typeof(float));
        delegates.RegisterMethod(typeof(bool), typeof(Node));
        delegates.RegisterMethod(typeof(int), typeof(int));
        delegates.RegisterMethod(typeof(string));
        delegates.RegisterMethod(typeof(IButton), typeof(int));
        delegates.RegisterMethod(typeof(int), typeof(Node));
        delegates.RegisterMethod(typeof(byte[]));
        delegates.RegisterMethod(typeof(InterpretedObject));
        delegates.RegisterMethod(typeof(PointerEvent));
        // The shape of a timer's event; the convertor to ElapsedEventHandler needs it.
        delegates.RegisterMethod(typeof(object), typeof(ElapsedEventArgs));
        delegates.RegisterMethod(typeof(int));
        delegates.RegisterMethod(typeof(Vector2));
        delegates.RegisterMethod(typeof(Node));
        delegates.RegisterMethod(typeof(InterfaceBehaviour), typeof(object));
        delegates.RegisterMethod(typeof(Node), typeof(object));
        delegates.RegisterMethod(typeof(SocketOpenOrClose));
        delegates.RegisterMethod(typeof(bool), typeof(string));
        delegates.RegisterMethod(typeof(long));
        delegates.RegisterMethod(typeof(bool), typeof(string), typeof(Sprite));
        delegates.RegisterMethod(typeof(long), typeof(long));
        delegates.RegisterMethod(typeof(VqAnimator));
        delegates.RegisterMethod(typeof(int), typeof(bool));
        delegates.RegisterMethod(typeof(EPetState));
        delegates.RegisterMethod(typeof(WindowData));
    }

    /// <summary>The last type is that of the result.</summary>
    private static void RegisterFunctions(DelegateManager delegates)
    {
        delegates.RegisterFunction(typeof(InterpretedObject), typeof(bool));
        // A single type is the result alone: this is Func<bool>, while the line above is
        // Func<InterpretedObject, bool>.
        delegates.RegisterFunction(typeof(bool));
        delegates.RegisterFunction(typeof(object), typeof(bool));
        delegates.RegisterFunction(typeof(UITool_Attribute), typeof(bool));
        delegates.RegisterFunction(typeof(int));
        // Two equal arguments and an int result are the shape of a comparison, which sorting asks
        // for.
        delegates.RegisterFunction(typeof(InterpretedObject), typeof(InterpretedObject), typeof(int));
        delegates.RegisterFunction(typeof(double), typeof(bool));
        delegates.RegisterFunction(typeof(int), typeof(bool));
        delegates.RegisterFunction(typeof(string), typeof(bool));
        delegates.RegisterFunction(typeof(InterpretedObject), typeof(long));
        delegates.RegisterFunction(typeof(string), typeof(byte[]));
        delegates.RegisterFunction(typeof(Node));
        delegates.RegisterFunction(typeof(Ranked), typeof(Ranked), typeof(int));
        // Message is the adaptor type and not IMessage itself, so it needs lines of its own.
        // RegisterMessages covers the compiled message classes, and those only as the argument of
        // an action.
        delegates.RegisterFunction(typeof(Message), typeof(bool));
        delegates.RegisterFunction(typeof(Message), typeof(Message), typeof(int));
        delegates.RegisterFunction(typeof(Message));
        delegates.RegisterFunction(typeof(Scene), typeof(bool));
        delegates.RegisterFunction(typeof(InterpretedObject), typeof(InterpretedObject));
        delegates.RegisterFunction(typeof(InterpretedObject), typeof(int));
        delegates.RegisterFunction(typeof(int), typeof(int), typeof(int));
        delegates.RegisterFunction(typeof(float));
        delegates.RegisterFunction(typeof(int), typeof(int));
        delegates.RegisterFunction(typeof(long), typeof(bool));
    }

    /// <summary>Callbacks with a name of their own. The engine's are plain actions and functions and need nothing here.</summary>
    private static void RegisterConvertors(DelegateManager delegates)
    {
        // Name takes the delegate type the game asks for, then the plain shape the interpreter
        // builds. For Predicate<int>, the callback arrives as Func<int, bool> and a Predicate<int>
        // is made that calls its Invoke. The compiler checks that the two signatures fit, but the
        // cast to the plain shape runs only when a callback is converted. Each plain shape used
        // here is also registered above; a new pair needs both.
        Name<Predicate<object>, Func<object, bool>>(act => act.Invoke);
        Name<Predicate<UITool_Attribute>, Func<UITool_Attribute, bool>>(act => act.Invoke);
        Name<IComponentOnClick.OnClickDelegete, Action>(act => act.Invoke);
        Name<IComponentOnSelect.OnSelectDelegete, Action>(act => act.Invoke);
        Name<Predicate<InterpretedObject>, Func<InterpretedObject, bool>>(act => act.Invoke);
        Name<Comparison<InterpretedObject>, Func<InterpretedObject, InterpretedObject, int>>(act => act.Invoke);
        Name<Predicate<double>, Func<double, bool>>(act => act.Invoke);
        Name<IDownButton.OnDragDelegete, Action>(act => act.Invoke);
        Name<IPointDrag.EventDelegate, Action<PointerEvent>>(act => act.Invoke);
        Name<Predicate<int>, Func<int, bool>>(act => act.Invoke);
        Name<ElapsedEventHandler, Action<object?, ElapsedEventArgs>>(act => act.Invoke);
        Name<Predicate<long>, Func<long, bool>>(act => act.Invoke);
        Name<Predicate<string>, Func<string, bool>>(act => act.Invoke);
        // The question mark exists for the compiler only: at run time this is the same
        // Func<string, byte[]> that RegisterFunctions registers.
        Name<Debugger_NetworkServer.OnReceiveMsg, Func<string, byte[]?>>(act => act.Invoke);
        Name<Comparison<Ranked>, Func<Ranked, Ranked, int>>(act => act.Invoke);
        Name<Predicate<Message>, Func<Message, bool>>(act => act.Invoke);
        Name<Comparison<Message>, Func<Message, Message, int>>(act => act.Invoke);
        Name<Predicate<Scene>, Func<Scene, bool>>(act => act.Invoke);
        Name<Comparison<int>, Func<int, int, int>>(act => act.Invoke);
        Name<FollowMaster.ChangeState, Action<EPetState>>(act => act.Invoke);
        Name<MobaGameLauncher.FrameUpdateHandler, Action>(act => act.Invoke);
        Name<MobaGameLauncher.ApplicationFocusHandler, Action<bool>>(act => act.Invoke);
        Name<OnDragHandle, Action<Vector2>>(act => act.Invoke);

        void Name<TNamed, TPlain>(Func<TPlain, TNamed> convert) where TNamed : Delegate where TPlain : Delegate =>
            delegates.RegisterConvertor(act => convert((TPlain)act));
    }
}
