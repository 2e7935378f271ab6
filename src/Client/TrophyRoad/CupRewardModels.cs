using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The models of rewards that can be worn. Only cells in view have one.</summary>
internal sealed class CupRewardModels
{
    private const string Picture = "RawImage";

    private static readonly RenderTextureModel.RenderInfo _picture = new(width: 350, height: 412);

    private readonly Dictionary<Node, RenderTextureModel> _models = [];

    /// <returns>False when the reward has no model.</returns>
    public bool Show(Node holder, Cupreward row, ItemConfig? item)
    {
        if (item is null || Hub.obtainMgr.GetModelPathByItemConfig(item) is not { Length: > 0 } path)
        {
            Clear(holder);
            return false;
        }
        ModelInfo model = ModelInfo.FromTable(path, row.ScalePosition2, row.Scale2, new Vector3(0, 180, 0));
        if (_models.TryGetValue(holder, out RenderTextureModel? shown)) shown.UpdateModel(model);
        else _models[holder] = new RenderTextureModel(holder, _picture, model, holder.Find<RawImage>(Picture));
        return true;
    }

    /// <summary>A cell that was copied from one with a model has its picture too.</summary>
    public void Clear(Node holder)
    {
        if (_models.Remove(holder, out RenderTextureModel? shown)) shown.Clear();
        holder.Find(Picture)?.DestroyNow();
    }

    public void Clear()
    {
        foreach (Node holder in _models.Keys.ToArray()) Clear(holder);
    }
}
