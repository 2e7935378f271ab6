/*
 * Replaces the text of the clipboard with the given string, through the engine.
 */
using Valley.Engine;

namespace Valley.Client;

public static class DWRQ_Clipboard
{
    public static void CopyToClipboard(string input) => Clipboard.Text = input;
}
