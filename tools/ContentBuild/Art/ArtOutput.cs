/*
 * Adds to PackOutput the ways to pack a built figure: its shape as a .model asset and, for each
 * path, a .prefab that needs this shape.
 */
using System.Text;
using System.Xml.Linq;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Packs models and the objects that show them.</summary>
internal static class ArtOutput
{
    extension(PackOutput output)
    {
        /// <summary>A figure under one or more names; its shape is packed once.</summary>
        public Model Figure(Figure figure, params ReadOnlySpan<string> paths)
        {
            // Only the first path gets a .model: a/x and a/y give a/x.model, a/x.prefab and
            // a/y.prefab, and both prefabs need a/x.model. At least one path must be given.
            Model model = figure.Build();
            output.Model(paths[0], model);
            foreach (string path in paths) output.Object(path, ModelTemplate.Of(model, Path.GetFileName(path), paths[0]), Need(paths[0]));
            return model;
        }

        public void Model(string path, Model model)
        {
            using MemoryStream file = new();
            ModelFile.Write(file, model);
            output.Asset($"{path}.model", file.ToArray());
        }

        public void Object(string path, XElement node, params PackedNeed[] needs) =>
            output.Asset($"{path}.prefab", Encoding.UTF8.GetBytes(node.ToString()), AssetTypeEnum.ObjectTemplate, needs);
    }

    /// <summary>
    /// Takes the path without its ending, which must match the one that Model adds.
    /// </summary>
    public static PackedNeed Need(string model) => new($"{model}.model", new Fault("tools/Art", 1, 1, $"there is no model \"{model}\""));
}
