/*
 * Shows a row of item cells, one for each grade from 1 to 7, and a waiting animation. Init copies
 * the template into the row once and lets Fill dress each copy by its grade, while Open starts the
 * animation each time it is called.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>What many windows are made of: item cells, money, tips.</summary>
[GalleryPage(110, "Cells", "Samples/Gallery/Cells")]
public sealed class CellsPage(Node transform) : GalleryPage(transform)
{
    private const string Cell = "WidgetWindows/UIWidget_GetProp/item_prop";
    private const int Grades = 7;

    [TransformPath("cells")] private readonly RowLayout _cells = null!;
    [TransformPath("tips/waiting/Anim")] private readonly VqAnimatorTotalCommander _waiting = null!;

    public override void Init()
    {
        base.Init();
        Template template = BResources.Load<Template>(Cell)!;
        for (int grade = 1; grade <= Grades; grade++) Fill(template.Copy(_cells.Node), grade);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _waiting.PlayAll();
    }

    private static void Fill(Node cell, int grade)
    {
        QualityTableTool.SetQualityBg(cell.Need<Image>("bg"), grade);
        // The chain hands the same false to three nodes, so all three are switched off.
        cell.Need("ctrl_Music").Active = cell.Need("img_Mark").Active = cell.Need("PropType_getProp").Active = false;
        // Each of the four marks belongs to one grade: 2 to 5 show one mark each, while 1, 6 and 7
        // show none.
        cell.Need("PropType_prop/outofprint").Active = grade == 2;
        cell.Need("PropType_prop/isbind").Active = grade == 3;
        cell.Need("PropType_prop/img_New").Active = grade == 4;
        cell.Need("PropType_prop/select").Active = grade == 5;
        // Gives numbers of different width to try the label with: ×10 for grade 1, ×490 for grade
        // 7.
        cell.Need<Text>("PropType_prop/numtex").text = $"×{grade * grade * 10}";
    }
}
