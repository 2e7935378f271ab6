using CsMsg;

namespace Valley.Client;

/// <summary>A picture that the server wants a player to see once.</summary>
/// <param name="url">Its number in the tables.</param>
/// <param name="type">What a press opens: 1 an activity.</param>
/// <param name="id">Which one.</param>
public sealed record PushInfo(int url, int type, string id);

/// <summary>Shows those pictures one after another, when the player is on the main scene.</summary>
public sealed class PushDataMgr : LobbyManager
{
    private bool _isOnMainScene;

    public PushDataMgr()
    {
        Hub.MainSceneMgr.MainSceneOpened.AddListener(() =>
        {
            _isOnMainScene = true;
            ShowInfo();
        });
        Hub.MainSceneMgr.MainSceneClosed.AddListener(() => _isOnMainScene = false);
    }

    /// <summary>The oldest first; that is the one on show.</summary>
    public Queue<PushInfo> pushInfos { get; } = [];

    public override void ResetData() => pushInfos.Clear();

    public void ShowInfo()
    {
        if (pushInfos.Count > 0 && _isOnMainScene && Hub.netManager.GameNowState == GameState.InHall) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.Push)?.Show(null);
    }

    [Push("//?OnPushOnce ")]
    private void OnGetInfo(s2c_onPushOnce push)
    {
        pushInfos.Enqueue(new PushInfo(push.PicUrl, push.UiPanel?.Type ?? 0, push.UiPanel?.UiId ?? ""));
        ShowInfo();
    }
}

public sealed partial class UserNetData
{
    public PushDataMgr PushDataMgr => Get<PushDataMgr>();
}
