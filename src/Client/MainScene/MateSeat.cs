/*
 * Draws one of three states for a seat and switches between them in Refresh: a mate with his
 * model, sign and menu, an invited player whose answer is awaited, or an offer to invite somebody.
 * Which of them applies is read from the shared main scene manager by seat number, so a change
 * there becomes visible with the next Refresh. Init has to run first, since it makes the sign and
 * the pending invitation that the other methods use. Opened menus, kicks and withdrawn invitations
 * are handed to the owner through callbacks.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// A seat beside the player: a mate with a menu of what can be done with him, or somebody who has been invited, or the
/// way to invite somebody.
/// </summary>
public sealed class MateSeat(Node transform, int seat, SeatModels models) : SubWindow(transform)
{
    [TransformPath("btn_Player")] private readonly IButton _playerButton = null!;
    [TransformPath("ctrl_PlayerState")] private readonly Node _playerState = null!;
    [TransformPath("addPerson")] private readonly IButton _addPerson = null!;
    [TransformPath("bubblingbox")] private readonly IButton _speechBubble = null!;
    [TransformPath("bubblingbox/nameTex")] private readonly Text _suggested = null!;
    [TransformPath("ctrl_Option")] private readonly Node _option = null!;
    [TransformPath("ctrl_Option/operation")] private readonly Node _operation = null!;
    [TransformPath("ctrl_Option/heros")] private readonly Node _heroRoot = null!;
    [TransformPath("ctrl_Option/heros/PageList")] private readonly IPageList _pageList = null!;

    private MemberSign _sign = null!;
    private PendingInvitation _pending = null!;

    /// <summary>The friend who is offered for this seat; empty when there is none.</summary>
    public string Suggested
    {
        get;
        // The field keeps the raw name and the label gets the escaped one, so the name can still
        // be compared with a friend's nickname.
        private set => _suggested.text = Markup.Escape(field = value);
    } = "";

    /// <summary>Raised when the menu opens.</summary>
    public Action<MateSeat>? MenuOpened { get; set; }

    /// <summary>
    /// Raised by a menu button that ends the menu and by the choice of a hero; CloseMenu does not
    /// raise it.
    /// </summary>
    public Action? MenuClosed { get; set; }

    public Action<TeamInfo.TeamItem>? Kick { get; set; }

    /// <summary>The invited player is no longer wanted.</summary>
    public Action<int>? TakeBack { get; set; }

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    /// <param name="shadow">Shown while somebody has been invited.</param>
    public void Init(Node shadow)
    {
        Init();
        _sign = new MemberSign(_playerState);
        // TakeBack is looked up when the button is pressed, so it may be set or changed after
        // Init.
        _pending = new PendingInvitation(shadow, uid => TakeBack?.Invoke(uid));
        foreach (IButton invite in (IButton[])[_addPerson, _speechBubble]) invite.onClick.AddListener(() => Team.OpenInviteWin(seat));
        PointUpDownListener.Get(_playerButton.Node).OnDragHandler = drag => models.Turn(seat, drag);
    }

    /// <param name="suggestion">A friend who could sit here.</param>
    public void Refresh(Func<string> suggestion)
    {
        CloseMenu();
        // ShowMate adds a listener that holds one mate, so without this a press would also open
        // the menu for those shown before.
        _playerButton.onClick.RemoveAllListeners();
        TeamInfo.TeamItem? mate = Team.teamInfo.InSeat(seat);
        _playerButton.Node.Active = mate is not null;
        if (mate is not null)
        {
            ShowMate(mate);
            return;
        }
        models.Remove(seat);
        _sign.Hide();
        if (Team.addPersonUIDArr[seat] == MainSceneMgr.Nobody) Offer(suggestion());
        else Await();
    }

    /// <summary>His looks, his name or what he is doing has changed.</summary>
    public void Follow(TeamInfo.TeamItem mate)
    {
        _sign.Show(mate, Team.teamInfo.Leads(mate));
        models.Show(mate.skinId, seat);
        models.PlaceOver(seat, _playerState.Rect!);
    }

    /// <summary>
    /// After a Refresh the add button is active just while the seat is on offer, so a seat with a
    /// mate or an awaited player ignores this.
    /// </summary>
    public void Suggest(Func<string> suggestion)
    {
        if (_addPerson.Node.Active) Offer(suggestion());
    }

    public void ForgetSuggestion() => Suggested = "";

    public void CloseMenu() => _option.Active = false;

    private void ShowMate(TeamInfo.TeamItem mate)
    {
        HideOffer();
        _pending.Hide();
        Follow(mate);
        _playerButton.onClick.AddListener(() => OpenMenu(mate));
    }

    private void Offer(string friend)
    {
        _pending.Hide();
        _addPerson.Node.Active = true;
        Suggested = friend;
        _speechBubble.Node.Active = friend.Length > 0;
    }

    private void Await()
    {
        HideOffer();
        _pending.Show(Team.addPersonNameArr[seat], Team.addPersonUIDArr[seat]);
    }

    private void HideOffer()
    {
        ForgetSuggestion();
        _addPerson.Node.Active = _speechBubble.Node.Active = false;
    }

    private void OpenMenu(TeamInfo.TeamItem mate)
    {
        Offer("playdateBtn", () => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserInfo)?.Show(mate.uid));
        // This entry leaves the menu open, because the list of heroes replaces the buttons inside
        // it once the request's callback runs.
        Offer("recommendBtn", () => Team.SendMsg_GetUserHeros(mate.uid, () =>
        {
            // The whole team may have been told anew meanwhile.
            if (Team.teamInfo.InSeat(seat) is { } now && now.uid == mate.uid) ShowHeroes(now);
        }), isLast: false);
        Offer("kickBtn", () => Kick?.Invoke(mate));
        _operation.Need("kickBtn").Active = Team.teamInfo.isMyHouse;
        _heroRoot.Active = false;
        _operation.Active = true;
        // The owner closes the menus of both seats in this callback, this one included, so the
        // option node is activated after it.
        MenuOpened?.Invoke(this);
        _option.Active = true;
    }

    /// <summary>
    /// With isLast the owner is told of the close before the action runs. Old listeners go first,
    /// since the buttons are wired again at every opening.
    /// </summary>
    private void Offer(string button, Action action, bool isLast = true)
    {
        IComponentOnClick click = _operation.Need<IButton>(button).onClick;
        click.RemoveAllListeners();
        if (isLast) click.AddListener(() => MenuClosed?.Invoke());
        click.AddListener(action);
    }

    private void ShowHeroes(TeamInfo.TeamItem mate)
    {
        BDebug.Log($"英雄数量 {mate.userHeros.Count}", LogType.UI);
        _operation.Active = false;
        _heroRoot.Active = true;
        _pageList.Data(mate.userHeros.Count, MainSceneMgr.heroItemPath, (index, cell) =>
        {
            int hero = mate.userHeros[index].heroId;
            IButton button = cell.Need<IButton>("btn_Hero");
            button.Need<Image>().Sprite = ChooseHeroMgr.HeroPicture(hero);
            button.onClick.SetListener(() =>
            {
                Team.SendMsg_RecommendHero(mate.uid, hero);
                MenuClosed?.Invoke();
            });
        });
    }
}
