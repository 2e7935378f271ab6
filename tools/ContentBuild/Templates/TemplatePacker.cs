/*
 * Reads the XML templates into object trees, checks what they refer to and hands them to the
 * output as assets. FindJobs gives a single job, whose Run first sets the static hooks of
 * Templates and then packs file by file. Texts, table rows and child fields are checked at once,
 * while other assets are passed on as needs. Templates that lie in others come back through
 * FindAsset to Read, whose cache all files of the run share.
 */
using System.Numerics;
using System.Text;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;

namespace Valley.ContentBuild;

/// <summary>
/// Windows, cells, scenes: every object tree that a person writes. Each is read with the game's own classes, so that
/// a wrong component, field or path is found here and not by a player.
/// </summary>
public sealed class TemplatePacker : IContentPacker
{
    private const string Folder = "content/templates";
    private const string Styles = "content/styles.xml";

    public IEnumerable<PackJob> FindJobs(ContentSource content)
    {
        // One job for all: templates lie in each other, and the engine that reads them lives on one thread. They name classes of the game.
        string[] inputs = [Folder, Styles, TableSet.Folder, "src/Engine", "src/Interface", "src/BattleView", "src/Client"];
        // Run is created inside the lambda, so the tables are asked for text ids only when the job
        // runs, and each run starts with an empty cache.
        return [new PackJob("templates", inputs, output => new Run(content, output).PackAll())];
    }

    private sealed class Run(ContentSource content, PackOutput output)
    {
        /// <summary>
        /// By resource path. A null stands for a template that is still being read, has no file or
        /// could not be read.
        /// </summary>
        private readonly Dictionary<string, Template?> _read = [];
        private readonly HashSet<string> _textIds = [.. content.Tables.Rows<Translate>().Select(row => $"@{row.Id}")];

        public void PackAll()
        {
            GameCode.Use();
            ChildFieldCheck childFields = new();
            // The hook and the styles must be set before the first Pack, because reading a
            // template relies on them.
            Templates.FindAsset = FindAsset;
            List<TemplateFault> faults = [];
            Templates.Styles = StyleSheet.Read(Styles, content.ReadText(Styles), faults);
            Report(faults);
            output.Asset("styles.txt", content.ReadBytes(Styles), AssetTypeEnum.TextFile);
            foreach (string file in content.Files(Folder, "*.xml")) Pack(file, childFields);
        }

        private void Pack(string file, ChildFieldCheck childFields)
        {
            string path = ResourcePath(file);
            if (Read(path) is not { } template) return;
            foreach (TemplateUse use in template.Uses)
                if (FaultOf(use) is { } text) output.Fault(new Fault(file, use.Line, use.Column, text));
            // These faults come without a place, so they point at the start of the file.
            foreach (string fault in childFields.FaultsOf(path, template.Root)) output.Fault(new Fault(file, 1, 1, fault));
            // Texts and rows have been checked by FaultOf above; what is left are assets that
            // other jobs may make, so their absence can't be judged yet.
            PackedNeed[] needs = [.. template.Uses.Where(use => use.Kind != typeof(string) && !IsRow(use)).Select(use => NeedOf(file, use))];
            output.Asset($"{path}.prefab", Encoding.UTF8.GetBytes(content.ReadText(file)), AssetTypeEnum.ObjectTemplate, needs);
        }

        private string? FaultOf(TemplateUse use)
        {
            if (use.Kind == typeof(string)) return _textIds.Contains(use.Name) ? null : $"there is no text {use.Name[1..]}";
            // Returns for every row reference, so the check for word pictures below sees only
            // assets and templates.
            if (IsRow(use)) return int.TryParse(use.Name, out int id) && !content.Tables.Has(use.Kind, id) ? $"there is no {use.Kind.Name} {id}" : null;
            // Players would see a white box.
            return use.Copy?.GetAll<WordPicture>(includeInactive: true).Find(words => words.IsOpen) is { } open
                ? $"\"{open.Node.Name}\" has no word picture: set its resource, an id of {nameof(Resourcetration)}"
                : null;
        }

        private static bool IsRow(TemplateUse use) => use.Kind.IsAssignableTo(typeof(ITableRow));

        private Template? Read(string path)
        {
            if (_read.TryGetValue(path, out Template? known)) return known;
            // Entered before reading, so that a template which contains itself, directly or
            // through another, finds null here and does not recurse without end. It also keeps a
            // failed path from being read and reported twice.
            _read[path] = null;
            string file = $"{Folder}/{path}.xml";
            if (!content.Exists(file)) return null;
            List<TemplateFault> faults = [];
            Template? template = TemplateReader.Read(path, file, content.ReadText(file), faults);
            Report(faults);
            return _read[path] = template;
        }

        /// <summary>
        /// Templates are really read, as their content becomes part of the tree; other kinds get an
        /// empty object.
        /// </summary>
        private EngineObject? FindAsset(Type kind, string path) => kind == typeof(Template) ? Read(path) : StandIn(kind, path);

        private static PackedNeed NeedOf(string file, TemplateUse use)
        {
            // The fault is made in advance, while the place of the use is known, and travels with
            // the need.
            string extension = AssetKind.Of(use.Kind)?.Extension ?? "";
            return new PackedNeed(use.Name + extension, new Fault(file, use.Line, use.Column, $"there is no {use.Kind.Name} \"{use.Name}\""));
        }

        /// <summary>Whether there is such an asset is only known when all jobs have run.</summary>
        private static EngineObject? StandIn(Type kind, string path)
        {
            // One pixel is enough to build the tree; only the name matters for the sprite, model
            // and land. A kind not listed gives null.
            Texture pixel = new(1, 1);
            if (kind == typeof(Sprite)) return new Sprite(pixel) { Name = path };
            if (kind == typeof(Texture)) return pixel;
            if (kind == typeof(Model)) return new Model(new Mesh([], []), new Rig(new Vector3[Rig.BoneCount]), [], []) { Name = path };
            if (kind == typeof(Land)) return new Land(Mood.Studio, [], []) { Name = path };
            return null;
        }

        private void Report(List<TemplateFault> faults)
        {
            foreach (TemplateFault fault in faults) output.Fault(new Fault(fault.File, fault.Line, fault.Column, fault.Text));
        }

        /// <summary>
        /// Cuts the folder with its slash and the extension: "content/templates/shop/Main.xml"
        /// becomes "shop/Main".
        /// </summary>
        private static string ResourcePath(string file) => file[(Folder.Length + 1)..^".xml".Length];
    }
}
