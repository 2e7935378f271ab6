using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the makers of the game want to tell everybody, also those who are not logged in.</summary>
public sealed class AnnouncementMgr : LobbyManager
{
    private const int NoNotice = 91400105;

    private bool _isAsked;

    public AnnouncementMgr() => Hub.OtherLoginData.NoticesCame.AddListener(ImageList);

    public LobbySignal<Dictionary<string, Sprite>> PicturesChanged { get; } = new();

    /// <summary>Nothing when there is no notice.</summary>
    public Root? root { get; private set; }

    /// <summary>Those that have come, by their addresses.</summary>
    public Dictionary<string, Sprite> sprites { get; private set; } = [];

    public void ShowIfAny()
    {
        if (root is not null) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.Announcement)?.Show(root);
    }

    /// <summary>The player wants to see the news: he gets an answer in any case.</summary>
    public void Ask()
    {
        _isAsked = true;
        Hub.OtherLoginData.ReqNoticeList();
    }

    private void ImageList(string? text)
    {
        root = Read(text);
        sprites = [];
        foreach (ListItem banner in root?.list ?? []) LoadPicture(banner.url, sprites);
        if (!_isAsked) return;
        _isAsked = false;
        if (root is null) Popups.Toast(text is null ? OtherLoginConst.NoServer : NoNotice);
        else ShowIfAny();
    }

    /// <summary>A notice without a title is none.</summary>
    private static Root? Read(string? text) =>
        Json.TryRead<Root>(text) is { id: not 0, noticeNameLan.Chinese.Length: > 0 } notice ? notice : null;

    /// <param name="into">A later notice has pictures of its own.</param>
    private void LoadPicture(string? url, Dictionary<string, Sprite> into)
    {
        if (string.IsNullOrEmpty(url)) return;
        ResourceLoad.Instance.WebquestGet(url, (_, _, picture) =>
        {
            if (into.TryAdd(url, picture)) PicturesChanged.Dispatch(into);
        });
    }
}

public sealed partial class UserNetData
{
    public AnnouncementMgr announcementMgr => Get<AnnouncementMgr>();
}
