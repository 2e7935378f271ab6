namespace Valley.Interface;

/// <summary>Who wants to hear of a clip.</summary>
public sealed partial class AniPlayer
{
    private readonly Dictionary<(string Clip, AnimationState State), List<Action<int>>> _callbacks = [];

    /// <param name="callback">Gets the number of the frame.</param>
    public void AddListener(string clip, AnimationState state, Action<int> callback)
    {
        if (!_callbacks.TryGetValue((clip, state), out List<Action<int>>? listeners))
            _callbacks[(clip, state)] = listeners = [];
        listeners.Add(callback);
    }

    public void RemoveListener(string clip, AnimationState state, Action<int> callback) =>
        _callbacks.GetValueOrDefault((clip, state))?.Remove(callback);

    public void RemoveAllListener() => _callbacks.Clear();

    /// <summary>Whoever is called may take himself off the list.</summary>
    private void Raise(AniClip clip, AnimationState state)
    {
        if (!_callbacks.TryGetValue((clip.Name, state), out List<Action<int>>? listeners)) return;
        foreach (Action<int> listener in listeners.ToArray()) listener(_lastFrame);
    }
}
