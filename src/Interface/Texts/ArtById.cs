/*
 * Adds static members to AnalysisInTranslate that lead from a table id to a loaded asset or a
 * written label. GetResourceObj finds the resource row and picks the loader by its file type. The
 * portrait and frame getters first read their own table for a resource id, then go through
 * SpriteOf, which puts a fallback picture in place of one that cannot be had.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Loads what the tables name by id, and writes texts into labels.</summary>
public static class ArtById
{
    /// <summary>
    /// Runs before the first use of a member of this class, so the reader is registered by the time
    /// GetResourceObj loads an AniClip.
    /// </summary>
    static ArtById() => AssetKind.Register(AniClipFile.Extension, AniClipFile.Read);

    extension(AnalysisInTranslate)
    {
        /// <summary>The resource of this id by the kind that its row gives.</summary>
        public static EngineObject? GetResourceObj(int id)
        {
            // An id without a row gives null silently; only an unknown file type is logged.
            if (AnalysisInTranslate.ResourceRow(id) is not { } row) return null;
            string? path = AnalysisInTranslate.PathOf(row);
            switch (row.FileType)
            {
                case 1: return BResources.Load<Sprite>(path);
                case 2 or 5: return BResources.Load<Template>(path);
                case 3: return BResources.Load<AniClip>(path);
                case 4: return BResources.Load<AudioClip>(path);
                default:
                    BDebug.Log("类型不存在:" + id, "red", LogType.UI);
                    return null;
            }
        }

        public static Sprite? GetPlayerHeadSprite(int id)
        {
            Portrait? row = SqliteHelper.DB.FindRow<Portrait>(id);
            // A missing row is only logged: row?.PortraitResource is then null, and SpriteOf
            // answers with the fallback for portraits.
            if (row is null) BDebug.Log("没有这个头像ID:" + id, LogType.UI);
            return SpriteOf(row?.PortraitResource, AnalysisInTranslate.headPortrait);
        }

        /// <summary>Whom the portrait shows, whole and on a clear ground.</summary>
        public static Sprite? GetPlayerHeadFigure(int id) =>
            SqliteHelper.DB.FindRow<Portrait>(id) is { } row && AnalysisInTranslate.GetResourcePath(row.PortraitResource) is { } path
                ? BResources.Load<Sprite>(path + "_figure")
                : AnalysisInTranslate.GetPlayerHeadSprite(id);

        public static Sprite? GetPictureFrameSprite(int id)
        {
            Portraitframe? row = SqliteHelper.DB.FindRow<Portraitframe>(id);
            if (row is null) BDebug.Log("没有这个头像框ID:" + id, LogType.UI);
            return SpriteOf(row?.PortraitFrameResource, AnalysisInTranslate.PictureFrame);
        }

        /// <param name="numbers">For the places that the text leaves open.</param>
        public static void SetText(Text? label, int id, params string[] numbers)
        {
            // A missing label costs only its own text; the caller goes on.
            if (label is null)
            {
                BDebug.Log("Text是空", "red", LogType.UI);
                return;
            }
            AnalysisInTranslate.SetFont(label);
            // Without further arguments numbers is an empty array, and the text is taken as it
            // stands.
            label.text = numbers.Length > 0
                ? AnalysisInTranslate.GetTableInTranslate2(id, numbers)
                : AnalysisInTranslate.GetTableInTranslate(id);
        }

        /// <summary>One font has the letters of all languages.</summary>
        public static void SetFont(Text label) => label.Font = Font.Default;
    }

    /// <summary>
    /// The type test covers several cases at once: no row, a failed load, or a resource of another
    /// kind. An id whose row has file type 4, for example, yields an AudioClip, so the fallback is
    /// loaded. The folderType must be a valid index into faultTolerantPath.
    /// </summary>
    private static Sprite? SpriteOf(int? resource, int folderType) =>
        resource is { } id && AnalysisInTranslate.GetResourceObj(id) is Sprite sprite
            ? sprite
            : BResources.Load<Sprite>(AnalysisInTranslate.faultTolerantPath[folderType]);
}
