using System.Collections;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class RoutineNumberTests : IRoutineRunner, IDisposable
{
    private readonly List<string> _seen = [];

    public RoutineNumberTests()
    {
        IEnumeratorTool.inst = this;
        IEnumeratorTool.Update();
    }

    public void Dispose() => IEnumeratorTool.inst = null;

    IPending IRoutineRunner.Start(IEnumerator steps)
    {
        steps.MoveNext();
        return new Started();
    }

    void IRoutineRunner.Stop(IPending routine) => _seen.Add("stopped");

    void IRoutineRunner.StopAll() => _seen.Add("all stopped");

    [Fact]
    public void RoutineStoppedBeforeItsFrameNeverStarts()
    {
        int first = IEnumeratorTool.StartRoutine(Steps("first"));
        int second = IEnumeratorTool.StartRoutine(Steps("second"));
        IEnumeratorTool.StopRoutineImmediately(first);
        Assert.Equal(first + 1, second);
        IEnumeratorTool.Update();
        IEnumeratorTool.StopRoutine(second);
        IEnumeratorTool.Update();
        Assert.Equal(["second", "stopped"], _seen);
        Assert.False(IEnumeratorTool.GetRoutineRunningStateById(second));
    }

    [Fact]
    public void WhatStartsAfterStoppingAllKeepsRunning()
    {
        IEnumeratorTool.StopAllRoutines();
        IEnumeratorTool.StartRoutine(Steps("new"));
        IEnumeratorTool.Update();
        Assert.Equal(["all stopped", "new"], _seen);
    }

    [Fact]
    public void ActionsOfOtherThreadsKeepTheirOrder()
    {
        Thread other = new(() =>
        {
            IEnumeratorTool.ExecAction(() => _seen.Add("one a frame 1"));
            IEnumeratorTool.ExecAction(() => _seen.Add("one a frame 2"));
            IEnumeratorTool.ExecActionImmediately(() => IEnumeratorTool.ExecActionImmediately(() => _seen.Add("inner")), () => _seen.Add("callback"));
        });
        other.Start();
        other.Join();
        IEnumeratorTool.Update();
        Assert.Equal(["callback", "inner", "one a frame 1"], _seen);
        IEnumeratorTool.Update();
        Assert.Equal("one a frame 2", _seen[^1]);
    }

    private IEnumerator Steps(string name)
    {
        _seen.Add(name);
        yield return null;
    }

    private sealed class Started : IPending
    {
        public bool IsDone => false;
    }
}
