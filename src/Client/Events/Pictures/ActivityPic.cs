using CsMsg;

namespace Valley.Client;

/// <summary>A poster that greets the player after his login.</summary>
/// <param name="picUrl">Its number in the tables.</param>
/// <param name="activityID">The event that a press opens, if any.</param>
public sealed record ActivityPic(int id, int picUrl, int? activityID)
{
    private const int OpensActivity = 1;

    public static ActivityPic Of(s2c_info_main_getActivityPic.Types.IactivityPic info) => new(
        info.Id, info.PicUrl, info.UiPanel is { Type: OpensActivity } panel && int.TryParse(panel.UiId, out int activity) ? activity : null);
}
