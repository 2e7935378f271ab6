/*
 * Hands out signals by key from one dictionary, creating each on the first request and returning
 * the same object afterwards.
 */
namespace Valley.Battle;

/// <summary>Signals by key, made on first request. A key belongs to one form of signal.</summary>
public sealed class SignalSet<T>
    where T : notnull
{
    private readonly Dictionary<T, object> _signalMap = [];

    public Signal? GetSignal(T key) => GetOrCreate<Signal>(key);

    public Signal<T1>? GetSignal<T1>(T key) => GetOrCreate<Signal<T1>>(key);

    public Signal<T1, T2>? GetSignal<T1, T2>(T key) => GetOrCreate<Signal<T1, T2>>(key);

    public Signal<T1, T2, T3>? GetSignal<T1, T2, T3>(T key) => GetOrCreate<Signal<T1, T2, T3>>(key);

    private TSignal? GetOrCreate<TSignal>(T key)
        where TSignal : class, new()
    {
        if (!_signalMap.TryGetValue(key, out object? signal))
        {
            signal = new TSignal();
            _signalMap.Add(key, signal);
        }
        // Null when the key was first requested in another form, such as without arguments and now
        // with one.
        return signal as TSignal;
    }
}
