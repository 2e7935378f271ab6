/*
 * Listens to Log.Written from construction until Dispose, without which it would go on collecting;
 * Errors is the live list and stays readable afterwards.
 */
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>Keeps the errors that are logged while it lives.</summary>
internal sealed class LogCatcher : IDisposable
{
    private readonly List<string> _errors = [];

    public LogCatcher() => Log.Written += Catch;

    public IReadOnlyList<string> Errors => _errors;

    public void Dispose() => Log.Written -= Catch;

    private void Catch(LogLine line)
    {
        if (line.Level == LogLevel.Error)
        {
            _errors.Add(line.Text);
        }
    }
}
