/*
 * Initialises the client when the launcher starts; its frame calls do nothing.
 */
using Valley.Foundation;

namespace Valley.Client;

public sealed class GameStart : IGameStart
{
    public void Start()
    {
        BDebug.Log("Game启动!", "red", LogType.UI);
        Game.Client.Init();
    }

    public void Tick() { }

    public void LateTick() { }
}
