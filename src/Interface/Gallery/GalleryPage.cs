using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Shows one family of controls. A page is a class with a <see cref="GalleryPageAttribute"/> and a template; what it
/// binds and hooks up is done in its Init, as in any other part of a window.
/// </summary>
public abstract class GalleryPage(Node transform) : SubWindow(transform);
