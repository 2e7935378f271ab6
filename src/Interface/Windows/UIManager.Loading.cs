using System.Collections;
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class UIManager
{
    /// <summary>Art in the editor is read file by file: the picture gets a chance in between.</summary>
    public bool LoadsInTurn { get; set; }

    public void LoadWindows(params ReadOnlySpan<int> ids) => _loader.Load(ids);

    /// <param name="progress">All and done, after each window. One that can't be loaded counts as done.</param>
    public void AsyncLoadWindows(List<int> ids, Action<int, int>? progress = null)
    {
        int[] distinct = [.. ids.Distinct()];
        int done = 0;
        _loader.ReportUnknown(distinct);
        if (LoadsInTurn) IEnumeratorTool.StartRoutine(LoadInTurn(distinct, Count));
        else foreach (int id in distinct) _loader.Begin(id, Count);

        void Count() => progress?.Invoke(distinct.Length, ++done);
    }

    public void UnLoadWindows(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (_loader.Known.Remove(id, out AWindow? window)) End(window);
            else Log.Error($"不存在UI：{id}");
        }
    }

    private static void End(AWindow window)
    {
        if (window.IsLoad) Foreign.Run(window.Close);
        window.Destroy();
    }

    private IEnumerator LoadInTurn(int[] ids, Action whenDone)
    {
        foreach (int id in ids)
        {
            if (_loader.IsNew(id))
            {
                yield return null;
                yield return null;
            }
            _loader.Begin(id, whenDone);
        }
    }
}
