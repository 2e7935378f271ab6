using Valley.Foundation;

namespace Valley.Client;

/// <summary>Emotes and voice lines. Public ones go with every hero, the others with one.</summary>
public sealed partial class ChooseHeroMgr
{
    private const int Public = 1;

    private readonly Lazy<List<int>> _totalPublicPhizID = new(() =>
        [.. SqliteHelper.DB.GetTableRuntime().Where("FaceBelong={0}", Public).ToSearch<Publicface>().Select(row => row.Id)]);

    private readonly Lazy<List<int>> _totalPublicVoiceID = new(() =>
        [.. SqliteHelper.DB.GetTableRuntime().Where("LineBelong={0}", Public).ToSearch<Musicpublic>().Select(row => row.Id)]);

    /// <summary>The picture of an emote, or -1.</summary>
    public static int GetFaceResID(int faceID) => SqliteHelper.DB.FindRow<Publicface>(faceID)?.FaceResource ?? -1;

    /// <summary>The sound of a voice line, or -1.</summary>
    public static int GetVoiceResID(int voiceID) => SqliteHelper.DB.FindRow<Musicpublic>(voiceID)?.LineResource ?? -1;

    /// <summary>A hero with the quick chat that everybody begins with, for battles that know no player.</summary>
    public static HeroClientInfo GetHeroInfoByIDSingle(int id)
    {
        HeroClientInfo hero = new(id, SqliteHelper.DB.FindRow<Hero>(id)?.HeroSkin is [var first, ..] ? first : -1);
        if (SqliteHelper.DB.FindRow<Initialize>(1) is not { } start) return hero;
        for (int i = 0; i < HeroClientInfo.SlotCount; i++)
            hero.phizeAndVoiceArray[i] = new PhizeAndVoice(start.Face.ElementAtOrDefault(i), start.Line.ElementAtOrDefault(i));
        return hero;
    }

    public static int GetVoiceName(int id) => SqliteHelper.DB.FindRow<Musicpublic>(id)?.LineName ?? -1;

    public IReadOnlyList<int> GetTotalPublicPhizIDList() => _totalPublicPhizID.Value;

    public IReadOnlyList<int> GetTotalPublicVoiceIDList() => _totalPublicVoiceID.Value;

    /// <summary>All that a hero can use, public ones first.</summary>
    public List<int> GetTotalPhizIDList(int heroID) => [.. GetTotalPublicPhizIDList(), .. GetHeroConfigByID(heroID)?.Hero_Face ?? []];

    public List<int> GetTotalVoiceIDList(int heroID) => [.. GetTotalPublicVoiceIDList(), .. GetHeroConfigByID(heroID)?.Hero_Line ?? []];

    public bool IsPhizUnlock(int id, int heroID) => m_PublicPhizList.Contains(id) || GetHeroInfoByID(heroID).phizList.Contains(id);

    public bool IsVoiceUnlock(int id, int heroID) => m_PublicVoiceList.Contains(id) || GetHeroInfoByID(heroID).voiceList.Contains(id);

    public int GetHeroIDByPhizID(int id) => OwnerOf(id, hero => hero.Hero_Face);

    public int GetHeroIDByVoiceID(int id) => OwnerOf(id, hero => hero.Hero_Line);
}
