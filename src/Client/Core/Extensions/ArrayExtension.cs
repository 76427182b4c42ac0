using SystemExtension.Collections.Generic.IList;

namespace SystemExtension.Array;

public static class ArrayExtension
{
    /// <summary>
    /// Swaps every place with any place. The orders are not equally likely, and the host lists are drawn with this
    /// very row of numbers.
    /// </summary>
    public static void Shuffle<T>(this T[] array)
    {
        if (array.Length < 2)
            return;
        for (var i = 0; i < array.Length; i++)
        {
            var other = GameRandom.Range(0, array.Length);
            (array[i], array[other]) = (array[other], array[i]);
        }
    }

    public static void Shuffle<T>(out T[] shuffled, T[] source)
    {
        shuffled = [.. source];
        shuffled.Shuffle();
    }

    public static T? FindTry<T>(this T[] array, Func<T, bool> predicate) where T : struct => array.TryFind(predicate);

    public static int Count<T>(this T[] array, Func<T, bool> predicate) => array.CountIf(predicate);
}

public static class Extension
{
    /// <summary>Every order is equally likely here, unlike in the other class.</summary>
    public static void Shuffle<T>(out T[] shuffled, T[] source)
    {
        shuffled = [.. source];
        ((IList<T>)shuffled).Shuffle();
    }
}
