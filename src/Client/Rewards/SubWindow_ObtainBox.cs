using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The chest whose contents come next.</summary>
public sealed class SubWindow_ObtainBox(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int BoxOpens = 30001;

    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("img_Box")] private readonly Image img_Box = null!;

    protected override void OpenUI()
    {
        ItemConfig box = praent.cache!.boxInfo!;
        AnalysisInTranslate.SetText(txt_Name, box.nameID);
        PropTableTool.SetItemIcon(img_Box, box.id);
        UIWindowEffect.ShowWindow_Scale(img_Box.Node, PopSeconds);
        PlaySound(BoxOpens);
    }
}
