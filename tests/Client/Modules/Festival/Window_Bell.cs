/*
 * A window that listens to the static Tower, through which a caller rings it by setting "bell".
 * Init attaches three kinds of callback: one that captures a local, one without captures and a
 * method.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Festival;

public sealed class Window_Bell(string path) : AWindow(path)
{
    public static ADataListener Tower { get; } = new();

    public static int Heard { get; private set; }

    [TransformPath("title")] private readonly Text _title = null!;

    public override void Init()
    {
        base.Init();
        string sound = "ding";
        Tower.AddData("bell");
        Tower.AddListener("bell", times => _title.text = $"{sound} {times}", false);
        // Together with Count, a ring with the value 3 raises Heard by 4.
        Tower.AddListener("bell", _ => Heard++, false);
        Tower.AddListener("bell", Count, false);
    }

    private void Count(object? times) => Heard += (int)times!;
}
