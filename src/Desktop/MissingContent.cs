using System.Numerics;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>
/// Says in the window that the game can't start. Nothing packed can be relied on here, neither templates nor texts: it
/// is made by hand, in both languages.
/// </summary>
internal static class MissingContent
{
    private const string Words = "游戏文件损坏或缺失,请重新安装。\nThe game's files are damaged or missing. Please install it again.";

    public static void Show(string reason)
    {
        Node canvas = new("MissingContent");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        Node words = new("words", canvas);
        words.Add<Rect>().SizeDelta = new Vector2(1600, 600);
        Text text = words.Add<Text>();
        text.Size = 44;
        text.text = $"{Words}\n\n<size=26>{Markup.Escape(reason)}</size>";
    }
}
