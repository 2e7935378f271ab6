/*
 * Sets copies of a template in a row before a tilted orthographic camera and starts them over at a
 * fixed interval. Open builds the scene once and fills _shown; OnUpdate then counts down and hands
 * each copy to Restart. A template with an Animator gets one copy for each clip, while one without
 * gets a single copy with an empty clip name.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// Shows a packed object of the world alone: a model once for each thing that it can do, an effect again and again.
/// </summary>
public sealed class ObjectPreview : Behaviour
{
    private const float Gap = 3, Again = 2.4f, Tilt = 32, Distance = 60;

    private static readonly string[] _clips = [Motions.Idle, Motions.Run, Motions.Attack, Motions.Skill1, Motions.Skill2, Motions.Greet, Motions.Win, Motions.Die];

    private readonly List<(Node Node, string Clip)> _shown = [];
    private float _untilAgain;

    public static void Open(Template template)
    {
        ObjectPreview preview = new Node("Preview").Add<ObjectPreview>();
        bool isModel = template.Root.GetAll<Animator>(includeInactive: true).Count > 0;
        string[] clips = isModel ? _clips : [""];
        for (int i = 0; i < clips.Length; i++)
        {
            Node copy = template.Copy(preview.Node);
            // Centres the row on 0: with 8 clips and a gap of 3 the copies stand from -10.5 to
            // 10.5, and a single copy stands at 0.
            copy.LocalPosition = new Vector3((i - (clips.Length - 1) / 2f) * Gap, 0, 0);
            if (isModel) copy.LocalEuler = new Vector3(0, 160, 0);
            foreach (ModelRenderer renderer in copy.GetAll<ModelRenderer>()) renderer.SideColor = SideColors.Blue;
            preview._shown.Add((copy, clips[i]));
        }
        Camera camera = new Node("PreviewCamera").Add<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize, camera.ClearColor) = (true, 5, Color.FromRgb(0x6f9a58));
        camera.Node.LocalEuler = new Vector3(Tilt, 0, 0);
        // Steps back against the line of sight, so the point at height 1 stays in the middle. The
        // tilt has to be set first, because Forward follows from it.
        camera.Node.LocalPosition = new Vector3(0, 1, 0) - camera.Node.Forward * Distance;
    }

    protected override void OnUpdate()
    {
        // The countdown begins at 0, so the first update already starts every copy.
        _untilAgain -= Clock.Delta;
        if (_untilAgain > 0) return;
        _untilAgain = Again;
        foreach ((Node node, string clip) in _shown) Restart(node, clip);
    }

    private static void Restart(Node node, string clip)
    {
        if (clip.Length == 0)
        {
            node.Active = false;
            node.Active = true;
        }
        foreach (Animator animator in node.GetAll<Animator>()) animator.SetTrigger(clip);
    }
}
