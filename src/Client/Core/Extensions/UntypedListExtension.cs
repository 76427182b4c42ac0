/*
 * Adds searching, bounds-checked access, shuffling and summing to untyped lists, whose elements
 * arrive as object. Searches report a miss as -1, which the bounds check then rejects, so the
 * methods can be chained without a special case. Summing and counting share one loop that adds up
 * long values.
 */
using System.Collections;

namespace SystemExtension.Collections.List;

public static class Extension
{
    public static int FindIndex(this IList list, Func<object?, bool>? predicate)
    {
        if (predicate is not null)
        {
            for (var i = 0; i < list.Count; i++)
            {
                if (predicate(list[i]))
                    return i;
            }
        }
        return -1;
    }

    public static bool InRange(this IList list, int index) => index >= 0 && index < list.Count;

    public static bool TryByIndex(this IList list, int index, out object? element)
    {
        var found = list.InRange(index);
        element = found ? list[index] : null;
        return found;
    }

    /// <summary>
    /// A miss gives index -1, which TryByIndex turns into false and a null element.
    /// </summary>
    public static bool TryFind(this IList list, Func<object?, bool>? predicate, out object? element) =>
        list.TryByIndex(list.FindIndex(predicate), out element);

    public static void Shuffle(this IList list)
    {
        for (var n = list.Count; n > 1;)
        {
            // Range gets the count of entries still to be placed, and n then drops to the last of
            // them: with three entries, Range(0, 3) picks the partner for index 2.
            var k = GameRandom.Range(0, n--);
            (list[n], list[k]) = (list[k], list[n]);
        }
    }

    public static long SumIf(this IList? list, Func<object?, long> func)
    {
        var sum = 0L;
        // For a null list the comparison with null is false, so the sum is 0.
        for (var i = 0; i < list?.Count; i++)
            sum += func(list[i]);
        return sum;
    }

    /// <summary>
    /// The cast to long selects the other overload; without it, this method would call itself
    /// endlessly.
    /// </summary>
    public static int SumIf(this IList? list, Func<object?, int> func) => (int)list.SumIf(element => (long)func(element));

    public static long CountIf(this IList? list, Func<object?, bool> predicate) => list.SumIf(element => predicate(element) ? 1L : 0L);

    /// <summary>Limits an index to the range from 0 to the array's length (inclusive).</summary>
    public static int InRangeClamp<T>(this T[] array, int index) => index < 0 ? 0 : Math.Min(index, array.Length);
}
