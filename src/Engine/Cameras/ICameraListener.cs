namespace Valley.Engine;

/// <summary>Beside a camera: is called around its drawing.</summary>
public interface ICameraListener
{
    bool IsActiveAndEnabled { get; }

    void OnPreRender();

    void OnPostRender();
}
