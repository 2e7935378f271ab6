/*
 * Hands a window or widget to ChildFields.Fill with its own transform as the root, and logs
 * through two callbacks the paths for which no node or no fitting component was found.
 */
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Ties the fields of windows and widgets to the children of their templates.</summary>
public static partial class UITools
{
    public static void AutoSetTransformPath(AWindow win)
    {
        // For a published window GetType would name the class of the object that stands for it, so
        // the name in the log comes from ClassOf.
        string name = HotfixTypeHelper.ClassOf(win).FullName!;
        ChildFields.Fill<TransformPath>(win, win.Transform,
            path => BDebug.LogError($"自动设置节点失败：{name} - {path}", LogType.UI),
            (type, path) => BDebug.LogError($"节点没有对应组件：type【{type}】 - {path}", LogType.UI));
    }

    public static void AutoSetTransforPathFromWidget(WidgetWindow win)
    {
        string name = HotfixTypeHelper.ClassOf(win).FullName!, root = win.Transform.Name;
        ChildFields.Fill<TransformPath>(win, win.Transform,
            path => BDebug.LogError($"自动设置节点失败：{name} - {path} - {root}", LogType.UI),
            (type, path) => BDebug.LogError($"节点没有对应组件：type【{type}】 - {path} - {root}", LogType.UI));
    }
}
