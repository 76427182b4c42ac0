public partial class TaskBlockGroup
{
    public class TaskBlockNode(TaskBlockGroup group, object key) : IDisposable
    {
        public virtual void Dispose()
        {
            // The mark is released before the key is cleared. A second Dispose then no longer
            // removes another mark with the same key.
            group.UnBlock(blockKey);
            blockKey = null;
        }

        public virtual TaskBlockGroup group { get; set; } = group;
        public virtual object? blockKey { get; set; } = key;
    }
}
