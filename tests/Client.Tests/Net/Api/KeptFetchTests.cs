/*
 * Checks a cache that shares one fetch among callers with the same key, and a queue that runs
 * costly fetches one after another. The local Fetch records each key, waits a frame and hands over
 * _answer, so a test controls the outcome by changing that field between steps.
 */
using System.Collections;

public sealed class KeptFetchTests : EngineTest
{
    readonly List<string> _asked = [], _freed = [];
    string? _answer = "one";

    [Fact]
    public void SharedDataIsFetchedOnceAndFreedOnce()
    {
        var fetch = new KeptFetch<string, string>(Fetch, _freed.Add);
        var got = new List<string?>();
        for (var i = 0; i < 3; i++)
            CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Equal(["one", "one", "one"], got);
        Assert.Single(_asked);

        // After the cache has been refreshed, the old result is not freed yet, because windows may still show it.
        _answer = "two";
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key", isForce: true));
        Step();
        Assert.Equal("two", got[^1]);
        Assert.Empty(_freed);
        // Forgetting frees the current result and the replaced one. The order is not fixed, hence
        // the sorting.
        fetch.ForgetAll();
        Assert.Equal(["one", "two"], _freed.Order());

        // With null, Fetch ends without a result. The caller still gets an answer, and the failure
        // is not kept, so the next call fetches again.
        _answer = null;
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Null(got[^1]);
        _answer = "three";
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Equal("three", got[^1]);
    }

    [Fact]
    public void ExpensiveDataIsFetchedOneByOneOnlyForActiveRequests()
    {
        var fetch = new KeptFetch<string, string>(Fetch, _freed.Add);
        var got = new List<string?>();
        // ToList starts all three tasks now. Starting a task runs it up to its first wait, so
        // "first" is asked before any step.
        var waiting = ((string[])["first", "second", "third"]).Select(key => CoroutineManager.Shared.StartTask(fetch.GetInTurn(got.Add, key))).ToList();
        Assert.Equal(["first"], _asked);
        waiting[1].Stop();
        Step();
        Step();
        Assert.Equal(["first", "third"], _asked);
        Assert.Equal(2, got.Count);
    }

    static void Step()
    {
        for (var i = 0; i < 5; i++)
            GameLoop.Step(0.02);
    }

    IEnumerator Fetch(string key, Action<string> keep)
    {
        _asked.Add(key);
        yield return null;
        if (_answer is not null)
            keep(_answer);
    }
}
