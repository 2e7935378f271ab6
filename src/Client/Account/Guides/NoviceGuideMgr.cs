using Valley.Foundation;

namespace Valley.Client;

/// <summary>One training camp of the list.</summary>
/// <param name="img">Its picture, a number of the tables.</param>
/// <param name="name">A text's number.</param>
/// <param name="basemap">The map of its battle.</param>
public sealed record NoviceGuideInfo(int id, int img, int name, int basemap, int unlock, int description);

public sealed class NoviceGuideMgr : LobbyManager
{
    public const string itemUrl = "Windows/NoviceGuide/item";

    public static List<NoviceGuideInfo> Infos() =>
    [
        .. SqliteHelper.DB.GetTableRuntime().ToSearch<Trainingcamp>("*")
            .Select(camp => new NoviceGuideInfo(camp.Id, camp.Bgimage, camp.Campname, camp.Trainingmap, camp.Islocked, camp.Campdescription)),
    ];
}

public sealed partial class UserNetData
{
    public NoviceGuideMgr noviceGuideMgr => Get<NoviceGuideMgr>();
}
