namespace SystemExtension.Collections.IEnumerator;

public static class Extension
{
    /// <summary>
    /// Advances a task by one step, beginning with the innermost task for which it waits. If that one ends, the waiting task advances in
    /// the same call.
    /// </summary>
    public static bool MoveNextRecursion(this System.Collections.IEnumerator task) =>
        task.Current is System.Collections.IEnumerator inner && inner.MoveNextRecursion() || task.MoveNext();
}
