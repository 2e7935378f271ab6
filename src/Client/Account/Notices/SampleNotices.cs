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
        list = [new ListItem { link = "https://example.org/jellybean" }, new ListItem { link = "https://example.org/season" }],
    };

    public object? SubjectOf(WidgetEnum widget) => widget switch
    {
        WidgetEnum.Announcement => _notice,
        WidgetEnum.UserAgreement => Agreements.Terms,
        _ => null,
    };
}
