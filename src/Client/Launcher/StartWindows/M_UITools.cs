using Valley.Foundation;

namespace Valley.Client;

public static partial class M_UITools
{
    public static void AutoSetTransformPath(M_AWindow win)
    {
        if (win.Transform is null) return;
        ChildFields.Fill<M_TransformPath>(win, win.Transform,
            path => BDebug.LogError($"自动设置节点失败：{win.GetType().FullName} - {path}", LogType.UI),
            (type, path) => BDebug.LogError($"节点没有对应组件：type【{type}】 - {path}", LogType.UI));
    }
}
