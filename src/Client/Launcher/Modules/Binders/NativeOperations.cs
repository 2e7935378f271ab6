/*
 * Replaces constructors, getters and methods of one type with compiled delegates. Each helper
 * finds the member by reflection once, at registration, and hands the domain a redirection that
 * reads the arguments, runs the delegate and gives back the result. The delegate's parameter types
 * therefore do two jobs: they choose the overload and say how to read the arguments.
 */
using Valley.Interpreter;

namespace Valley.Client;

/// <summary>Has operations on small values done here when published code asks for them: interpreted, they would cost a call by reflection each.</summary>
internal readonly struct NativeOperations(InterpreterDomain domain, Type type)
{
    /// <summary>
    /// The parameter types must match a public constructor exactly, or the lookup finds null.
    /// </summary>
    public void Make<A, B, T>(Func<A, B, T> make) => domain.Redirect(type.GetConstructor([typeof(A), typeof(B)])!, (in call) =>
    {
        // Counting from the end skips the variable, if there is one. With two arguments, first is
        // 0; with a variable before them Count is 3, first is 1 and the values are read at 1 and
        // 2.
        int first = call.Count - 2;
        Give(call, first, make(call.Get<A>(first), call.Get<B>(first + 1)));
    });

    public void Make<A, B, C, T>(Func<A, B, C, T> make) => domain.Redirect(type.GetConstructor([typeof(A), typeof(B), typeof(C)])!, (in call) =>
    {
        int first = call.Count - 3;
        Give(call, first, make(call.Get<A>(first), call.Get<B>(first + 1), call.Get<C>(first + 2)));
    });

    public void Make<A, B, C, D, T>(Func<A, B, C, D, T> make) =>
        domain.Redirect(type.GetConstructor([typeof(A), typeof(B), typeof(C), typeof(D)])!, (in call) =>
        {
            int first = call.Count - 4;
            Give(call, first, make(call.Get<A>(first), call.Get<B>(first + 1), call.Get<C>(first + 2), call.Get<D>(first + 3)));
        });

    /// <summary>A constant.</summary>
    public void Get<T>(string name, T value) => domain.Redirect(type.GetProperty(name)!.GetMethod!, (in call) => call.Return(value));

    /// <summary>What a value says of itself.</summary>
    public void Ask<T, TResult>(string name, Func<T, TResult> work) =>
        domain.Redirect(type.GetMethod(name, [])!, (in call) => call.Return(work(call.Get<T>(0))));

    /// <summary>
    /// For static methods, whose arguments start at 0. In Ask that place holds the value itself.
    /// </summary>
    public void Do<A, TResult>(string name, Func<A, TResult> work) =>
        domain.Redirect(type.GetMethod(name, [typeof(A)])!, (in call) => call.Return(work(call.Get<A>(0))));

    public void Do<A, B, TResult>(string name, Func<A, B, TResult> work) =>
        domain.Redirect(type.GetMethod(name, [typeof(A), typeof(B)])!, (in call) => call.Return(work(call.Get<A>(0), call.Get<B>(1))));

    public void Do<A, B, C, TResult>(string name, Func<A, B, C, TResult> work) =>
        domain.Redirect(type.GetMethod(name, [typeof(A), typeof(B), typeof(C)])!,
            (in call) => call.Return(work(call.Get<A>(0), call.Get<B>(1), call.Get<C>(2))));

    /// <summary>A constructor may be called on a variable, which then comes before what it takes.</summary>
    private static void Give<T>(in NativeCall call, int first, T made)
    {
        // At 0 there is no variable, so the new value is the result of the call; otherwise it is
        // written into the variable.
        if (first == 0) call.Return(made);
        else call.Set(0, made);
    }
}
