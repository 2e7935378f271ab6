using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The chest whose contents come next.</summary>
public sealed class SubWindow_ObtainBox(Node transform, UIWidget_ObtainItem praent) : ObtainPage(transform, praent)
{
    private const int BoxOpens = 30001;

    [TransformPath("txt_Name")] private readonly Text _txt_Name = null!;
    [TransformPath("img_Box")] private readonly Image _img_Box = null!;

    protected override void OpenUI()
    {
        ItemConfig box = praent.cache!.boxInfo!;
        AnalysisInTranslate.SetText(_txt_Name, box.nameID);
        PropTableTool.SetItemIcon(_img_Box, box.id);
        UIWindowEffect.ShowWindow_Scale(_img_Box.Node, PopSeconds);
        PlaySound(BoxOpens);
    }
}
