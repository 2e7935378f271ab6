/*
 * Opens and closes the tutorial's walls and arrows as each step's id lists ask. A wall is both a
 * shown model and a run of flagged map cells; an arrow is a model alone. Change is the entry for a
 * step, and Clear hides whatever models are still listed.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The walls and arrows that the tutorial puts on the map and takes away.</summary>
public sealed class GuideObjects
{
    /// <summary>
    /// Row id to the handle that Stage.Effects gave for its model.
    /// </summary>
    private readonly OrderedMap<int, int> _models = [];
    /// <summary>
    /// Wall id to the cells which that wall itself turned from 0 to 1.
    /// </summary>
    private readonly Dictionary<int, List<Cell>> _blocked = [];

    public void Change(Novice step)
    {
        // Opening runs before closing, so an id in both lists ends up closed.
        foreach (int id in step.OpenWall ?? []) OpenWall(id);
        foreach (int id in step.CloseWall ?? []) CloseWall(id);
        foreach (int id in step.OpenArrow ?? []) Show(TableBattleTool.GetNoviceSourceById(id));
        foreach (int id in step.CloseArrow ?? []) Hide(id);
    }

    public void Clear()
    {
        for (int i = 0; i < _models.Count; i++) Stage.Effects.Hide(_models.ValueAt(i));
    }

    private void OpenWall(int id)
    {
        if (TableBattleTool.GetNoviceSourceById(id) is not { } row) return;
        // Block runs even for a known id, but TryAdd keeps the first list. Opening an open wall
        // finds no free cells, and its empty list must not replace the real one.
        _blocked.TryAdd(id, Block(row));
        Show(row);
    }

    private void CloseWall(int id)
    {
        // Cells that were flagged before this wall came aren't in its list and stay flagged.
        foreach (Cell cell in _blocked.GetValueOrDefault(id) ?? []) cell.mFlagValue = 0;
        Hide(id);
    }

    /// <summary>Along the row to the column of the end, then along the column to its row; each arm leaves its last cell open.</summary>
    private static List<Cell> Block(Noviceresource row)
    {
        List<Cell> blocked = [];
        if (row.Initial is not [int column, int line] || row.Destination is not [int lastColumn, int lastLine]) return blocked;

        int step = CMath.Sign(lastColumn - column);
        for (int next = column; next != lastColumn; next += step) Block(line, next, blocked);
        step = CMath.Sign(lastLine - line);
        for (int next = line; next != lastLine; next += step) Block(next, column, blocked);
        return blocked;
    }

    private static void Block(int line, int column, List<Cell> blocked)
    {
        if (BattleScene.instance.BattleMap[line, column] is not { } cell)
        {
            BDebug.LogError($"[策划]: 新手引导存在空墙体, 坐标为[{line}, {column}]", LogType.UI);
            return;
        }

        if (cell.mFlagValue == 0) blocked.Add(cell);
        cell.mFlagValue = 1;
    }

    /// <summary>The models are made in map coordinates.</summary>
    private void Show(Noviceresource? row)
    {
        if (row is null || _models.ContainsKey(row.Id)) return;
        int model = Stage.Effects.Show(row.Wall, new EffectPlace(null, Pos: SVector3.zero, Forward: SVector3.forward), 0);
        if (model < 0) BDebug.LogError($"[策划]: 墙体资源加载失败 [{row.Id}]", LogType.UI);
        // A failed model is listed too, so the row isn't loaded again until it has been hidden.
        _models.Add(row.Id, model);
    }

    private void Hide(int id)
    {
        if (_models.Remove(id, out int effect)) Stage.Effects.Hide(effect);
    }
}
