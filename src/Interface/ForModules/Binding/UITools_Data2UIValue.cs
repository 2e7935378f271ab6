/*
 * Shows records below root nodes and keeps, for each root, a map from field name to the component
 * found for it. AutoSetValue builds that map through Data2UIMapCache on the first call for a root,
 * then passes each public field to its ComponentValueCache. Sweep runs beside this from
 * construction on and drops the maps of destroyed roots.
 */
using System.Collections;
using System.Reflection;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Writes the public fields of a record into the components that their attributes name.</summary>
public sealed class UITools_Data2UIValue
{
    private const float SecondsBetweenSweeps = 30;

    private readonly Dictionary<Node, Dictionary<string, ComponentValueCache>> _componentCacheMap = [];

    public UITools_Data2UIValue() => IEnumeratorTool.StartRoutine(Sweep());

    /// <summary>What is found below a root is kept for it, by the first record that is shown there.</summary>
    public void AutoSetValue(Node root, object data)
    {
        // Children are searched once per root, so a child added later is not found while the map
        // is kept.
        if (!_componentCacheMap.TryGetValue(root, out Dictionary<string, ComponentValueCache>? map)) _componentCacheMap[root] = map = Data2UIMapCache(root, data);
        foreach (FieldInfo field in data.GetType().GetFields())
        {
            // Matches by name alone: if the first record had Name and a later one has Name and
            // Count, Count is just logged.
            if (map.TryGetValue(field.Name, out ComponentValueCache? target)) target.SetValue(field.GetValue(data));
            else BDebug.Log("该字段配置无节点:" + field.Name, LogType.UI);
        }
    }

    public Dictionary<string, ComponentValueCache> Data2UIMapCache(Node root, object data)
    {
        Dictionary<string, ComponentValueCache> map = [];
        List<UITool_Attribute> tags = root.GetAll<UITool_Attribute>();
        foreach (FieldInfo field in data.GetType().GetFields())
        {
            if (field.GetCustomAttribute<ComponentAttribute>() is not { } attribute)
            {
                BDebug.LogError($"无同名节点或者某些数据为null：{field.Name} - {data.GetType().FullName}", LogType.UI);
                continue;
            }
            string? path = field.GetCustomAttributes<TransformPath>().FirstOrDefault()?.Path;
            // The path goes first; without one, or if it leads nowhere, the tag with the same
            // ToolTag_FieldName decides. A field with neither gets no entry.
            Node? child = (path is null ? null : root.Find(path)) ?? tags.Find(tag => tag.ToolTag_FieldName == attribute.ToolTag_FieldName)?.Node;
            if (child is not null) map[field.Name] = new ComponentValueCache(attribute, child);
        }
        return map;
    }

    private IEnumerator Sweep()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenSweeps);
            // ToArray finishes the walk over the keys before entries are removed.
            foreach (Node gone in _componentCacheMap.Keys.Where(root => root.IsDestroyed).ToArray()) _componentCacheMap.Remove(gone);
        }
    }
}
