/*
 * Hosts the developers' pages and a command line. Init builds the pages and ties the tabs, the
 * buttons and the input field to their actions; Open then shows the first page. Typed commands and
 * those of the pages all go through ReqGMCommit, while the two check buttons run TableReports on
 * this side without a command.
 */
using CsMsg;
using Valley.Engine;

namespace Valley.Client;

/// <summary>For those who make the game: gives the player things, sends commands to the server, checks the tables.</summary>
[UI(Windows.GMPanel, "Windows/GMPanel/Window_GMPanel")]
public sealed class Window_GMPanel(string path) : AWindow(path)
{
    [TransformPath("sv_Tab/Viewport/Content")] private readonly Node _content = null!;
    [TransformPath("ctrl_subwindow/subwindow_AddItem")] private readonly Node _itemPage = null!;
    [TransformPath("ctrl_subwindow/subwindow_AddResource")] private readonly Node _resourcePage = null!;
    [TransformPath("ctrl_CMD/input_CMD")] private readonly InputField _commandInput = null!;
    [TransformPath("ctrl_CMD/btn_Input")] private readonly IButton _inputButton = null!;
    [TransformPath("ctrl_CMD/btn_Check")] private readonly IButton _checkButton = null!;
    [TransformPath("ctrl_CMD/btn_CheckTranslete")] private readonly IButton _translationButton = null!;
    [TransformPath("img_BG/btn_Close")] private readonly IButton _closeButton = null!;

    private SubWindow[] _pages = [];

    /// <summary>The server answers with what changes.</summary>
    public static void ReqGMCommit(string command)
    {
        // The command goes out as it is, without a check here. The toast shows that it was sent,
        // not that the server has carried it out; it is escaped there so that typed markup is
        // shown as text.
        Gateway.Send(new c2s_info_main_gmCommit { Gm = command });
        Popups.Toast(Markup.Escape(command), InterfaceSound.Notice);
    }

    public override void Init()
    {
        base.Init();
        // The order must be that of the tab buttons under _content, for page i is opened by child
        // i. A new page needs a button at the same place.
        _pages = [new Subwindow_AddItem(_itemPage), new SubWindow_AddResource(_resourcePage)];
        for (int i = 0; i < _pages.Length; i++)
        {
            // A for loop has one variable for all its rounds. Without this copy both buttons would
            // ask for page 2, which doesn't exist, as i is 2 after the loop.
            int tab = i;
            _pages[i].Init();
            _content.Children[i].Need<IButton>().onClick.AddListener(() => OnOpenSubWindow(tab));
        }
        _inputButton.onClick.AddListener(SendTyped);
        _commandInput.Submitted.AddListener(_ => SendTyped());
        _checkButton.onClick.AddListener(TableReports.CheckResources);
        _translationButton.onClick.AddListener(TableReports.CheckTexts);
        _closeButton.onClick.AddListener(BackTrack);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        OnOpenSubWindow(0);
    }

    /// <summary>
    /// Serves the button and the input's own submit. An empty field sends nothing, and clearing it
    /// keeps a second press from sending the same command again.
    /// </summary>
    private void SendTyped()
    {
        if (_commandInput.text != "") ReqGMCommit(_commandInput.text);
        _commandInput.text = "";
    }

    private void OnOpenSubWindow(int shown) => SubWindow.ShowOnly(_pages[shown], _pages);
}
