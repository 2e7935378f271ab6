/*
 * Fills the versus part of the loading window from the start data of a battle, or shows the valley
 * picture when there is none. ShowTeams picks the goal picture and the player's own side, then
 * calls ShowTeam once for each side. That lays out the row by the number of players and hands each
 * card in use to ShowPlayer.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class UIWidget_BattleLoad
{
    /// <summary>Rows of `Copyattribute`.</summary>
    private const int ThreeLanes = 11, Duel = 12;

    [TransformPath("sub_LoadScene/versus/goal")] private readonly Image _goal = null!;

    /// <summary>Nobody faces the player of a battle without teams: it shows the valley instead.</summary>
    private void ShowTeams(BattleStart? start)
    {
        // Both states are set on each call, so a window shown before with teams can be shown again
        // without them, and the other way round.
        _valley.Active = start is null;
        _versus.Active = _left.Node.Active = _right.Node.Active = start is not null;
        if (start is null) return;
        ShowGoal(start.PlayerInfos.Count > 2 ? ThreeLanes : Duel);
        // As in the battle, the player's own side is blue and on the left.
        ECamp own = start.PlayerInfos.Exists(player => player.Uid == start.UserId && player.Camp == (int)ECamp.ERed) ? ECamp.ERed : ECamp.EBlue;
        ShowTeam(_left, start, own);
        ShowTeam(_right, start, CampTool.GetEnemyCamp(own));
    }

    /// <summary>What a map is fought for.</summary>
    private void ShowGoal(int map)
    {
        _goal.Sprite = AnalysisInTranslate.GetResourceObj(DungeonMgr.AttributesOrUnknown(map).Translatetxt) as Sprite;
        _goal.SetNativeSize();
    }

    /// <summary>
    /// With no players or more than three, padding and spacing stay as they were. The cards are p1,
    /// p2 and so on, and the loop ends at the first number that has no node, so players beyond the
    /// last card aren't shown. With two players and three cards, p1 and p2 are filled and p3 is
    /// hidden.
    /// </summary>
    private static void ShowTeam(RowLayout team, BattleStart start, ECamp camp)
    {
        PlayerInfo[] players = [.. start.PlayerInfos.Where(player => player.Camp == (int)camp)];
        (int margin, int spacing)? look = players.Length switch
        {
            1 => (185, 0),
            2 => (36, 148),
            3 => (0, 37),
            _ => null,
        };
        if (look is { } known) (team.Padding, team.Spacing) = (new Insets(known.margin, 0, known.margin, 0), known.spacing);
        for (int i = 0; team.Node.Find($"p{i + 1}") is { } card; i++)
        {
            card.Active = i < players.Length;
            if (card.Active) ShowPlayer(card, players[i], players[i].Uid == start.UserId);
        }
    }

    private static void ShowPlayer(Node card, PlayerInfo player, bool isOwn)
    {
        card.Need<Image>("hero_img").Sprite = ChooseHeroMgr.HeroPicture(player.HeroId, EHeroIconType.IconRectangle);
        card.Need<Image>("per_img").Sprite = PetSelectUiMgr.GetPetIco(player.PetId);
        card.Need<Text>("name_tex").text = Markup.Escape(player.Nickname);
        card.Need("own").Active = isOwn;
    }
}
