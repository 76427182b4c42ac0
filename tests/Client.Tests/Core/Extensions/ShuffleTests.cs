/*
 * Checks that the list and array shuffles give reproducible orders for a given seed, by seeding
 * GameRandom and replaying the same draws with a plain Random. The tests share the numbers 0 to 19
 * as input, so a shuffle must leave that array alone. Lists are shuffled from the end, while
 * ArrayExtension goes from the start and draws over the full length, so the two give different
 * orders and use different amounts of random numbers.
 */
using System.Collections;
using SystemExtension.Array;
using FromEnd = SystemExtension.Collections.Generic.IList.Extension;
using Untyped = SystemExtension.Collections.List.Extension;

public class ShuffleTests : GameTest
{
    static readonly int[] Source = [.. Enumerable.Range(0, 20)];

    // Simple implementation of the expected shuffle: beginning at the end, each element is swapped with a random one at or before its
    // position.
    static int[] ExpectedFromEnd(int seed)
    {
        var random = new Random(seed);
        var rest = Source.ToList();
        var expected = new int[Source.Length];
        // Stops at 1 because the last remaining element has no choice, so 20 elements use 19
        // draws. The gap left at k is filled with the last remaining element.
        for (var n = rest.Count; n > 1; n--)
        {
            var k = random.Next(0, n);
            expected[n - 1] = rest[k];
            rest[k] = rest[n - 1];
        }
        expected[0] = rest[0];
        return expected;
    }

    [Fact]
    public void ListShuffleFollowsDefinedRandomOrder()
    {
        var typed = Source.ToList();
        var untyped = new ArrayList(Source);
        // Seeding again before each shuffle makes the three variants start from the same draw.
        GameRandom.Seed(7);
        FromEnd.Shuffle(typed);
        GameRandom.Seed(7);
        Untyped.Shuffle(untyped);
        GameRandom.Seed(7);
        SystemExtension.Array.Extension.Shuffle(out var copy, Source);

        Assert.Equal(ExpectedFromEnd(7), typed);
        Assert.Equal(typed, untyped.Cast<int>());
        Assert.Equal(typed, copy);
        Assert.Equal(0, Source[0]);
    }

    [Fact]
    public void ArrayShuffleUsesOneRandomNumberPerElement()
    {
        GameRandom.Seed(7);
        ArrayExtension.Shuffle(out var shuffled, Source);
        // One more draw reveals how far the shuffle advanced the sequence: it matches the replay
        // below only after exactly 20 draws.
        var next = GameRandom.Range(0, 1000);

        var random = new Random(7);
        var expected = Source.ToArray();
        for (var i = 0; i < expected.Length; i++)
        {
            // The range stays at the full length, so r may lie before i and an element can move
            // more than once.
            var r = random.Next(0, expected.Length);
            (expected[i], expected[r]) = (expected[r], expected[i]);
        }
        Assert.Equal(expected, shuffled);
        Assert.Equal(random.Next(0, 1000), next);
    }

    [Fact]
    public void ShufflingSingleElementUsesNoRandomNumbers()
    {
        GameRandom.Seed(7);
        new[] { 1 }.Shuffle();
        FromEnd.Shuffle([1]);
        Assert.Equal(new Random(7).Next(0, 1000), GameRandom.Range(0, 1000));
    }
}
