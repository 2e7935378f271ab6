/*
 * Draws the emote and voice cells for both the hero's page and his quick chat, so that locks,
 * marks and use look the same in each. ShowEmote and ShowVoice read the state afresh from
 * ChooseHeroMgr and keep nothing, so a list has to be drawn again after a change. The lists attach
 * the click themselves through OnClick.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The cells of emotes and voice lines, alike wherever they are listed.</summary>
public static class ChatCells
{
    public const string Emote = "Windows/ChooseHero/CovPhizItem", Voice = "Windows/ChooseHero/CovVoiceItem";

    private static readonly Color _locked = new(0.55f, 0.55f, 0.65f);

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    public static void ShowEmote(Node cell, int hero, int emote)
    {
        Image picture = cell.Need<Image>("img_Item");
        picture.Sprite = PictureOf(emote);
        bool isOwned = Heroes.IsPhizUnlock(emote, hero);
        picture.Color = isOwned ? Color.White : _locked;
        cell.Need("img_Lock").Active = !isOwned;
        // Covers an emote that is in one of the hero's slots, as the manager knows them.
        cell.Need("img_Mask").Active = Array.Exists(Heroes.GetHeroInfoByID(hero).phizeAndVoiceArray, slot => slot.phizID == emote);
        NewMark.Show(cell, Heroes.New(ChooseHeroMgr.HeroPhizNew, hero).Has(emote));
    }

    /// <summary>A line that is in use shows the emote with which it is heard.</summary>
    public static void ShowVoice(Node cell, int hero, int voice)
    {
        // Null when no slot uses the line. The picture is then switched off, so a cell that is
        // drawn again doesn't keep an earlier emote.
        PhizeAndVoice? slot = Array.Find(Heroes.GetHeroInfoByID(hero).phizeAndVoiceArray, slot => slot.voiceID == voice);
        Image picture = cell.Need<Image>("img_Phiz");
        picture.Node.Active = slot is not null;
        if (slot is not null) picture.Sprite = PictureOf(slot.phizID);
        bool isOwned = Heroes.IsVoiceUnlock(voice, hero);
        Text name = cell.Need<Text>("txt_Name");
        name.text = NameOf(voice);
        name.Color = isOwned ? Color.White : _locked;
        cell.Need("img_Lock").Active = !isOwned;
        NewMark.Show(cell, Heroes.New(ChooseHeroMgr.HeroVoiceNew, hero).Has(voice));
    }

    /// <summary>
    /// An unknown emote is looked up as -1. A resource that is no Sprite gives null.
    /// </summary>
    public static Sprite? PictureOf(int emote) => AnalysisInTranslate.GetResourceObj(ChooseHeroMgr.GetFaceResID(emote)) as Sprite;

    public static string NameOf(int voice) => AnalysisInTranslate.GetTableInTranslate(ChooseHeroMgr.GetVoiceName(voice));

    public static void OnClick(Node cell, Action action) => cell.Need<IButton>().onClick.SetListener(action);
}
