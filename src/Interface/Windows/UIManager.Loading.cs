using System.Collections;
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class UIManager
{
    private readonly LoadsUnderWay _loads = new();

    /// <summary>Art in the editor is read file by file: the picture gets a chance in between.</summary>
    public bool LoadsInTurn { get; set; }

    public void LoadWindows(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (GetWindow(id) is { } known)
            {
                if (known.IsLoad) BDebug.Log("已经加载过并未卸载" + id, "red", LogType.UI);
            }
            else if (CreateWindow(id) is { } window)
            {
                _windowMap[id] = window;
                window.Load();
                if (window.IsLoad) _messages.HandOver(id, window.SendMessage);
            }
            else BDebug.Log("不存在UI:" + id, "red", LogType.UI);
        }
    }

    /// <param name="progress">All and done, after each window. One that can't be loaded counts as done.</param>
    public void AsyncLoadWindows(List<int> ids, Action<int, int>? progress = null)
    {
        int[] distinct = [.. ids.Distinct()];
        int done = 0;
        LoadsUnderWay.ReportUnknown(distinct.Where(id => GetClassData(id) is null));
        if (LoadsInTurn) IEnumeratorTool.StartRoutine(LoadInTurn(distinct, Count));
        else foreach (int id in distinct) BeginLoad(id, Count);

        void Count() => progress?.Invoke(distinct.Length, ++done);
    }

    public void UnLoadWindows(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (_windowMap.Remove(id, out AWindow? window)) End(window);
            else Log.Error($"不存在UI：{id}");
        }
    }

    private static void End(AWindow window)
    {
        if (window.IsLoad) window.Close();
        window.Destroy();
    }

    private IEnumerator LoadInTurn(int[] ids, Action whenDone)
    {
        foreach (int id in ids)
        {
            if (GetWindow(id) is null && GetClassData(id) is not null)
            {
                yield return null;
                yield return null;
            }
            BeginLoad(id, whenDone);
        }
    }

    private void BeginLoad(int id, Action whenDone)
    {
        if (_loads.Join(id, whenDone)) return;
        if (GetWindow(id) is null && GetClassData(id) is not null)
        {
            AWindow window = _windowMap[id] = CreateWindow(id)!;
            _loads.Begin(id, whenDone);
            window.AsyncLoad(() => Arrive(id, window));
            return;
        }
        if (GetWindow(id) is { IsLoad: true }) Log.Error("已经加载过并未卸载" + id);
        whenDone();
    }

    private void Arrive(int id, AWindow window)
    {
        _loads.End(id);
        if (!window.IsLoad) return;
        window.Transform.GetOrAdd<UIDepth>();
        _messages.HandOver(id, window.SendMessage);
    }
}
