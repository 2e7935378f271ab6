/*
 * Makes a published enumerator usable as a compiled IEnumerator<object>. The caller drives it in
 * the usual order: MoveNext, then Current, and Dispose at the end. Each step is passed by name to
 * the interpreted object, with a second, full name for members that are implemented explicitly.
 */
using System.Collections;
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Lets a published enumerator run as a routine of the game.</summary>
public sealed class RoutineAdapter : CrossBindingAdaptor
{
    public override Type? BaseType => null;

    public override Type[] BaseTypes => [typeof(IEnumerator<object>), typeof(IEnumerator), typeof(IDisposable)];

    public override Type BridgeType => typeof(Adaptor);

    public override object CreateBridge(InterpreterDomain domain, InterpretedObject instance) => new Adaptor(new Bridge(domain, instance));

    public sealed class Adaptor : IEnumerator<object?>, ICrossBound
    {
        // What the compiler makes of "yield" has these two under their full names only.
        private const string ExplicitCurrent = "System.Collections.IEnumerator.get_Current", ExplicitDispose = "System.IDisposable.Dispose";

        private readonly Bridge _bridge;

        internal Adaptor(Bridge bridge) => _bridge = bridge;

        public InterpretedObject Instance => _bridge.Instance;

        /// <summary>
        /// This one property fulfils both the generic and the plain interface. The short name is
        /// looked up first, because a handwritten enumerator may have a public Current.
        /// </summary>
        public object? Current => _bridge.Ask<object>(_bridge.Has("get_Current", 0) ? "get_Current" : ExplicitCurrent);

        public bool MoveNext() => _bridge.Ask<bool>(nameof(MoveNext));

        public void Reset() => _bridge.Run(nameof(Reset));

        public void Dispose()
        {
            // Run tells whether the method was found, so just one of the two names is carried out.
            if (!_bridge.Run(nameof(Dispose))) _bridge.Run(ExplicitDispose);
        }

        public override string ToString() => _bridge.TextOf();
    }
}
