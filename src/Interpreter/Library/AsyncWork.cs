namespace Valley.Interpreter;

/// <summary>The task of an "async" method of the module, and the steps that lead to its end.</summary>
internal abstract class AsyncWork
{
    public static AsyncWork Of(Type result) => (AsyncWork)Activator.CreateInstance(typeof(AsyncWork<>).MakeGenericType(result))!;

    /// <summary>The object that holds the method's variables and goes on where it waited.</summary>
    public InterpretedObject? Steps { get; set; }

    public abstract Task Task { get; }

    /// <summary>The same for methods that return a <see cref="ValueTask{TResult}"/>.</summary>
    public abstract object ValueTask { get; }

    public abstract void Finish(object? result);

    public abstract void Fail(Exception exception);
}

internal sealed class AsyncWork<T> : AsyncWork
{
    private readonly TaskCompletionSource<T?> _source = new();

    public override Task Task => _source.Task;

    public override object ValueTask => new ValueTask<T?>(_source.Task);

    public override void Finish(object? result) => _source.SetResult((T?)result);

    public override void Fail(Exception exception)
    {
        if (exception is OperationCanceledException cancelled) _source.SetCanceled(cancelled.CancellationToken);
        else _source.SetException(exception);
    }
}
