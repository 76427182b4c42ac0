using SystemExtension.Collections.Generic.IList;

namespace SystemExtension.Array;

public static class ArrayExtension
{
    /// <summary>
    /// Shuffles the array by swapping each element with a random one. Not all orders are equally likely, but this must stay: the order of
    /// server hosts depends on exactly this sequence of random numbers.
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
    /// <summary>Returns a shuffled copy. Here all orders are equally likely, unlike in <see cref="ArrayExtension"/>.</summary>
    public static void Shuffle<T>(out T[] shuffled, T[] source)
    {
        shuffled = [.. source];
        ((IList<T>)shuffled).Shuffle();
    }
}
