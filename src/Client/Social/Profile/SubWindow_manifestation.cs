/*
 * Offers the kill banners through PickerPage, with a sample in each cell, a large one for the
 * selection and a model of the player's current hero. The large banner is made once and kept,
 * while the model lives only from Open to Close. ShowSample fills small and large banners alike
 * with a staged double kill.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The banners that a battle shows when the player defeats somebody, each with a sample.</summary>
public sealed class SubWindow_manifestation(Node transform) : PickerPage(transform)
{
    private const int DoubleKill = 30806003;
    /// <summary>
    /// Two heroes to be defeated in the sample, so that one is left when the player has the other.
    /// </summary>
    private const int Rival = 1002, OtherRival = 1003;
    private const int PreviewSize = 720;

    private static readonly Vector3 _place = new(0, -1.5f, 4.2f), _turn = new(0, 180, 0);

    [TransformPath("showPanel/ctrl_KillBroadcast")] private readonly Node _killBroadcast = null!;
    [TransformPath("showPanel/tran_Model")] private readonly Node _modelNode = null!;

    private Node? _itemTemplate;
    private RenderTextureModel? _model;

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    protected override Choice Choice => Profile.Broadcast;

    protected override string Cell => "Windows/PersonalDate/Item_broadcast";

    protected override int Used => Profile.personalDateInfo.broadcastAt;

    public override void Open(WindowData? data)
    {
        // Must come before the base opens, because that selects the banner in use and so calls
        // ShowChosen, which needs this copy.
        _itemTemplate ??= BResources.Load<Template>("Windows/PersonalDate/KillBroadcastItem")!.Copy(_killBroadcast);
        base.Open(data);
        // Without a row for the skin the page still offers its banners, only without a model.
        if (SqliteHelper.DB.FindRow<Heroskin>(Heroes.GetCurHeroSkinID(Heroes.m_HeroID)) is not { } skin)
        {
            BDebug.Log($"表<Heroskin> 未找到对应皮肤ID ID:{Heroes.GetCurHeroSkinID(Heroes.m_HeroID)}", "red", LogType.UI);
            return;
        }
        ModelInfo hero = new(AnalysisInTranslate.GetResourcePath(skin.HighPolygonModel) ?? "", _place, _turn);
        // Opening again without a Close keeps the model that is there. After a Close it is built
        // anew, with the skin worn by then.
        _model ??= new RenderTextureModel(_modelNode, new RenderTextureModel.RenderInfo(width: PreviewSize, height: PreviewSize), hero);
    }

    /// <summary>What stands before a camera is drawn in every frame: it goes with the page.</summary>
    public override void Close()
    {
        base.Close();
        _model?.Clear();
        _model = null;
    }

    protected override void ShowPicture(int id, Node cell)
    {
        if (SqliteHelper.DB.FindRow<Ingameperformance>(id) is not { } row) return;
        cell.Need<Text>("name").text = AnalysisInTranslate.GetTableInTranslate(row.PerformanceName);
        ShowSample(cell.Need("ico/sample"), id);
    }

    protected override void ShowChosen()
    {
        // Present by now: Open makes it before anything can be selected.
        ShowSample(_itemTemplate!, Chosen);
        UIWindowEffect.ShowWindow_Scale(_itemTemplate!);
    }

    /// <summary>
    /// The player's hero defeats 1002, or 1003 if he plays 1002 himself, so the two sides of a
    /// sample always differ.
    /// </summary>
    private static void ShowSample(Node banner, int style)
    {
        int hero = Heroes.m_HeroID;
        killBroadcastMgr.SetKillBroadcastInfo(
            banner, (EKillBroadcastType)DoubleKill, style, hero, "", 1, hero == Rival ? OtherRival : Rival, "", 2, isMonster: false);
        // The hero stands below in the skin he wears.
        banner.Need<Image>("panel/ctrl_Player1/img_KillHead/img_Hero").Sprite = Heroes.HeroFace(hero);
    }
}
