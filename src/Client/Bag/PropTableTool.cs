using System.Globalization;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fills cells that show an item, wherever they are.</summary>
public static class PropTableTool
{
    public const string ItemCell = "WidgetWindows/UIWidget_GetProp/item_prop";

    private const string FragmentPath = "Img/Dynamic_Common/fragment";
    private const string ExperiencePath = "Img/Dynamic_Common/label_5";

    private const float LightSize = 1.9f, LightShare = 0.6f;

    /// <summary>An empty cell that fills its place.</summary>
    public static Node AddCell(Node place)
    {
        Node cell = BResources.Load<Template>(ItemCell)!.Copy(place);
        cell.Rect!.Fill();
        return cell;
    }

    /// <summary>The cell may have shown another item before. It stays as it is for an item that the tables lack.</summary>
    /// <param name="showTips">Whether the tooltip shows while the finger rests on the cell.</param>
    public static void SetItemDate(EPropType propType, int itemID, int itemNum, Node? cell, bool showTips, bool isShowBg)
    {
        if (cell is null)
        {
            BDebug.Log("空对象", "red", LogType.UI);
            return;
        }
        if (Hub.BagMgr.GetItemConfigByID(itemID) is not { } config) return;
        Image frame = cell.Need<Image>("bg");
        frame.Node.Active = isShowBg;
        if (isShowBg) QualityTableTool.SetQualityBg(frame, config.quality);
        UpdateIcon(cell, config);
        SetMark(cell.Need<Image>("img_Mark"), config.type);
        SetFace(cell, propType, config, itemNum);
        TellWhenPressed(cell.Need<IButton>("btn"), showTips ? itemID : 0);
    }

    /// <summary>An item that stands free has its grade as a light behind it instead of a frame around it. To be called after each filling.</summary>
    public static void ShineInsteadOfFrame(Node cell, int grade)
    {
        Image light = cell.Need<Image>("bg");
        (light.Sprite, light.Color) = (BResources.Load<Sprite>("Skin/glow"), QualityTableTool.GetColor(grade).WithAlpha(LightShare));
        light.Node.LocalScale = new Vector3(LightSize);
    }

    public static void SetItemIcon(Image image, int itemID) => image.Sprite = BResources.Load<Sprite>(GetItemIconPath(itemID));

    public static string? GetItemIconPath(int itemID) =>
        AnalysisInTranslate.GetResourcePath(SqliteHelper.DB.FindRow<Item>(itemID)?.ItemIcon ?? 0);

    /// <summary>Voice lines have a place of their own for their picture.</summary>
    public static void UpdateIcon(Node cell, ItemConfig config)
    {
        bool isVoice = config.type == ItemType.Voice;
        cell.Need("ico").Active = !isVoice;
        cell.Need("ctrl_Music").Active = isVoice;
        cell.Need<Image>(isVoice ? "ctrl_Music/img_MusicIco" : "ico").Sprite = AnalysisInTranslate.GetResourceObj(config.iconID) as Sprite;
    }

    /// <summary>The tooltip stays as long as the finger.</summary>
    /// <param name="itemID">0 for none.</param>
    public static void TellWhenPressed(IButton button, int itemID)
    {
        button.onDownClick.SetListener(itemID == 0 ? null : () => ShowTips(button.Node, itemID));
        button.onPointerUp.SetListener(itemID == 0 ? null : HideTips);
        button.onPointerExit.SetListener(itemID == 0 ? null : HideTips);
    }

    public static void ShowTips(Node point, int itemID)
    {
        if (Hub.BagMgr.GetItemConfigByID(itemID) is null) return;
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.PropTips)?.Show(new PropTipsDate(point.Position, itemID, null, -1));
    }

    public static void HideTips() => UIWidgetManager.Inst.FindWidget(WidgetEnum.PropTips)?.Hide();

    /// <summary>Fragments and trial cards bear the picture of a hero or pet; the mark tells them apart.</summary>
    public static void SetMark(Image mark, ItemType type)
    {
        string? picture = type switch
        {
            ItemType.Fragment => FragmentPath,
            ItemType.RoleExperienceCard or ItemType.SkinExperienceCard => ExperiencePath,
            _ => null,
        };
        mark.Node.Active = picture is not null;
        if (picture is not null) mark.Sprite = BResources.Load<Sprite>(picture);
    }

    private static void SetFace(Node cell, EPropType propType, ItemConfig config, int count)
    {
        Node full = cell.Need("PropType_prop"), plain = cell.Need("PropType_getProp");
        full.Active = propType == EPropType.prop;
        plain.Active = propType == EPropType.getProp;
        full.Need("outofprint").Active = config.isTag;
        full.Need("isbind").Active = config.isBind;
        (full.Active ? full : plain).Need<Text>("numtex").text = count > 0 ? count.ToString(CultureInfo.InvariantCulture) : "";
    }
}
