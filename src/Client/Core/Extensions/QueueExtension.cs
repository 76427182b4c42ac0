/*
 * Reads or removes the front element, and returns the default value instead of throwing if the
 * queue is empty.
 */
namespace SystemExtension.Collections.Generic.Queue;

public static class Extension
{
    public static T? PeekTry<T>(this Queue<T> queue) => queue.TryPeek(out var front) ? front : default;

    public static T? DequeueTry<T>(this Queue<T> queue) => queue.TryDequeue(out var front) ? front : default;
}
