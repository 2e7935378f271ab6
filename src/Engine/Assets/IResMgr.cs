/*
 * Declares asset access by path: a load returns its result directly or passes it to a callback,
 * null included.
 */
namespace Valley.Engine;

/// <summary>What stands behind <see cref="BResources"/>.</summary>
public partial interface IResMgr
{
    void UnloadAsset<T>(string path, bool isForceUnload) where T : EngineObject;

    T? Load<T>(string path) where T : EngineObject;

    int AsyncLoad<T>(string path, Action<T?> callback) where T : EngineObject;
}
