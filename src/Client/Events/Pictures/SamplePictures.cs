using Valley.Foundation;

namespace Valley.Client;

/// <summary>Has a poster only for the preview of its widget: elsewhere it would lie over the main scene.</summary>
public sealed class SamplePictures : ISamplePlayer
{
    public object? SubjectOf(WidgetEnum widget) => widget == WidgetEnum.ActivityPic ? new ActivityPic(1, SqliteHelper.DB.GetTable<Activitypicture>()[0].Picture, 1) : null;
}
