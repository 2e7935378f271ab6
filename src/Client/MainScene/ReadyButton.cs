/*
 * Chooses the button's picture, words and outline from whether the player is in a team and whether
 * his state is ready, and sends the matching request when pressed.
 */
using Valley.Engine;
using Valley.Foundation;
using State = Valley.Client.TeamInfo.TeamUserState;

namespace Valley.Client;

/// <summary>The one yellow button of the lobby. In a team it says that the player is ready, and takes that back.</summary>
/// <param name="looks">Holds a picture for each look.</param>
public sealed class ReadyButton(IButton button, Text label, Node looks)
{
    private const int FightSound = 20005;

    private static MainSceneMgr Team => Hub.MainSceneMgr;

    public void Init() => button.onClick.AddListener(() =>
    {
        // Outside a team the sound comes at the press; inside one, the new look and any sound wait
        // for the request's callback. A missing p_m counts as not ready.
        if (!Team.teamInfo.isInTeam)
        {
            PlaySound();
            Team.SendMsg_GameReady();
        }
        else if (Team.teamInfo.p_m?.state == State.ready) Team.SendMsg_CancelReady(() => Show("1", MainSceneConst.GetReady, 0x3B6329));
        else Team.SendMsg_GameReady(() =>
        {
            ShowReady();
            PlaySound();
        });
    });

    public void Refresh()
    {
        if (!Team.teamInfo.isInTeam) Show("0", MainSceneConst.Fight, 0x985728);
        else if (Team.teamInfo.p_m?.state == State.ready) ShowReady();
        else Show("1", MainSceneConst.GetReady, 0x3B6329);
    }

    private static void PlaySound() => InterfaceSound.Play(FightSound);

    private void ShowReady() => Show("2", MainSceneConst.NotReady, 0x9F4040);

    /// <summary>
    /// The look names a child of looks: "0" to fight, "1" to get ready, "2" to take it back.
    /// </summary>
    private void Show(string look, int words, uint line)
    {
        button.Need<Image>().Sprite = looks.Need<Image>(look).Sprite;
        AnalysisInTranslate.SetText(label, words);
        label.OutlineColor = Color.FromRgb(line);
    }
}
