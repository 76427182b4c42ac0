/*
 * Adds searching, shuffling and summing to lists and arrays. Searches in lists go through
 * FindIndex and TryByIndex, so a failed search ends as an index out of range and not as an
 * exception. The overloads with RefPredicate differ in whether a predicate can change the
 * elements: it can in the array version of TryFind, but elsewhere it gets a copy.
 */
using System.Diagnostics.CodeAnalysis;

namespace SystemExtension.Collections.Generic.IList;

/// <summary>Extensions for typed lists, with separate versions for arrays where these behave differently.</summary>
public static class Extension
{
    public static bool InRange<T>(this IList<T> list, int index) => index >= 0 && index < list.Count;

    /// <summary>Limits an index to the range from 0 to the number of elements (inclusive).</summary>
    public static int InRangeClamp<T>(this IList<T> list, int index) => index < 0 ? 0 : Math.Min(index, list.Count);

    public static bool TryByIndex<T>(this IList<T> list, int index, [MaybeNullWhen(false)] out T element)
    {
        var found = list.InRange(index);
        element = found ? list[index] : default;
        return found;
    }

    /// <summary>
    /// Returns null for a bad index, so that a missing element differs from one that is 0.
    /// </summary>
    public static T? TryByIndex<T>(this IList<T> list, int index) where T : struct =>
        list.TryByIndex(index, out var element) ? element : null;

    public static int FindIndex<T>(this IList<T> list, Func<T, bool> predicate)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (predicate(list[i]))
                return i;
        }
        return -1;
    }

    /// <summary>
    /// The predicate gets a reference to the lambda's parameter, so what it assigns is lost.
    /// </summary>
    public static int FindIndex<T>(this IList<T> list, RefPredicate<T> predicate) => list.FindIndex(element => predicate(ref element));

    /// <summary>
    /// FindIndex returns -1 if nothing matches, which TryByIndex reports as not found.
    /// </summary>
    public static bool TryFind<T>(this IList<T> list, Func<T, bool> predicate, [MaybeNullWhen(false)] out T element) =>
        list.TryByIndex(FindIndex(list, predicate), out element);

    public static T? TryFind<T>(this IList<T> list, Func<T, bool> predicate) where T : struct =>
        list.TryFind(predicate, out var element) ? element : null;

    /// <summary>Finds an element. The predicate receives the array's own elements by reference, so it can change them.</summary>
    public static bool TryFind<T>(this T[] array, RefPredicate<T> predicate, [MaybeNullWhen(false)] out T element)
    {
        for (var i = 0; i < array.Length; i++)
        {
            // Changes stay in the array even for elements that the predicate rejects.
            if (predicate(ref array[i]))
            {
                // Read after the predicate has run, so the result includes its changes.
                element = array[i];
                return true;
            }
        }
        element = default;
        return false;
    }

    public static T? TryFind<T>(this T[] array, RefPredicate<T> predicate) where T : struct =>
        array.TryFind(predicate, out var element) ? element : null;

    /// <summary>Finds all matching elements. The predicate receives copies, so its changes do not affect the list or the result.</summary>
    public static List<T> FindAll<T>(this IList<T> list, RefPredicate<T> predicate)
    {
        var found = new List<T>(list.Count);
        for (var i = 0; i < list.Count; i++)
        {
            // The predicate may change this variable; the element added below is read from the
            // list again.
            var element = list[i];
            if (predicate(ref element))
                found.Add(list[i]);
        }
        return found;
    }

    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            // The draw uses the old n, and the swap uses the reduced one. With 3 elements, an
            // index from 0 to 2 is swapped with 2, then one from 0 to 1 with 1. Lists with fewer
            // than 2 elements draw no random number.
            var k = GameRandom.Range(0, n--);
            (list[n], list[k]) = (list[k], list[n]);
        }
    }

    /// <summary>
    /// A null list counts as empty and gives 0.
    /// </summary>
    public static long SumIf<T>(this IList<T>? list, Func<T, long> func)
    {
        var sum = 0L;
        foreach (var element in list ?? [])
            sum += func(element);
        return sum;
    }

    /// <summary>
    /// The cast to long selects the overload above. Without it, the call would choose this method
    /// again and never end.
    /// </summary>
    public static int SumIf<T>(this IList<T>? list, Func<T, int> func) => (int)list.SumIf(element => (long)func(element));

    public static long CountIf<T>(this IList<T>? list, Func<T, bool> predicate) => list.SumIf(element => predicate(element) ? 1L : 0L);

    /// <summary>
    /// Arrays prefer this version, which counts in int, to the one for lists, which returns long.
    /// </summary>
    public static int CountIf<T>(this T[]? array, Func<T, bool> predicate) => array.SumIf(element => predicate(element) ? 1 : 0);
}
