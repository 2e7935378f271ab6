/*
 * Checks what happens when the server's answer comes after the player has moved on to another
 * window. The class puts itself in as Gateway.Link and keeps the latest request in _answer instead
 * of passing it on. A test first makes the request, then changes or inspects the windows, and only
 * then runs _answer, which lets the played server reply.
 */
using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class LateAnswerTests : LobbyWindowTest, IGatewayLink
{
    /// <summary>
    /// Attribute arguments cannot hold delegates, so the theory passes a key and finds the request
    /// here. Each entry must send a request, or _answer stays null and the test fails.
    /// </summary>
    private static readonly Dictionary<string, Action> _wishes = new()
    {
        ["another pet"] = () => Hub.petDateMgr.SendMsg_ChangePetId(1002),
        ["a pet's look"] = () => Hub.petDateMgr.SendMsg_ChangedSkin(1001, 102),
        ["a pet's level"] = () => Hub.petDateMgr.SendMsg_ChangeLv(1001),
        ["another look"] = () => Hub.ChooseHeroData.ReqEquipHeroSkin(1001, 101),
        ["another name"] = () => Hub.personalDateMgr.SendMsg_ChangedName("Anna", () => { }),
        ["another map"] = () => Hub.dungeonMgr.MapChanged(2),
        ["another hero"] = () => Hub.ChooseHeroData.ReqSelectHero(1002),
        ["a hero's level"] = () => Hub.ChooseHeroData.ReqUpgradeHero(1001),
    };

    /// <summary>
    /// The link that the base constructor set up; it does the answering once a request is let
    /// through.
    /// </summary>
    private readonly IGatewayLink _player;
    private Action? _answer;

    /// <summary>
    /// The right side of the tuple is evaluated before anything is assigned, so _player receives
    /// the old link and not this one. The base Dispose puts back the link from before the test.
    /// </summary>
    public LateAnswerTests() : base("Window/500") => (_player, Gateway.Link) = (Gateway.Link, this);

    /// <param name="way">What he presses one after another; the last press asks the server.</param>
    [Theory]
    [InlineData(Windows.ChooseHero, "ctrl_subwindow/subwindow_Attr/ctrl_Level/btn_Select")]
    [InlineData(Windows.Main, "ctrl_brode/ranking_Button")]
    [InlineData(Windows.PetSelectUi, "PetList/PageList/ViewPort/Content/1", "Sub_SkillAndSkin/Select")]
    public void Whoever_has_gone_on_to_the_store_is_not_called_back_by_an_answer(Windows window, params string[] way)
    {
        if (UIManager.Inst.GetWindow(window)!.IsClose) UIManager.Inst.ShowWindow(window);
        foreach (string button in way) Press(UIManager.Inst.GetWindow(window)!.Transform, button);
        // Kept apart because any request sent while the store opens would overwrite _answer.
        Action late = _answer!;
        Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.None);
        late();
        // The store must still be open and the main window still closed after the late answer.
        Assert.Equal((false, true), (UIManager.Inst.GetWindow(Windows.Store)!.IsClose, UIManager.Inst.GetWindow(Windows.Main)!.IsClose));
    }

    /// <summary>He has left the page on which he asked, and is where the change shows.</summary>
    [Theory]
    [InlineData(Windows.Main, "another pet")]
    [InlineData(Windows.Main, "another look")]
    [InlineData(Windows.Main, "another name")]
    [InlineData(Windows.Dungeon, "another map")]
    [InlineData(Windows.PetSelectUi, "another pet")]
    [InlineData(Windows.PetSelectUi, "a pet's look")]
    [InlineData(Windows.PetSelectUi, "a pet's level")]
    [InlineData(Windows.ChooseHero, "another hero")]
    [InlineData(Windows.HeroList, "another hero")]
    [InlineData(Windows.HeroList, "a hero's level")]
    public void What_an_answer_changes_is_seen_where_the_player_is_by_then(Windows window, string wish)
    {
        if (UIManager.Inst.GetWindow(window)!.IsClose) UIManager.Inst.ShowWindow(window);
        RunFrames(2);
        string before = Seen(window);
        _wishes[wish]();
        _answer!();
        RunFrames(2);
        string after = Seen(window);
        Assert.NotEqual(before, after);
        // A full renewal draws the windows again from the data. If the text then differs from what
        // the answer alone produced, the answer had left something stale on the page.
        UIManager.Inst.RenewWindows();
        RunFrames(2);
        Assert.Equal(Seen(window), after);
    }

    /// <summary>Names, words and models.</summary>
    private static string Seen(Windows window)
    {
        return string.Join('\n', All(UIManager.Inst.GetWindow(window)!.Transform));

        // An inactive node yields nothing and hides its whole subtree, so only what is shown is
        // compared. A node without a Text still gives its name, which is how a changed model is
        // noticed.
        static IEnumerable<string> All(Node node) => node.Active ? [$"{node.Name} {node.Get<Text>()?.text}", .. node.Children.SelectMany(All)] : [];
    }

    /// <summary>
    /// Nothing is sent here. Only the last request is kept, and its reply runs when the test calls
    /// _answer.
    /// </summary>
    void IGatewayLink.Request(string route, byte[] body, Action<byte[]?> reply) => _answer = () => _player.Request(route, body, reply);

    /// <summary>
    /// Registrations made while this link is in place are dropped, so the tests work with replies
    /// only.
    /// </summary>
    void IGatewayLink.Listen(string route, Action<byte[]?> handler) { }

    void IGatewayLink.Forget(string route) { }
}
