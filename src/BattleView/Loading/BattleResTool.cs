/*
 * Starts the loads of the map and of the hero, tower and pet models that BattleArt waits for. The
 * three model methods wrap the callback in OrSay, look the skin up in its table and pass the
 * resource id to Load, which finds the path and loads the template. A failure at one of these
 * steps goes through Fail, which calls back with null, so that whoever counts the loads still gets
 * an answer.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.BattleView;

/// <summary>
/// Loads the models of a battle. Each load ends in one call, with a hidden copy below the model root or with nothing.
/// </summary>
public static class BattleResTool
{
    /// <summary>Puts the map with all its buildings into the scene.</summary>
    public static void AsyncLoadBattleModel(string path, Action? onComplete) => BResources.AsyncLoad<Template>(path, template =>
    {
        if (template is null)
        {
            Log.Error($"场景模型加载失败!, 加载的路径为:{path}");
        }
        else
        {
            Node map = template.Copy(MobaGameSys.instance.MapRoot);
            map.Name = BattleScene.BATTLE_SCENE_NAME;
            map.Position = Vector3.Zero;
            map.Get<LandRenderer>()?.IsTurned = Sides.Own == ECamp.ERed;
            Log.Info("场景预制加载成功!");
        }
        // Called after a failure too, so that the caller's count of open loads can reach zero.
        onComplete?.Invoke();
    });

    public static void AsyncLoadHeroModel(int skinId, Action<Node?> onComplete)
    {
        // Wrapped before the first check, so that each way out below runs through OrSay. A missing
        // row thus logs two lines, first the reason, then the skin.
        onComplete = OrSay($"加载英雄模型失败：英雄的皮肤id={skinId}", onComplete);
        if (TableBattleTool.GetHeroSkinById(skinId)?.LowPolygonModel is not { } id)
        {
            Fail($"[策划]: HeroSkin 表里查无此 id= {skinId}", onComplete);
            return;
        }
        string fault = $"[策划]: ResourceTration 表没有该资源id{id}";
        Load(id, "加载英雄模型路径: ", fault, fault, onComplete);
    }

    public static void AsyncLoadArtificialGunModel(int skinId, Action<Node?> onComplete)
    {
        onComplete = OrSay($"加载模型失败：塔的皮肤id= {skinId}", onComplete);
        bool isPersonal = BattleUnits.IsPersonalTowerSkin(skinId);
        // Null when the chosen table has no row for the skin; the same flag picks the table that
        // the error names.
        int? model = isPersonal
            ? TableBattleTool.GetPersonPagodaSkinById(skinId)?.LowPolygonModel
            : TableBattleTool.GetPublicPagodaSkinById(skinId)?.LowPolygonModel;
        if (model is { } id)
            Load(id, "加载人造炮模型路径: ", $"[策划]: ResourceTration 表没有该资源1 id= {id}", $"[策划]: ResourceTration 表没有该资源2 id= {id}", onComplete);
        else
            Fail($"[策划]: {(isPersonal ? "PersonPagodaSkin" : "PublicPagodaSkin")} 表里查无此 id= {skinId}", onComplete);
    }

    public static void AsyncLoadPetModel(int skinId, Action<Node?> onComplete)
    {
        onComplete = OrSay($"加载模型失败：宠物的皮肤id= {skinId}", onComplete);
        // No reasons are handed over for a pet, so a missing path or template logs only the line
        // from OrSay.
        if (TableBattleTool.GetPetSkinDataById(skinId) is { } row) Load(row.LowPolygonModel, "加载宠物模型路径: ", null, null, onComplete);
        else Fail($"[策划]: 宠物皮肤表没有该皮肤id= {skinId}", onComplete);
    }

    private static void Load(int resourceId, string what, string? noPath, string? noModel, Action<Node?> onComplete)
    {
        string? path = AnalysisInTranslate.GetResourcePath(resourceId);
        // Without a path the callback runs before Load returns, not later as after a real load.
        if (string.IsNullOrEmpty(path))
        {
            Fail(noPath, onComplete);
            return;
        }
        Log.Info(what + path);
        BResources.AsyncLoad<Template>(path, template =>
        {
            if (template is null) Fail(noModel, onComplete);
            else onComplete(CopyHidden(template));
        });
    }

    private static Node CopyHidden(Template template)
    {
        Node model = template.Copy();
        // Stays hidden until BattleArt takes it for a unit.
        model.Active = false;
        model.PutInto(MobaGameSys.instance.ModelRoot);
        return model;
    }

    private static void Fail(string? fault, Action<Node?> onComplete)
    {
        if (fault is not null) Log.Error(fault);
        onComplete(null);
    }

    /// <summary>After the reason, the skin that will not be seen.</summary>
    private static Action<Node?> OrSay(string fault, Action<Node?> onComplete) => model =>
    {
        if (model is null) Log.Error(fault);
        onComplete(model);
    };
}
