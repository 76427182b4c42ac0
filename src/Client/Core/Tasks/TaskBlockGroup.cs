using System.Collections;
using SystemExtension.Collections.Generic.LinkedList;

/// <summary>
/// Marks running coroutines by keys, so that the same work does not run twice at the same time. A coroutine checks its key, adds a mark,
/// and disposes the mark when it ends.
/// </summary>
public class TaskBlockGroup : IDisposable
{
    public const string defaultBlockKey = "__DefaultBlockKey__";

    readonly LinkedList<TaskBlockNode> _blockNodeList = [];

    public virtual void Dispose() => ClearBlock();

    public virtual bool CheckBlock() => CheckBlock(defaultBlockKey);

    public virtual bool CheckBlock(object? key) =>
        _blockNodeList.Exist(node => node.blockKey is not null && node.blockKey.Equals(key));

    public virtual bool isBlocking => _blockNodeList.Count > 0;

    public virtual TaskBlockNode Block() => Block(defaultBlockKey);

    public virtual TaskBlockNode Block(object key)
    {
        var node = new TaskBlockNode(this, key);
        _blockNodeList.AddLast(node);
        return node;
    }

    /// <summary>Runs a coroutine and marks its key as busy until the coroutine ends.</summary>
    public IEnumerator Blocking(object key, Func<IEnumerator> task)
    {
        using (Block(key))
            yield return task();
    }

    /// <summary>Runs a coroutine, unless another one is already running. If a key is given, only coroutines with that key count.</summary>
    public IEnumerator Alone(Func<IEnumerator> task, object? key = null)
    {
        if (key is null ? isBlocking : CheckBlock(key))
            yield break;
        using (Block(key ?? defaultBlockKey))
            yield return task();
    }

    public virtual void UnBlock() => UnBlock(defaultBlockKey);

    /// <summary>Removes the oldest mark with this key. Keys are compared by reference, since they are constants of their classes.</summary>
    public virtual void UnBlock(object? key)
    {
        var node = _blockNodeList.Find(block => ReferenceEquals(block.blockKey, key));
        if (node is not null)
            _blockNodeList.Remove(node);
    }

    public virtual void ClearBlock() => _blockNodeList.Clear();

    public static class Global
    {
        static readonly TaskBlockGroup globalGroup = new();

        public static bool CheckBlock(object key) => globalGroup.CheckBlock(key);

        public static TaskBlockNode Block(object key) => globalGroup.Block(key);

        public static void UnBlock(object key) => globalGroup.UnBlock(key);
    }

    public class TaskBlockNode(TaskBlockGroup group, object key) : IDisposable
    {
        public virtual void Dispose()
        {
            group.UnBlock(blockKey);
            blockKey = null;
        }

        public virtual TaskBlockGroup group { get; set; } = group;
        public virtual object? blockKey { get; set; } = key;
    }
}
