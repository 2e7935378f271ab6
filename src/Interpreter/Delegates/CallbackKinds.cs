namespace Valley.Interpreter;

internal sealed class ActionCallback : Callback
{
    public void Run() => Call();
}

internal sealed class ActionCallback<A> : Callback
{
    public void Run(A a) => Call(a);
}

internal sealed class ActionCallback<A, B> : Callback
{
    public void Run(A a, B b) => Call(a, b);
}

internal sealed class ActionCallback<A, B, C> : Callback
{
    public void Run(A a, B b, C c) => Call(a, b, c);
}

internal sealed class ActionCallback<A, B, C, D> : Callback
{
    public void Run(A a, B b, C c, D d) => Call(a, b, c, d);
}

internal sealed class FuncCallback<TResult> : Callback
{
    public TResult Run() => Get<TResult>();
}

internal sealed class FuncCallback<A, TResult> : Callback
{
    public TResult Run(A a) => Get<TResult>(a);
}

internal sealed class FuncCallback<A, B, TResult> : Callback
{
    public TResult Run(A a, B b) => Get<TResult>(a, b);
}

internal sealed class FuncCallback<A, B, C, TResult> : Callback
{
    public TResult Run(A a, B b, C c) => Get<TResult>(a, b, c);
}

internal sealed class FuncCallback<A, B, C, D, TResult> : Callback
{
    public TResult Run(A a, B b, C c, D d) => Get<TResult>(a, b, c, d);
}
