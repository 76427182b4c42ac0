/*
 * Exercises TaskBlockGroup, which blocks keys until the handle returned by Block is disposed, and
 * whose Alone runs a task only if its key is free. The order in which handles of one key are
 * released matters, and several tests pin that down. Each test case starts with a fresh group, as
 * xUnit creates the class anew.
 */
using System.Collections;

public class TaskBlockGroupTests
{
    const string Key = "Window::taskBlockKey";
    readonly TaskBlockGroup _group = new();

    [Fact]
    public void TaskKeyIsBlockedUntilItsBlockIsDisposed()
    {
        Assert.False(_group.CheckBlock(Key));
        using (_group.Block(Key))
        {
            // new string(Key) is an equal text in another instance, so checking goes by content.
            Assert.True(_group.CheckBlock(new string(Key)));
            // Without an argument the default key is checked, which is free here.
            Assert.False(_group.CheckBlock());
            // Unblocking with an equal text in another instance leaves the block in place.
            _group.UnBlock(new string(Key));
            Assert.True(_group.CheckBlock(Key));
        }
        Assert.False(_group.isBlocking);
    }

    [Fact]
    public void TaskKeyStaysBlockedUntilBothItsBlocksEnd()
    {
        var older = _group.Block(Key);
        var younger = _group.Block(Key);
        older.Dispose();
        Assert.True(_group.CheckBlock(Key));
        younger.Dispose();
        Assert.False(_group.isBlocking);
    }

    [Fact]
    public void ReleasingNewerBlockFirstFreesKeyButNotGroup()
    {
        _group.Block(Key);
        var younger = _group.Block(Key);
        // Released in this order, the key is free at once while the group still counts as
        // blocking; disposing the same handle again ends that too.
        younger.Dispose();
        Assert.Equal((false, true), (_group.CheckBlock(Key), _group.isBlocking));
        younger.Dispose();
        Assert.False(_group.isBlocking);
    }

    [Fact]
    public void ClearedTaskBlockGroupCanBeUsedAgain()
    {
        var old = _group.Block();
        _group.Dispose();
        Assert.False(_group.isBlocking);
        _group.Block();
        Assert.True(_group.CheckBlock(TaskBlockGroup.defaultBlockKey));
        // The handle from before the clearing still acts on the default key, so disposing it lifts
        // the newer block.
        old.Dispose();
        Assert.False(_group.isBlocking);
    }

    /// <summary>
    /// A null key is held back by a block on any key, here Key, whereas another named key runs.
    /// After the block ends, all three cases run once more.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData(Key, false)]
    [InlineData("Window::other", true)]
    public void TaskWithBlockedKeyIsSkipped(string? key, bool runs)
    {
        var count = 0;
        using (_group.Block(Key))
            Run(_group.Alone(Task, key));
        Assert.Equal(runs ? 1 : 0, count);
        Run(_group.Alone(Task, key));
        Assert.Equal(runs ? 2 : 1, count);
        Assert.False(_group.isBlocking);

        IEnumerator Task()
        {
            // Alone holds a block of its own while the task runs, and must have released it by the
            // last assertion above.
            Assert.True(_group.isBlocking);
            count++;
            yield break;
        }

        // Steps through nested enumerators as a coroutine scheduler would, because Alone may yield
        // the task instead of running it inline.
        static void Run(IEnumerator task)
        {
            while (task.MoveNext())
            {
                if (task.Current is IEnumerator inner)
                    Run(inner);
            }
        }
    }
}
