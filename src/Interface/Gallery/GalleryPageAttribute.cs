namespace Valley.Interface;

/// <summary>Puts a page into the gallery: its place among the tabs, its name there, its template.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GalleryPageAttribute(int order, string title, string resourcePath) : Attribute, IHasTemplate
{
    public int Order { get; } = order;

    public string Title { get; } = title;

    public string ResourcePath { get; } = resourcePath;
}
