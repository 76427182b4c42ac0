/*
 * Copies an untyped collection into a new array; an element of another type throws
 * InvalidCastException.
 */
namespace SystemExtension.Collections.ICollection;

public static class Extension
{
    public static T[] GetValues<T>(this System.Collections.ICollection collection) => [.. collection.Cast<T>()];
}
