using System.Security.Cryptography;
using Microsoft.AspNetCore.Http;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>Hands out the packed content, its list of versions and the settings that a client begins with.</summary>
internal sealed class FileService(string content)
{
    private static readonly string[] _platforms = ["Windows", "Android", "iOS"], _module = ["Hotfix", "hotfix.dll"];

    public Task Answer(HttpContext context)
    {
        string[] path = context.Request.Path.Value!.Split('/', StringSplitOptions.RemoveEmptyEntries);
        string platform = path.Length > 0 && _platforms.Contains(path[0]) ? path[0] : "";
        if (platform != "") path = path[1..];
        if (path is ["GameConfig.json"]) return context.Response.WriteAsync(Configuration);
        if (path is [var list] && list == $"{platform}_VersionConfig.json") return context.Response.WriteAsync(Versions(platform));
        return FileAt(platform, path) is { } file ? context.Response.SendFileAsync(file) : NotFound(context);
    }

    /// <summary>
    /// Only clients that update themselves ask for it: they find art and tables where the updates go. What it doesn't
    /// name is left to them.
    /// </summary>
    private string Configuration => Json.Write(new
    {
        CodeRoot = FileAt("", _module) is null ? AssetLoadPath.Editor : AssetLoadPath.Persistent, SQLRoot = AssetLoadPath.Persistent, ArtRoot = AssetLoadPath.Persistent,
        IsHotfix = true, IsNeedNet = true, HttpServerIpPort = EServerInfo.Internal1, gamePlatform = EGamePlatform.morvel,
        DebugWindowType = (DebugWindowType)3,
    });

    private static Task NotFound(HttpContext context)
    {
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    /// <summary>Only what the content build writes, never a name that leads out of the folder.</summary>
    private string? FileAt(string platform, string[] path)
    {
        string? name = path switch
        {
            ["Local.db"] => "Local.db",
            ["Art", var hash] when hash.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '.') && hash.Trim('.') != "" => Path.Combine("Art", hash),
            ["Hotfix", "hotfix.dll"] => Path.Combine("Hotfix", "hotfix.dll"),
            _ => null,
        };
        if (name is null) return null;
        string file = Path.Combine(content, platform, name);
        if (!File.Exists(file)) file = Path.Combine(content, name);
        return File.Exists(file) ? Path.GetFullPath(file) : null;
    }

    private string Versions(string platform)
    {
        string manifest = FileAt(platform, ["Art", "Config.json"])!;
        List<Asset> art = Json.Read<List<Asset>>(File.ReadAllText(manifest))!;
        string? module = FileAt(platform, _module);
        string tables = FileAt(platform, ["Local.db"])!;
        return Json.Write(new
        {
            Platfrom = platform,
            APKVersion = typeof(Json).Assembly.GetName().Version!.ToString(3),
            Version = VersionOf(manifest),
            ManifestDigest = DigestOf(manifest),
            CodeVersion = module is null ? 0.1 : VersionOf(module),
            CodeDigest = module is null ? "" : DigestOf(module),
            LocalDBVersion = VersionOf(tables),
            LocalDBDigest = DigestOf(tables),
            // What is packed into another file has none of its own.
            Assets = art.Where(asset => string.IsNullOrEmpty(asset.Package)).Select(asset => new { asset.Hash, asset.Name }).DistinctBy(asset => asset.Hash),
        });
    }

    private static string DigestOf(string file) => Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(file)));

    /// <summary>Rises with each build of the content.</summary>
    private static double VersionOf(string file) => new DateTimeOffset(File.GetLastWriteTimeUtc(file)).ToUnixTimeSeconds();

    private sealed record Asset(string Hash, string Name, string? Package);
}
