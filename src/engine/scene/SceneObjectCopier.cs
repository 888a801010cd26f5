/*
 * Copies in two passes. CopyTree first builds the objects and components from the root down and
 * enters each original with its copy in a map; CopySettings then carries over the authored members
 * of each paired component. A setting may point to a component that comes later in the tree, so
 * none is translated before the map is complete. An instance serves a single call of Copy, since
 * map and pairs belong to one tree.
 */
using System.Collections;

namespace Quorel.Engine;

/// <summary>
/// Copies a tree of objects with their components' settings. References to objects and components inside the tree lead to
/// their copies, all others stay; arrays and lists are copied, what they hold otherwise is shared.
/// </summary>
internal sealed class SceneObjectCopier
{
    /// <summary>
    /// Compares by identity, so that a type with its own Equals can't make two originals count as
    /// one.
    /// </summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    public static SceneObject Copy(SceneObject original)
    {
        var copier = new SceneObjectCopier();
        var copy = copier.CopyTree(original);
        foreach (var (from, to) in copier.components) copier.CopySettings(from, to);
        return copy;
    }

    private SceneObject CopyTree(SceneObject from)
    {
        var to = new SceneObject(from.Name) { Tag = from.Tag, Layer = from.Layer, IsActive = from.IsActive };
        copies.Add(from, to);
        if (from.Rect is { } rect) to.AddRect().CopyFrom(rect);
        to.CopyPlacement(from);
        foreach (var child in from.Children) to.AddChild(CopyTree(child));
        foreach (var component in from.Components)
        {
            var made = (Component)Activator.CreateInstance(component.GetType())!;
            made.Enabled = component.Enabled;
            copies.Add(component, made);
            components.Add((component, made));
            to.Add(made);
        }
        return to;
    }

    private void CopySettings(Component from, Component to)
    {
        foreach (var member in AuthoredMember.Of(from.GetType())) member.Set(to, Translate(member.Get(from)));
    }

    private object? Translate(object? value) => value switch
    {
        SceneObject or Component => copies.GetValueOrDefault(value, value),
        Array { Rank: 1 } array => TranslateItems((Array)array.Clone()),
        IList list when list.GetType().IsGenericType => TranslateItems((IList)Activator.CreateInstance(list.GetType(), list)!),
        _ => value,
    };

    private IList TranslateItems(IList items)
    {
        for (int i = 0; i < items.Count; i++)
        {
            // The list is already the copy here, so the original keeps its references. A list
            // within the list isn't entered and stays shared.
            if (items[i] is SceneObject or Component) items[i] = Translate(items[i]);
        }
        return items;
    }
}
