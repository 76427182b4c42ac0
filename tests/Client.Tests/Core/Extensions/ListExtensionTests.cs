/*
 * Checks searches, conditional sums and counts on arrays, typed lists and untyped lists, and the
 * stepping of nested enumerators. Results for missing elements, null lists and bad indices are
 * covered too, because callers rely on them in place of exceptions.
 */
using System.Collections;
using SystemExtension.Collections.Generic.IList;
using SystemExtension.Collections.IEnumerator;
using Untyped = SystemExtension.Collections.List.Extension;

public class ListExtensionTests
{
    /// <summary>
    /// Both collections are shared by several tests, so no test may change them; tests whose
    /// predicates write to elements create their own.
    /// </summary>
    static readonly int[] Three = [3, 5, 5];
    static readonly List<int> ThreeMore = [.. Three];

    [Fact]
    public void ListElementsAreFoundByIndexAndCondition()
    {
        Assert.Equal((1, -1), (Three.FindIndex(x => x == 5), Three.FindIndex(x => x == 6)));
        Assert.Equal((null, null, 5), (Three.TryByIndex(3), Three.TryByIndex(-1), Three.TryByIndex(2)));
        Assert.Equal((5, null), (ThreeMore.TryFind(x => x > 3), ThreeMore.TryFind(x => x > 5)));
        Assert.True(ThreeMore.TryFind(x => x > 3, out var found) && found == 5);
        // The index is limited to the range from 0 to the count, both included: 7 becomes 3, which
        // is one past the last element of this array.
        Assert.Equal((3, 0, 0), (Three.InRangeClamp(7), Three.InRangeClamp(-2), Array.Empty<int>().InRangeClamp(1)));
    }

    [Fact]
    public void APredicateByReferenceChangesArraysButNotLists()
    {
        int[] array = [1, 2];
        // The predicate multiplies the element itself: 1 becomes 10 and is refused, 2 becomes 20
        // and is returned.
        Assert.Equal(20, array.TryFind((ref int x) => (x *= 10) > 10));
        Assert.Equal([10, 20], array);

        List<int> list = [1, 2];
        // For a list the predicate works on a copy, so the original 2 is returned and the list
        // stays as it was.
        Assert.Equal([2], list.FindAll((ref int x) => (x *= 10) > 10));
        Assert.Equal(1, list.FindIndex((ref int x) => (x *= 10) > 10));
        Assert.Equal([1, 2], list);
    }

    [Fact]
    public void ConditionalSumsAndCountsAreCorrect()
    {
        List<long> large = [1L << 32, 5];
        // The int selector cuts 1L << 32 down to 0, which leaves 5. The long selector below keeps
        // the full sum.
        Assert.Equal(5, large.SumIf(x => (int)x));
        Assert.Equal((1L << 32) + 5, large.SumIf(x => x));
        Assert.Equal((2, 2L), (Three.CountIf(x => x == 5), ThreeMore.CountIf(x => x == 5)));
        // A null list counts as empty.
        Assert.Equal(0, ((List<int>?)null).SumIf(x => x));
        Assert.Equal(0, ((int[]?)null).CountIf(_ => true));
    }

    [Fact]
    public void UntypedListsSupportSameSearchesAndSums()
    {
        ArrayList list = ["a", 2, null];
        // A null predicate finds nothing and gives -1 instead of throwing.
        Assert.Equal((1, -1, -1), (
            Untyped.FindIndex(list, x => x is int), Untyped.FindIndex(list, null), Untyped.FindIndex(list, x => x is 3)));
        Assert.True(Untyped.TryFind(list, x => x is string, out var found) && found is "a");
        // A failed lookup must also reset the out value, which still holds "a" from the line
        // above.
        Assert.False(Untyped.TryByIndex(list, 3, out found) || found is not null);
        Assert.Equal((2L, 3, 0L), (
            Untyped.CountIf(list, x => x is not null), Untyped.SumIf(list, _ => 1), Untyped.SumIf(null, _ => 1L)));
    }

    [Fact]
    public void EndOfNestedTaskContinuesOuterTaskInSameStep()
    {
        var steps = new List<string>();
        var task = Outer();
        Assert.True(task.MoveNextRecursion());
        // The first step only reaches the yield of Inner; its body starts with this second step.
        // In the third step Inner ends and Outer runs on to its next yield, so no step is lost on
        // the return. The fourth finds nothing left and returns false.
        Assert.True(task.MoveNextRecursion());
        Assert.Equal(["outer 1", "inner 1"], steps);
        Assert.True(task.MoveNextRecursion());
        Assert.Equal(["outer 1", "inner 1", "inner 2", "outer 2"], steps);
        Assert.False(task.MoveNextRecursion());

        IEnumerator Outer()
        {
            steps.Add("outer 1");
            yield return Inner();
            steps.Add("outer 2");
            yield return null;
        }

        IEnumerator Inner()
        {
            steps.Add("inner 1");
            yield return null;
            steps.Add("inner 2");
        }
    }
}
