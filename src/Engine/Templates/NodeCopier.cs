/*
 * Copies a node tree in two passes. CopyNode first makes all nodes and a fresh twin of each
 * component, noting them in _copies and _components; only then does CopyTree carry over the
 * values, so that a reference can also lead to something further down the tree. Each copy has its
 * own instance, as both collections belong to one tree.
 */
using System.Collections;

namespace Valley.Engine;

/// <summary>
/// Copies a node with all below it. References to copied nodes and components lead to the copies, all others stay.
/// A component's own state starts fresh: only what a template could set is taken over.
/// </summary>
internal sealed class NodeCopier
{
    private readonly Dictionary<EngineObject, EngineObject> _copies = [];
    private readonly List<(Component From, Component To)> _components = [];
    /// <summary>
    /// True when a template is copied to where no template is: only then are texts translated.
    /// Inside another template they stay as written, for a later copy to translate.
    /// </summary>
    private readonly bool _comesAlive;

    private NodeCopier(bool comesAlive) => _comesAlive = comesAlive;

    public static Node Copy(Node source, Node? parent) =>
        Lifecycle.Build(() => new NodeCopier(source.IsTemplate && parent is not { IsTemplate: true }).CopyTree(source, parent));

    private Node CopyTree(Node source, Node? parent)
    {
        Node copy = CopyNode(source, parent);
        foreach ((Component from, Component to) in _components) CopyMembers(from, to);
        foreach ((Component from, Component to) in _components) KeepWords(from as Text, to as Text);
        return copy;
    }

    /// <summary>So that the copy can change its language.</summary>
    private void KeepWords(Text? from, Text? to)
    {
        if (from is null || to is null) return;
        // The source's text is still as the template wrote it, since only the twin received the
        // translation; so its id can be read here.
        if (from.TextId != 0) to.ShowWordsOf(from.TextId);
        else if (_comesAlive && Templates.TryGetTextId(from.text, out int id)) to.ShowWordsOf(id);
    }

    private Node CopyNode(Node source, Node? parent)
    {
        Node copy = new(source.Name, parent) { Layer = source.Layer, Template = source.Template };
        _copies[source] = copy;
        foreach (Component component in source.Components)
        {
            // Component classes need a public constructor without parameters; members that
            // templates cannot set keep what it gave them.
            Component twin = (Component)Activator.CreateInstance(component.GetType())!;
            _copies[component] = twin;
            _components.Add((component, twin));
            copy.Add(twin);
        }
        copy.CopyPlace(source);
        foreach (Node child in source.Children) CopyNode(child, copy);
        copy.Active = source.Active;
        return copy;
    }

    private void CopyMembers(object from, object to)
    {
        foreach (Member member in Member.Of(from.GetType())) member.Set(to, CopyValue(member.Get(from)));
    }

    /// <summary>
    /// Arrays, lists and records are made anew with their contents, so that changing them in a copy
    /// leaves the source alone.
    /// </summary>
    private object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or ValueType:
                return value;
            case string text:
                // Only now, because the player may have changed the language since the template was read.
                return _comesAlive ? Templates.Translate(text) : text;
            case EngineObject it:
                return _copies.GetValueOrDefault(it, it);
            case Array array:
                Array twins = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (int i = 0; i < array.Length; i++) twins.SetValue(CopyValue(array.GetValue(i)), i);
                return twins;
            case IList list when value.GetType().IsGenericType:
                IList copies = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (object? item in list) copies.Add(CopyValue(item));
                return copies;
            default:
                return CopyRecord(value);
        }
    }

    private object CopyRecord(object value)
    {
        // What cannot be made without arguments is shared with the source. Records are not noted
        // in _copies: one that two members share becomes two.
        if (value.GetType().GetConstructor(Type.EmptyTypes) is null) return value;
        object copy = Activator.CreateInstance(value.GetType())!;
        CopyMembers(value, copy);
        return copy;
    }
}
