namespace Valley.Engine;

/// <summary>Plays single clips of the model beside it by name, each at a speed of its own.</summary>
[Needs(typeof(ModelRenderer))]
public sealed class ClipPlayer : Behaviour
{
    private readonly Dictionary<string, float> _speeds = [];
    private Clip? _clip;
    private float _time;

    /// <summary>A looping clip plays until it is stopped.</summary>
    public bool IsPlaying => _clip is not null && (_clip.Loops || _time < _clip.Seconds);

    public bool Has(string clip) => Find(clip) is not null;

    public void SetSpeed(string clip, float speed) => _speeds[clip] = speed;

    public void Play(string clip)
    {
        _clip = Find(clip);
        _time = 0;
    }

    public void Stop() => _clip = null;

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        _time += Clock.Delta * _speeds.GetValueOrDefault(_clip!.Name, 1);
        ModelRenderer renderer = Need<ModelRenderer>();
        renderer.Model!.Rig.Apply(_clip.At(_time), renderer.Bones);
    }

    private Clip? Find(string clip) => Get<ModelRenderer>()?.Model?.Find(clip);
}
