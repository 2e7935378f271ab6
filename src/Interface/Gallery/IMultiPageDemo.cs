/*
 * Writes the touched button and the page index into a tip; the handler is attached before the
 * first tab is selected.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Three tabs that tell which one was touched.</summary>
public sealed class IMultiPageDemo
{
    public IMultiPageDemo(Node page)
    {
        IMultiPage tabs = page.Need<IMultiPage>("tabs");
        Text tip = page.Need<Text>("tabs/tip");
        tabs.OnPageChange = (button, index) => tip.text = $"touch {button?.Name} current index {index}";
        tabs.SelectedIndex = 0;
    }
}
