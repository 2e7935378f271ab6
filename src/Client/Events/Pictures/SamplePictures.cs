namespace Valley.Client;

/// <summary>Has a poster only for the preview of its widget: elsewhere it would lie over the main scene.</summary>
public sealed class SamplePictures : ISamplePlayer
{
    public object? SubjectOf(WidgetEnum widget) => widget == WidgetEnum.ActivityPic ? new ActivityPic(1, 30405011, 1) : null;
}
