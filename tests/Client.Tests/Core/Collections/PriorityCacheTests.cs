/// <summary>
/// Runs the linked list and the list cache through the same rules and shows where they differ at
/// zero capacity.
/// </summary>
public class PriorityCacheTests
{
    public static TheoryData<PriorityCacheManager<string>> Caches => [new LDCacheManager<string>(), new ListCacheManager<string>()];

    [Theory, MemberData(nameof(Caches))]
    public void FullCacheRefusesItemsAndRemovesLeastRecentlyUsedFirst(PriorityCacheManager<string> cache)
    {
        Assert.Equal(100, cache.max);
        cache.max = 3;
        // "d" is refused because the cache is full. "b" and "a" are refused as already present,
        // yet adding them again renews them, so removal starts with "c".
        Assert.Equal([true, true, true, false, false, false], new[] { "a", "b", "c", "d", "b", "a" }.Select(cache.Add));
        Assert.Equal(3, cache.count);
        Assert.Equal(["c", "b", "a", null], Enumerable.Range(0, 4).Select(_ => cache.RemoveLowestPriority()));
        Assert.True(cache.empty);

        cache.Add("a");
        cache.Add("b");
        cache.Clear();
        // "b" is accepted again, so Clear also forgets which items were present.
        Assert.True(cache.Add("b"));
        Assert.Equal(1, cache.count);
    }

    [Fact]
    public void LinkedListCacheHoldsOneItemEvenWithZeroCapacity()
    {
        var chain = new LDCacheManager<int> { max = 0 };
        Assert.Equal([true, false], new[] { 1, 2 }.Select(chain.Add));
        Assert.False(new ListCacheManager<int> { max = 0 }.Add(1));
    }
}
