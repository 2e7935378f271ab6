using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Shows the posters one after another on the main scene, once for each login; the player can put one off until tomorrow.</summary>
public sealed class ActivityPicMgr : LobbyManager
{
    private List<ActivityPic> _activityInfo = [];
    private bool _isOnMainScene;

    public ActivityPicMgr()
    {
        Hub.MainSceneMgr.MainSceneOpened.AddListener(() => SetOnMainScene(true));
        Hub.MainSceneMgr.MainSceneClosed.AddListener(() => SetOnMainScene(false));
        Hub.netManager.StateChanged.AddListener(ShowNext);
    }

    private static LocalSettingData Settings => GameDataManager.Inst.LocalSetting.DataObj;

    public override void ResetData() => _activityInfo = [];

    public override void AskAfterLogin()
    {
        if (Hub.mUserInfo.GetStampServerTime() >= Settings.NextZeroTime) Settings.reminds.Clear();
        Gateway.Request<s2c_info_main_getActivityPic>(new c2s_info_main_getActivityPic(), reply =>
        {
            _activityInfo = [.. reply.List.Select(ActivityPic.Of)];
            Settings.reminds.AddRange(_activityInfo.Select(poster => poster.id).Where(id => !Settings.reminds.Contains(id) && !Settings.reminds.Contains(-id)).ToArray());
            GameDataManager.Inst.LocalSetting.Save();
            ShowNext();
        });
    }

    /// <summary>What the player has still to see.</summary>
    public List<ActivityPic> Info() => _activityInfo.FindAll(poster => Settings.reminds.Contains(poster.id));

    /// <summary>Remembered at once: the player may leave the game without closing the poster.</summary>
    /// <param name="isPutOff">Not again today. Posters that are put off are kept as negative numbers.</param>
    public static void PutOff(ActivityPic poster, bool isPutOff)
    {
        int place = Settings.reminds.IndexOf(isPutOff ? poster.id : -poster.id);
        if (place < 0) return;
        Settings.reminds[place] *= -1;
        Settings.NextZeroTime = Hub.mUserInfo.GetNextZeroTime();
        GameDataManager.Inst.LocalSetting.Save();
    }

    public void Close(ActivityPic poster)
    {
        _activityInfo.Remove(poster);
        ShowNext();
    }

    private void SetOnMainScene(bool isThere)
    {
        _isOnMainScene = isThere;
        ShowNext();
    }

    private void ShowNext()
    {
        if (_isOnMainScene && !GuideMgr.IsNewcomer && Hub.netManager.GameNowState == GameState.InHall && Info() is [var next, ..])
            UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.ActivityPic)?.Show(next);
        else if (UIWidgetManager.Inst.FindWidget(WidgetEnum.ActivityPic) is { IsOpen: true } open) open.Hide();
    }
}

public sealed partial class UserNetData
{
    public ActivityPicMgr activityPicMgr => Get<ActivityPicMgr>();
}
