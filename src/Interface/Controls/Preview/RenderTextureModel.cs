using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Shows models inside of a window. They stand before a camera of their own, far away from all others, whose picture
/// the window shows. The owner ends it with <see cref="Clear"/>.
/// </summary>
public sealed partial class RenderTextureModel
{
    /// <summary>Metres from one preview to the next.</summary>
    private const int Distance = 1000;
    private const float CameraScale = 10, Far = 60;

    /// <summary>Degrees for each pixel.</summary>
    private const float DragSpeed = 0.5f;

    private static int _angle, _shown;

    private readonly RenderInfo? _renderInfo;
    private readonly List<ModelInfo> _infoList = [];
    private RenderTexture? _renderTexture;
    private RawImage? _rawImage;
    private bool _canRotate;

    /// <param name="isDrag">A drag turns the models.</param>
    /// <param name="isAspect">The picture covers the screen's height, whatever its width.</param>
    /// <param name="isOnclick">The picture is a button.</param>
    public sealed record RenderInfo(bool isDrag = false, bool isAspect = false, bool isOnclick = false, int width = 0, int height = 0);

    /// <param name="rawImage">Made under the parent when there is none.</param>
    public RenderTextureModel(Node? Parent, RenderInfo renderInfo, List<ModelInfo>? models, RawImage? rawImage = null)
    {
        ModelCam = MakeCamera();
        if (Parent is null || models is null) return;
        (this.Parent, _renderInfo, _rawImage) = (Parent, renderInfo, rawImage);
        _angle += Distance;
        _shown++;
        ShowPicture();
        UpdateModel(models);
    }

    public RenderTextureModel(Node? Parent, RenderInfo renderInfo, ModelInfo? model, RawImage? rawImage = null)
        : this(Parent, renderInfo, model is null ? null : [model], rawImage) { }

    public Camera ModelCam { get; }

    public Node? Parent { get; }

    /// <summary>One for each model that was asked for; nothing for those that do not exist.</summary>
    public List<Node?> modelList { get; } = [];

    /// <summary>Only when the picture can be clicked.</summary>
    public IButton? button { get; private set; }

    public void UpdateModel(ModelInfo model) => UpdateModel([model]);

    /// <summary>Loads only what differs from what is shown.</summary>
    public void UpdateModel(List<ModelInfo> models)
    {
        for (int i = _infoList.Count - 1; i >= models.Count; i--)
        {
            modelList[i]?.DestroyNow();
            modelList.RemoveAt(i);
            _infoList.RemoveAt(i);
        }
        for (int i = 0; i < models.Count; i++)
        {
            if (i == _infoList.Count)
            {
                _infoList.Add(models[i]);
                modelList.Add(InitGo(models[i]));
            }
            else if (_infoList[i] != models[i])
            {
                _infoList[i] = models[i];
                modelList[i]?.DestroyNow();
                modelList[i] = InitGo(models[i]);
            }
        }
    }

    public void DestroyModel()
    {
        foreach (Node? model in modelList) model?.DestroyNow();
        modelList.Clear();
        _infoList.Clear();
    }

    public void Clear()
    {
        DestroyModel();
        if (EngineObject.Exists(_rawImage)) _rawImage.Node.DestroyNow();
        // The scene may have gone first, with the camera in it.
        if (!ModelCam.IsDestroyed)
        {
            ModelCam.Target = null;
            ModelCam.Node.DestroyNow();
        }
        if (_renderTexture is null) return;
        _renderTexture.GiveBack();
        _renderTexture = null;
        // Far from the middle of the world places get coarse: once nobody is there any more it begins anew.
        if (--_shown == 0) _angle = 0;
    }

    private Node? InitGo(ModelInfo model)
    {
        if (BResources.Load<Template>(model.path)?.Copy(ModelCam.Node) is not { } node) return null;
        node.LocalPosition = model.pos;
        node.Euler = model.rotation;
        node.LocalScale = new Vector3(model.scale);
        return node;
    }

    private static Camera MakeCamera()
    {
        Node node = new("ModelCam") { Position = new Vector3(_angle, 0, 0), LocalScale = new Vector3(CameraScale) };
        Camera camera = node.Add<Camera>();
        // Without a picture of its own it would draw over the window.
        (camera.Far, camera.Depth, camera.ClearColor, camera.Enabled) = (Far, 1, Color.Clear, false);
        return camera;
    }
}
