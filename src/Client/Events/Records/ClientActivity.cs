using Valley.Foundation;
using Info = CsMsg.s2c_info_activity_getList.Types.I_activityInfo;

namespace Valley.Client;

/// <summary>An event that runs for some days, with what the player has done in it. The server tells all of it.</summary>
public abstract class ClientActivity(Info info)
{
    /// <summary>Between its name in Chinese and the one in English.</summary>
    private const char Between = '#';

    private readonly string[] _activityName = info.ActivityName.Split(Between);

    public int id { get; } = info.Id;

    public int startTime { get; } = info.StartTime;

    public int endTime { get; } = info.EndTime;

    /// <summary>The server's mark of this state: it sends the event again when that is no longer its own.</summary>
    public int signTime { get; } = info.Time;

    public bool IsOpen => Now >= startTime && Now <= endTime;

    public long SecondsLeft => endTime - Now;

    /// <summary>What the strip calls it when the server gives no name in the player's language.</summary>
    public abstract int DefaultName { get; }

    /// <summary>The picture on its tab.</summary>
    public abstract string Icon { get; }

    /// <summary>Where its badges hang.</summary>
    public virtual Windows BadgeWindow => Windows.CommonActivity;

    /// <summary>What waits for the player, by the name of its badge: empty for the only one.</summary>
    public abstract IEnumerable<(string Name, int Count)> Waiting { get; }

    public string Name => _activityName.Length > 1 && _activityName[AnalysisInTranslate.Type == ELanguage.Chinese ? 0 : 1] is { Length: > 0 } given
        ? given
        : AnalysisInTranslate.GetTableInTranslate(DefaultName);

    private static int Now => Hub.mUserInfo.GetStampServerTime();
}
