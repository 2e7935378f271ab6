using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The screens of the lobby. Its start opens the first one, and with it the whole game.</summary>
public sealed class ScreenViewManager : ManagerBase<ScreenViewManager, ScreenViewAttribute>
{
    private const int FirstScreen = (int)ScreenViewTag.Logo;

    private readonly List<ScreenViewLayer> _screenViewList = [];

    public ScreenViewLayer MainLayer { get; private set; } = null!;

    public override void Init()
    {
        if (MainLayer is not null)
        {
            BDebug.Log("已经执行过Awake", "red", LogType.UI);
            return;
        }
        MainLayer = AddLayer();
        foreach (ClassData found in GetAllClassDatas())
        {
            if (CreateInstance<IScreenView>(found) is not { } view) continue;
            view.Name = found.Attribute.IntTag;
            MainLayer.RegisterScreen(view);
            BDebug.Log("创建screen:" + view.Name, "green", LogType.UI);
        }
    }

    /// <summary>A battle that is opened alone has no layers for windows, and no lobby.</summary>
    public override void Start()
    {
        if (UIManager.Inst.Bottom is not null) MainLayer.BeginNavTo(FirstScreen);
    }

    public ScreenViewLayer AddLayer()
    {
        ScreenViewLayer layer = new(_screenViewList.Count);
        _screenViewList.Add(layer);
        return layer;
    }
}
