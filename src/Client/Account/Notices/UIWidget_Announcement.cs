/*
 * Shows a notice with its title, its text and a list of banners that open links. Show takes a
 * Root, keeps it and has the page list fill its cells through OnPageListUpdate, which reads the
 * kept notice by index. The banner pictures belong to the announcement manager and may come later
 * than the notice; its PicturesChanged signal then makes ShowPictures fill the existing cells
 * again.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A notice: its text, and pictures that lead to pages of the web.</summary>
[UIWidget(WidgetEnum.Announcement, "WidgetWindows/UIWidget_Announcement/UIWidget_Announcement")]
public sealed class UIWidget_Announcement(string path) : WidgetWindow(path)
{
    private const int ReadMore = 91400106;
    private const string Banner = "WidgetWindows/UIWidget_Announcement/Ann_item";

    /// <summary>Until the banners' own pictures have come.</summary>
    private static readonly string[] _standIns = ["Img/Dynamic_Map/instance_01", "Img/Dynamic_Map/instance_03"];

    [TransformPath("announcementInfo")] private readonly Node _info = null!;
    [TransformPath("announcementInfo/biaoti/Close")] private readonly IButton _closeButton = null!;
    [TransformPath("announcementInfo/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("announcementInfo/Ann_info")] private readonly Node _newsText = null!;
    [TransformPath("announcementInfo/Ann_info/Title_text")] private readonly Text _titleText = null!;
    [TransformPath("announcementInfo/Ann_info/Reason_text/ViewPort/Content")] private readonly Text _reasonText = null!;

    /// <summary>
    /// Set in Show before the page list is filled, because OnPageListUpdate relies on it and on its
    /// list being there.
    /// </summary>
    private Root? _root;
    private float _width;

    private static AnnouncementMgr announcementMgr => Hub.announcementMgr;

    public override void Init()
    {
        _closeButton.onClick.AddListener(Hide);
        // The width is taken once, before ShowBanners changes it; measuring later could return the
        // widened text.
        _width = _newsText.Rect!.Width;
        announcementMgr.PicturesChanged.AddListener(ShowPictures);
    }

    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        // Anything but a notice is ignored, and the widget is left as it was.
        if (data is not Root notice) return;
        _root = notice;
        base.Show(data, ok, cancel);
        UIWindowEffect.ShowWindow_Scale(_info);
        ShowBanners(notice.list?.Count ?? 0);
        _titleText.text = notice.noticeNameLan?.InLanguageOfPlayer ?? "";
        _reasonText.text = notice.contentLan?.InLanguageOfPlayer ?? "";
        // Back to the top, since the last reader may have scrolled down.
        _reasonText.Rect.AnchoredPosition = _reasonText.Rect.AnchoredPosition with { Y = 0 };
    }

    /// <summary>Without banners their room belongs to the text.</summary>
    private void ShowBanners(int count)
    {
        _pageList.Node.Active = count > 0;
        // The text takes over the list's width when there are no banners: 600 beside a list of 400
        // becomes 1000. With banners it gets its first width back.
        _newsText.Rect!.SetSize(Axis.Horizontal, count > 0 ? _width : _width + _pageList.Rect.Width);
        if (count == 0) return;
        _pageList.Data(count, Banner, OnPageListUpdate);
    }

    private void OnPageListUpdate(int index, Node cell)
    {
        ListItem banner = _root!.list![index];
        Image picture = cell.Need<Image>("Image");
        picture.Sprite = announcementMgr.sprites.GetValueOrDefault(banner.url ?? "");
        picture.Enabled = picture.Sprite is not null;
        cell.Need<Image>("waiting").Sprite = BResources.Load<Sprite>(_standIns[index % _standIns.Length]);
        cell.Need<Text>("page").text = banner.title?.InLanguageOfPlayer is { Length: > 0 } title ? title : AnalysisInTranslate.GetTableInTranslate(ReadMore);
        // The same cell is filled again when pictures come, so the listener is set and not added;
        // otherwise one press could open several links.
        cell.Need<IButton>().onClick.SetListener(() => Application.OpenLink(banner.link));
    }

    private void ShowPictures()
    {
        if (!IsOpen) return;
        // A missing notice or list makes the count null, the comparison false and the loop empty.
        // Banners for which the page list has no cell are passed over.
        for (int i = 0; i < _root?.list?.Count; i++)
            if (_pageList.GetItemByIndex(i) is { } cell) OnPageListUpdate(i, cell);
    }
}
