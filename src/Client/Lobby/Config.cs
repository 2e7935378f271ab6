using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The settings of the launcher, on "QNFrame" of the first scene. A configuration from the file server replaces most.
/// </summary>
public sealed class Config : Behaviour
{
    private const int FetchSeconds = 10;

    public AssetLoadPath CodeRoot { get; set; }
    public AssetLoadPath SQLRoot { get; set; }
    public AssetLoadPath ArtRoot { get; set; }

    /// <summary>Stands for the packaged folder as the root of the art.</summary>
    public string CustomArtRoot { get; set; } = "";

    public HotfixCodeRunMode CodeRunMode { get; set; }
    public string FileServerUrl { get; set; } = "";

    /// <summary>Where the player gets a new version of the program; empty when the server names no page.</summary>
    public string ProgramPage { get; set; } = "";

    public bool IsHotfix { get; set; }
    public bool IsNeedNet { get; set; } = true;
    public EServerInfo HttpServerIpPort { get; set; } = EServerInfo.Internal1;
    public EGamePlatform gamePlatform { get; set; } = EGamePlatform.QRTW;
    public EDefaultLanguage defultLanguage { get; set; } = (EDefaultLanguage)(Languages.Asked ?? Languages.First);
    public DebugWindowType DebugWindowType { get; set; } = (DebugWindowType)3;

    /// <summary>A notch takes room at the left edge of the screen.</summary>
    public bool IsBangScreen
    {
        get => Screen.HasNotch;
        set => Screen.HasNotch = value;
    }

    private static string SavedCopy => IPath.Combine(Folders.Persistent, $"{QNUtils.GetPlatformPath()}/GameConfig.json");

    protected override void OnStart() => IsBangScreen = false;

    /// <summary>Tells at the end, always, whether the settings came fresh from the server.</summary>
    public void UseServerConfig(Action<bool> callback) => IEnumeratorTool.StartRoutine(UpdateServerConfig(callback));

    private IEnumerator UpdateServerConfig(Action<bool> callback)
    {
        string address = $"{FileServerUrl}/{QNUtils.GetPlatformPath()}/GameConfig.json";
        Log.Info($"网络GameConfig路径::{address}");
        WebRequest request = WebRequest.Get(address);
        request.TimeoutSeconds = FetchSeconds;
        yield return request.Send();

        GameConfig? fresh = request.Error is null ? Read(request.Text, "使用服务器配置:\n") : null;
        if (fresh is not null)
        {
            FileHelper.Try(() => FileHelper.WriteAllText(SavedCopy, request.Text));
        }
        else
        {
            BDebug.LogError($"GameConfig配置无法更新,使用本地:{SavedCopy} 错误码:{request.Error}", LogType.UI);
        }
        GameConfig? found = fresh ?? (VqTools.GetFileDataString(SavedCopy) is { } kept ? Read(kept, "使用本地配置:\n") : null);
        if (found is not null) Take(found);
        callback(fresh is not null);
    }

    /// <summary>Nothing when the text is no configuration.</summary>
    private static GameConfig? Read(string text, string heading)
    {
        try
        {
            if (EncodeTools.GetJsonEncryptState(text) == EnumEncryptionModeType.Release) text = EncodeTools.Decrypt(text);
            GameConfig? config = Json.Read<GameConfig>(text);
            BDebug.Log(heading + text, LogType.UI);
            return config;
        }
        catch (Exception fault) when (fault is FormatException or System.Text.Json.JsonException or System.Security.Cryptography.CryptographicException)
        {
            BDebug.LogError(heading + fault.Message, LogType.UI);
            return null;
        }
    }

    private void Take(GameConfig config)
    {
        CodeRoot = config.CodeRoot ?? CodeRoot;
        SQLRoot = config.SQLRoot ?? SQLRoot;
        ArtRoot = config.ArtRoot ?? ArtRoot;
        CodeRunMode = config.CodeRunMode ?? CodeRunMode;
        ProgramPage = config.ProgramPage ?? ProgramPage;
        IsHotfix = config.IsHotfix ?? IsHotfix;
        IsNeedNet = config.IsNeedNet ?? IsNeedNet;
        HttpServerIpPort = config.HttpServerIpPort ?? HttpServerIpPort;
        gamePlatform = config.gamePlatform ?? gamePlatform;
        if (Languages.Asked is null) defultLanguage = config.defultLanguage ?? defultLanguage;
        DebugWindowType = config.DebugWindowType ?? DebugWindowType;
    }
}
