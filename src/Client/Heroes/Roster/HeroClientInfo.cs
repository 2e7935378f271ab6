using CsMsg;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the player has of one hero. Windows hold the same record as the roster.</summary>
public sealed partial class HeroClientInfo
{
    /// <summary>Of the quick chat in a battle.</summary>
    public const int SlotCount = 6;

    /// <summary>A hero that the player doesn't own.</summary>
    public HeroClientInfo(int id, int defaultSkin) => (this.id, curSkinID) = (id, defaultSkin);

    public HeroClientInfo(roleInfo.Types.heroInfo info)
    {
        (id, level, curSkinID, curTowerSkinID) = (info.HeroId, info.Lv, info.SkinId, info.TowerSkinId);
        (frg, proficiency, timeLimit) = (info.Piece, info.Exp, info.TimeLimit);
        skinList.AddRange(info.Skins.Distinct());
        towerSkinList.AddRange(info.TowerSkins.Distinct());
        phizList.AddRange(info.Faces.Distinct());
        voiceList.AddRange(info.Voices.Distinct());
        foreach (roleInfo.Types.IfaceVoice slot in info.FaceVoice)
            if (slot.Index is >= 0 and < SlotCount) phizeAndVoiceArray[slot.Index] = new PhizeAndVoice(slot.Face, slot.Voice);
    }

    public int id { get; }

    public int curSkinID { get; set; }

    public List<int> skinList { get; } = [];

    public int curTowerSkinID { get; set; }

    /// <summary>Those that only this hero's tower can wear.</summary>
    public List<int> towerSkinList { get; } = [];

    /// <summary>All points ever won with the hero.</summary>
    public int proficiency { get; set; }

    public int level { get; set; }

    /// <summary>Fragments for the next level.</summary>
    public int frg { get; set; }

    public List<int> phizList { get; } = [];

    public List<int> voiceList { get; } = [];

    public PhizeAndVoice[] phizeAndVoiceArray { get; } = [.. Enumerable.Repeat(PhizeAndVoice.Empty, SlotCount)];

    /// <summary>The last second of a trial on the server's clock; 0 for a hero owned for good.</summary>
    public int timeLimit { get; set; }

    /// <summary>From 1 up to the number of grades: filling the last one leads no further.</summary>
    public int GetProficiencyLevel()
    {
        int grade = 1, sum = 0;
        foreach (int step in Steps().SkipLast(1))
        {
            sum += step;
            if (sum > proficiency) break;
            grade++;
        }
        return grade;
    }

    /// <summary>The grade as stars.</summary>
    public Sprite? GradePicture => BResources.Load<Sprite>($"Img/Dynamic_Common/proficiency_0{GetProficiencyLevel()}");

    /// <summary>The points that each grade takes.</summary>
    public static IEnumerable<int> Steps() =>
        SqliteHelper.DB.GetTableRuntime().ToSearch<Herodegree>().Select(row => row.ProficiencyExp).Where(exp => exp > 0);
}
