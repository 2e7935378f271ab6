using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Pets as models: as large as the main scene needs them, or as their own page does.</summary>
public sealed partial class PetSelectUiMgr
{
    public const int MainScene = 0, PetPage = 1;

    private const int FallbackModel = 10201006;
    private const float Thousandths = 1000;

    /// <param name="type"><see cref="MainScene"/> or <see cref="PetPage"/>.</param>
    public static ModelInfo? ModelOf(int skin, int type)
    {
        if (SqliteHelper.DB.FindRow<Petskin>(skin) is not { } row)
        {
            BDebug.Log($"找不到这个皮肤模型{skin}", "red", LogType.UI);
            return null;
        }
        (int scale, List<int> place) = type == PetPage ? (row.Scale1, row.ScalePosition1) : (row.Scale2, row.ScalePosition2);
        string path = AnalysisInTranslate.GetResourcePath(row.HighPolygonModel) ?? AnalysisInTranslate.GetResourcePath(FallbackModel) ?? "";
        return new ModelInfo(path, place is [var x, var y, var z] ? new Vector3(x, y, z) / Thousandths : default, scale: scale / Thousandths);
    }

    /// <summary>Puts a pet below a node.</summary>
    public static Node? SetPetObject(int skin, int type, Node parent)
    {
        if (ModelOf(skin, type) is not { } model || BResources.Load<Template>(model.path)?.Copy(parent) is not { } pet) return null;
        pet.LocalPosition = model.pos;
        pet.LocalScale *= model.scale;
        return pet;
    }
}
