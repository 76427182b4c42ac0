/*
 * Adds searching, counting and sorting to linked lists. TryFindNode does the searching for Find,
 * Exist and both versions of TryFind, which turn its node into a value, a flag or null. The
 * methods hand out the list's own nodes, and Sort reuses them.
 */
using System.Diagnostics.CodeAnalysis;

namespace SystemExtension.Collections.Generic.LinkedList;

public static class Extension
{
    public static int Count<T>(this LinkedList<T> list, Func<T, bool> predicate)
    {
        var count = 0;
        foreach (var value in list)
        {
            if (predicate(value))
                count++;
        }
        return count;
    }

    public static int CountUp<T>(this LinkedList<T> list, Func<T, bool> predicate) => list.Count(predicate);

    public static bool Exist<T>(this LinkedList<T> list, Func<T, bool> predicate) => list.Find(predicate) is not null;

    public static LinkedListNode<T>? Find<T>(this LinkedList<T> list, Func<T, bool> predicate)
    {
        // The returned flag can be ignored, because the node is null if nothing matches.
        list.TryFindNode(node => predicate(node.Value), out var found);
        return found;
    }

    public static T[] FindAll<T>(this LinkedList<T> list, Func<T, bool> predicate)
    {
        var found = new List<T>();
        foreach (var value in list)
        {
            if (predicate(value))
                found.Add(value);
        }
        return [.. found];
    }

    public static LinkedListNode<T> FindByIndex<T>(this LinkedList<T> list, int index)
    {
        // These checks also reject each index on an empty list, so the first node exists below.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, list.Count);
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        var node = list.First!;
        // Walks from the front, so index 2 takes two steps and high indexes take longer.
        while (index-- > 0)
            node = node.Next!;
        return node;
    }

    public static bool TryFindNode<T>(
        this LinkedList<T> list, Func<LinkedListNode<T>, bool> predicate, [NotNullWhen(true)] out LinkedListNode<T>? node)
    {
        // The next node is read after the predicate has run. A predicate must not remove its node,
        // since that would cut the link and end the search.
        for (node = list.First; node is not null; node = node.Next)
        {
            if (predicate(node))
                return true;
        }
        return false;
    }

    public static bool TryFind<T>(this LinkedList<T> list, Func<T, bool> predicate, [MaybeNullWhen(false)] out T value)
    {
        var node = list.Find(predicate);
        value = node is null ? default : node.Value;
        return node is not null;
    }

    /// <summary>
    /// Gives null and not the default value if nothing matches, so a found 0 can be told apart.
    /// </summary>
    public static T? TryFind<T>(this LinkedList<T> list, Func<T, bool> predicate) where T : struct =>
        list.Find(predicate)?.Value;

    /// <summary>Sorts the list and keeps its nodes, so that references to nodes remain valid.</summary>
    public static void Sort<T>(this LinkedList<T> list, Comparison<T> comparison)
    {
        var nodes = new List<LinkedListNode<T>>(list.Count);
        for (var node = list.First; node is not null; node = node.Next)
            nodes.Add(node);
        // This sort is not stable: elements that compare as equal may change their order.
        nodes.Sort((a, b) => comparison(a.Value, b.Value));

        // A node can belong to just one list at a time, so the nodes must be released before
        // AddLast accepts them again.
        list.Clear();
        foreach (var node in nodes)
            list.AddLast(node);
    }
}
