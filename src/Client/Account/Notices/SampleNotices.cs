/*
 * Supplies sample content for two widgets, a fixed notice with two banners and the user agreement,
 * chosen by the kind of widget asked for.
 */
namespace Valley.Client;

/// <summary>What the made-up player reads.</summary>
public sealed class SampleNotices : ISamplePlayer
{
    private static readonly Root _notice = new()
    {
        id = 1,
        noticeNameLan = new NoticeText { Chinese = "果冻来到山谷", English = "Jellybean comes to the valley" },
        contentLan = new NoticeText
        {
            Chinese = "新的宠物果冻从今天起住在翡翠谷地。\n带上它，落后的时候它会给你一点勇气。",
            English = "From today a new pet lives in Emerald Valley.\nTake Jellybean along: it cheers you up when you fall behind.",
        },
        list =
        [
            new ListItem { link = "https://example.org/season", title = new NoticeText { Chinese = "新赛季：谁能守住翡翠谷地？", English = "A new season: who holds the valley?" } },
            new ListItem { link = "https://example.org/lessons", title = new NoticeText { Chinese = "训练营里的五个小窍门", English = "Five tips from the Training Camp" } },
        ],
    };

    /// <summary>
    /// Null means that there is no sample for that widget.
    /// </summary>
    public object? SubjectOf(WidgetEnum widget) => widget switch
    {
        WidgetEnum.Announcement => _notice,
        WidgetEnum.UserAgreement => Agreements.Terms,
        _ => null,
    };
}
