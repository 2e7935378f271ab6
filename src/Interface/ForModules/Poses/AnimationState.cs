namespace Valley.Interface;

/// <summary>When a clip calls back: at each frame, or at its last one.</summary>
public enum AnimationState
{
    OnUpdate = 0,
    OnPlayEnd = 1,
}
