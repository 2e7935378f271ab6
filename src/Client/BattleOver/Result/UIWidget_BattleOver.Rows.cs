using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

public sealed partial class UIWidget_BattleOver
{
    private const float WinnersScale = 1.3f;

    [TransformPath("subWinPodium/podium")] private readonly Node podiumRoot = null!;
    [TransformPath("subWinPodium/podium/camera")] private readonly Camera camera = null!;
    [TransformPath("subWinPodium/podium/ctrl_teamModel0")] private readonly Node ctrl_teamModel0 = null!;
    [TransformPath("subWinPodium/podium/ctrl_teamModel1")] private readonly Node ctrl_teamModel1 = null!;
    [TransformPath("subWinPodium/template")] private readonly Node template = null!;
    [TransformPath("subWinPodium/team0")] private readonly RowLayout team0 = null!;
    [TransformPath("subWinPodium/team1")] private readonly RowLayout team1 = null!;

    /// <summary>The player's team, then the other.</summary>
    private readonly List<ResultRow>[] playerGOList = [[], []];

    private readonly Vector2[] defaultV2 = new Vector2[2];
    private Podium podium = null!;

    private RowLayout[] Groups => [team0, team1];

    private void InitRows()
    {
        template.Active = false;
        podium = new Podium(podiumRoot, camera);
        for (int side = 0; side < defaultV2.Length; side++) defaultV2[side] = Groups[side].Rect.AnchoredPosition;
    }

    private void UpdatePlayerInfo()
    {
        podium.Clear();
        podium.IsShown = true;
        Dictionary<int, List<EIconType>> honours = Honours.Of(battleGameEndData);
        for (int side = 0; side < playerGOList.Length; side++)
        {
            bool isWinner = side == 0 == HasWon;
            PlaceGroup(side, BattleOverConst.teamShowInfo[isWinner ? 0 : 1]);
            List<PlayerBattleData> players = teamPlayerList[side == 0 ? myCamp : 1 - myCamp];
            List<ResultRow> rows = playerGOList[side];
            while (rows.Count < players.Count) rows.Add(new ResultRow(template.Copy(Groups[side].Node)));
            for (int i = 0; i < rows.Count; i++)
            {
                rows[i].Root.Active = i < players.Count;
                if (i < players.Count) ShowRow(rows[i], side, i, players[i].PlayerInfoData, honours[players[i].PlayerInfoData.Uid]);
                rows[i].Scale = isWinner ? WinnersScale : 1;
            }
        }
    }

    private void PlaceGroup(int side, float[] look)
    {
        Rect group = Groups[side].Rect;
        (group.SizeDelta, group.AnchoredPosition) = (new(look[0], look[1]), defaultV2[side]);
        Groups[side].Spacing = look[2];
    }

    private void ShowRow(ResultRow row, int side, int index, PlayerInfo player, List<EIconType> honours)
    {
        Node point = (side == 0 ? ctrl_teamModel0 : ctrl_teamModel1).Find($"point{index}")!;
        row.Show(player, isOwnSide: side == 0, isMvp: player.Uid == battleGameEndData.MvpUid, honours);
        row.ShowHero(podium.Picture, podium.Stand(player, point));
        bool isStranger = goOn is null && player.Uid != Hub.mUserInfo.Uid && !Hub.FriendMgr.IsMyFriendByUID(player.Uid);
        row.OfferFriendship(isStranger ? () => Hub.FriendMgr.ReqAddFriend(player.Uid, EFriendFrom.Game, isShowTip: true) : null);
    }
}
