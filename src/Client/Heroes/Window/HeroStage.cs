using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Where a hero, his tower or something else stands. Each can be turned; a click lets it make itself heard.</summary>
public sealed class HeroStage(Node parent)
{
    /// <summary>Wide and high enough for whatever somebody holds out.</summary>
    private const int Width = 1300, Height = 1100;

    /// <summary>From the eye to the window, in its units: the size of the picture changes nobody's own.</summary>
    private const float Distance = 780;

    private const float PopSeconds = 0.3f, PopScale = 0.85f;

    public static readonly Vector3 FacesViewer = new(0, 180, 0);

    private static readonly ModelInfo _towerPlace = new(pos: new Vector3(0, -1.41f, 4.6f), rotation: new Vector3(0, 145, 0));

    private RenderTextureModel? _model;
    private Func<int>? _sound;
    private string _shown = "";

    public void ShowHero(int skin)
    {
        if (SqliteHelper.DB.FindRow<Heroskin>(skin) is not { } row)
        {
            BDebug.Log($"表<Heroskin> 未找到对应皮肤ID ID:{skin}", "red", LogType.UI);
            return;
        }
        ModelInfo model = ModelInfo.FromTable(Heroes.GetHeroSkinPath(skin), row.ScalePosition1, row.Scale1, FacesViewer);
        Show(model, () => ChooseHeroMgr.MusicIDList(skin));
    }

    public void ShowTower(int skin) => Show(_towerPlace with { path = Heroes.GetTowerSkinPath(skin) }, () => Heroes.TowerMusic(skin));

    /// <param name="line">Asked for a sound each time that it speaks.</param>
    public void Show(ModelInfo info, Func<int> line)
    {
        _sound = line;
        if (_shown == info.path) return;
        _shown = info.path;
        if (_model is null)
        {
            _model = new RenderTextureModel(parent, new RenderTextureModel.RenderInfo(isDrag: true, isOnclick: true, width: Width, height: Height), info);
            _model.ModelCam.FieldOfView = 2 * MathF.Atan(Height / 2 / Distance) * Angles.ToDegrees;
            _model.button!.onClick.AddListener(Greet);
        }
        else _model.UpdateModel(info);
        _model.modelList[0]?.Add<Gestures>();
        parent.LocalScale = new Vector3(PopScale);
        Tweens.Kill(parent);
        parent.ScaleTo(1, PopSeconds).SetEase(Ease.OutBack);
    }

    /// <summary>Never cuts a line that is being spoken.</summary>
    public void Speak()
    {
        if (_sound is null || AudioMgr.Inst.GetCurPlayingAudio(EAudioType.Sound) is { IsStopping: false }) return;
        AudioTool.PlaySound(_sound());
    }

    public void Clear()
    {
        _model?.Clear();
        _model = null;
        _shown = "";
    }

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    private void Greet()
    {
        Speak();
        if (_model?.modelList is [{ } figure]) figure.Need<Gestures>().Perform();
    }
}
