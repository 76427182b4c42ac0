/*
 * Checks the extension methods for dictionaries, linked lists, queues and arrays, mainly what they
 * return when nothing is found: a default value, null or an exception. Each test builds a small
 * container and compares several results at once.
 */
using SystemExtension.Array;
using SystemExtension.Collections.Generic.Dictionary;
using SystemExtension.Collections.Generic.LinkedList;
using SystemExtension.Collections.Generic.Queue;
using SystemExtension.Collections.ICollection;

public class ContainerExtensionTests
{
    [Fact]
    public void DictionariesReturnDefaultsAndCreateMissingEntries()
    {
        var map = new Dictionary<string, int> { ["zero"] = 0, ["three"] = 3 };
        // A stored 0 is returned as it is; the fallback 7 applies only when the key is missing.
        Assert.Equal((0, 7, 0), (map.TryGetValue("zero", 7), map.TryGetValue("none", 7), map.TryGetValue("none")));
        // Despite its name, TryAddValue replaces the value of an existing key: 3 becomes 5.
        map.TryAddValue("three", 5);
        Assert.Equal([0, 5], map.GetValues());

        var lists = new OrderedDictionary<string, List<int>>();
        var created = lists.TryCreateKey("b");
        lists.TryAddValue("a", []);
        // The second call must return the list already stored, so that entries added to it earlier
        // are kept.
        Assert.Same(created, lists.TryCreateKey("b"));
        Assert.Equal(["b", "a"], lists.GetKeys());
        Assert.Null(lists.TryGetValue("c"));
    }

    [Fact]
    public void LinkedListSearchStartsAtFirstNode()
    {
        var list = new LinkedList<int>([3, 1, 2, 1]);
        Assert.Equal((2, 1, 2), (list.Count(x => x == 1), list.CountUp(x => x > 2), list.FindAll(x => x == 1).Length));
        Assert.Same(list.First!.Next, list.Find(x => x == 1));
        Assert.Empty(list.FindAll(x => x > 3));
        // A missing element gives null instead of 0, so it can be told from a found 0.
        Assert.Equal((3, null), (list.TryFind(x => x > 2), list.TryFind(x => x > 3)));
        Assert.True(list.TryFindNode(node => node.Next is null, out var last) && last == list.Last);
        Assert.Same(list.Last, list.FindByIndex(3));
        Assert.Throws<ArgumentOutOfRangeException>(() => list.FindByIndex(4));
    }

    [Fact]
    public void SortingALinkedListKeepsItsNodes()
    {
        var list = new LinkedList<int>([3, 1, 2]);
        var three = list.First;
        list.Sort((a, b) => a - b);
        Assert.Equal([1, 2, 3], list);
        // Sorting moves the nodes instead of copying values between them. A caller that holds the
        // node of 3 still has 3 afterwards, now at the end of the list.
        Assert.Same(three, list.Last);
    }

    [Fact]
    public void EmptyQueueReturnsDefaultValue()
    {
        var queue = new Queue<int>([4]);
        // Tuple elements are evaluated from left to right: the first dequeue empties the queue,
        // and the two calls after it return 0.
        Assert.Equal((4, 4, 0, 0), (queue.PeekTry(), queue.DequeueTry(), queue.DequeueTry(), queue.PeekTry()));
    }

    [Fact]
    public void ArraySearchAndTypedListConversionWork()
    {
        Assert.Equal((4, null, 2), (new[] { 1, 4, 5 }.FindTry(x => x > 1), new[] { 1 }.FindTry(x => x > 1), new[] { 1, 4, 5 }.Count(x => x > 1)));
        Assert.Equal(["a"], new System.Collections.ArrayList { "a" }.GetValues<string>());
        // Elements are cast, not filtered, so one element of another type makes the whole
        // conversion fail.
        Assert.Throws<InvalidCastException>(() => new System.Collections.ArrayList { "a", 1 }.GetValues<string>());
    }
}
