namespace SystemExtension.Collections.IEnumerator;

public static class Extension
{
    /// <summary>
    /// Advances a task by one step, the innermost task that it waits on first. When that one ends, the same call
    /// advances the task that waited.
    /// </summary>
    public static bool MoveNextRecursion(this System.Collections.IEnumerator task) =>
        task.Current is System.Collections.IEnumerator inner && inner.MoveNextRecursion() || task.MoveNext();
}
