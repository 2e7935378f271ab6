/*
 * Lays out both teams for the result. InitRows must run first, since it creates the podium and
 * remembers where the groups stand; UpdatePlayerInfo then reads the lists that SetTeamInfo has
 * filled, places each group, adds missing rows and puts each hero on his point of the podium. Side
 * 0 is the player's own, whatever his camp. Rows are switched off rather than removed, so a later
 * battle with fewer players finds them again.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

public sealed partial class UIWidget_BattleOver
{
    /// <summary>
    /// Three winners stay so small that their staffs don't reach the wreath. Two alone are larger, and nearly alike: the
    /// loser of a duel is no smaller hero.
    /// </summary>
    private const float WinnersScale = 1.2f, DuelWinnersScale = 1.5f, DuelLosersScale = 1.25f;

    /// <summary>In a duel both stand a little further out, or the staff of so large a winner would touch the wreath.</summary>
    private const float DuelAside = 40;

    [TransformPath("subWinPodium/podium")] private readonly Node _podiumRoot = null!;
    [TransformPath("subWinPodium/podium/camera")] private readonly Camera _camera = null!;
    [TransformPath("subWinPodium/podium/ctrl_teamModel0")] private readonly Node _teamModel0 = null!;
    [TransformPath("subWinPodium/podium/ctrl_teamModel1")] private readonly Node _teamModel1 = null!;
    [TransformPath("subWinPodium/template")] private readonly Node _template = null!;
    [TransformPath("subWinPodium/team0")] private readonly RowLayout _team0 = null!;
    [TransformPath("subWinPodium/team1")] private readonly RowLayout _team1 = null!;

    /// <summary>The player's team, then the other.</summary>
    private readonly List<ResultRow>[] _playerGOList = [[], []];

    /// <summary>
    /// The places before anything has moved. GrowOwnSide slides the groups away, and PlaceGroup
    /// starts from these again, so shifts don't add up from battle to battle.
    /// </summary>
    private readonly Vector2[] _defaultSizes = new Vector2[2];
    private Podium _podium = null!;

    private RowLayout[] Groups => [_team0, _team1];

    private void InitRows()
    {
        _template.Active = false;
        _podium = new Podium(_podiumRoot, _camera);
        for (int side = 0; side < _defaultSizes.Length; side++) _defaultSizes[side] = Groups[side].Rect.AnchoredPosition;
    }

    /// <summary>
    /// Both sides need exactly one player; one against two is no duel.
    /// </summary>
    private bool IsDuel => _teamPlayerList.All(team => team.Count == 1);

    private void UpdatePlayerInfo()
    {
        // Stand only adds heroes, so those of an earlier showing have to go first.
        _podium.Clear();
        _podium.IsShown = true;
        Dictionary<int, List<EIconType>> honours = Honours.Of(_battleGameEndData);
        for (int side = 0; side < _playerGOList.Length; side++)
        {
            // Compares (side == 0) with HasWon: the own side has won if HasWon is true, the other
            // side if it is false.
            bool isWinner = side == 0 == HasWon;
            // In a duel the loser gets the layout of the winners too.
            PlaceGroup(side, BattleOverConst.teamShowInfo[isWinner || IsDuel ? 0 : 1]);
            // _myCamp is 0 or 1, so 1 - _myCamp is the other camp.
            List<PlayerBattleData> players = _teamPlayerList[side == 0 ? _myCamp : 1 - _myCamp];
            List<ResultRow> rows = _playerGOList[side];
            while (rows.Count < players.Count) rows.Add(new ResultRow(_template.Copy(Groups[side].Node)));
            for (int i = 0; i < rows.Count; i++)
            {
                rows[i].Root.Active = i < players.Count;
                if (i < players.Count) ShowRow(rows[i], side, i, players[i], honours[players[i].PlayerInfoData.Uid]);
                // Set at each showing, because GrowOwnSide leaves the rows of the own side at
                // another scale.
                rows[i].Scale = (IsDuel, isWinner) switch { (true, true) => DuelWinnersScale, (true, false) => DuelLosersScale, (_, true) => WinnersScale, _ => 1 };
            }
        }
    }

    /// <summary>
    /// The numbers of look are width, height and spacing, in this order.
    /// </summary>
    private void PlaceGroup(int side, float[] look)
    {
        Rect group = Groups[side].Rect;
        (group.SizeDelta, group.AnchoredPosition) = (new(look[0], look[1]), _defaultSizes[side] + new Vector2(!IsDuel ? 0 : side == 0 ? -DuelAside : DuelAside, 0));
        Groups[side].Spacing = look[2];
    }

    private void ShowRow(ResultRow row, int side, int index, PlayerBattleData deeds, List<EIconType> honours)
    {
        PlayerInfo player = deeds.PlayerInfoData;
        // Needs a node for each player of a side, named point0, point1 and so on.
        Node point = (side == 0 ? _teamModel0 : _teamModel1).Need($"point{index}");
        row.Show(deeds, isOwnSide: side == 0, isMvp: player.Uid == _battleGameEndData.MvpUid, honours);
        if (IsDuel) row.ShowPet(player, isOwnSide: side == 0);
        else row.HidePet();
        // Stand puts up the hero and returns where he is in the picture that all rows share, so
        // the row can cut out its own part.
        row.ShowHero(_podium.Picture, _podium.Stand(player, point, isWinner: side == 0 == HasWon));
        // A battle without a server has _goOn set and offers no friendship; nor do friends or the
        // player himself.
        bool isStranger = _goOn is null && player.Uid != Hub.mUserInfo.Uid && !Hub.FriendMgr.IsMyFriendByUID(player.Uid);
        row.OfferFriendship(isStranger ? () => Hub.FriendMgr.ReqAddFriend(player.Uid, EFriendFrom.Game, isShowTip: true) : null);
    }
}
