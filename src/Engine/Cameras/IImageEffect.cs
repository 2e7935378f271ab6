namespace Valley.Engine;

/// <summary>Beside a camera: changes its finished picture on the way to where it is shown.</summary>
public interface IImageEffect
{
    bool IsActiveAndEnabled { get; }

    /// <param name="destination">None is the window.</param>
    void OnRenderImage(RenderTexture source, RenderTexture? destination);
}
