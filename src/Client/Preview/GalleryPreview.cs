/*
 * Loads three pop-ups and the gallery window, then shows that window with the wanted page in its
 * opening message. All of it runs inside the callback given to BareStart.Open.
 */
namespace Valley.Client;

/// <summary>Opens the gallery of controls.</summary>
public static class GalleryPreview
{
    public const string Root = "Gallery";

    private static readonly int[] _popups = [(int)WidgetEnum.SingleSelect, (int)WidgetEnum.DoubleSelect, (int)WidgetEnum.Tips];

    /// <param name="what">"Gallery", or "Gallery/" and the name of a page.</param>
    public static void Open(string what) => BareStart.Open(() => Show(what));

    private static void Show(string what)
    {
        UIWidgetManager.Inst.LoadWidget(_popups);
        UIManager.Inst.LoadWindows(Window_Gallery.Number);
        WindowData first = WindowData.Create("");
        // Root has 7 letters, so "Gallery/Buttons" is cut from place 8 and gives "Buttons"; plain
        // "Gallery" adds no name.
        if (what.Length > Root.Length) first.AddData(Window_Gallery.FirstPage, what[(Root.Length + 1)..]);
        UIManager.Inst.ShowWindow(Window_Gallery.Number, data: first);
    }
}
