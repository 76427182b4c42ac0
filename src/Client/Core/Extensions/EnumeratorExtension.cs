namespace SystemExtension.Collections.IEnumerator;

public static class Extension
{
    /// <summary>
    /// Advances a coroutine by one step. If it is waiting for another coroutine, the innermost one advances; when that ends, the waiting
    /// one advances in the same call.
    /// </summary>
    public static bool MoveNextRecursion(this System.Collections.IEnumerator task) =>
        task.Current is System.Collections.IEnumerator inner && inner.MoveNextRecursion() || task.MoveNext();
}
