using System.Collections;

public sealed class KeptFetchTests : EngineTest
{
    readonly List<string> asked = [], freed = [];
    string? answer = "one";

    [Fact]
    public void WhatManyWantIsFetchedOnceAndFreedOnce()
    {
        var fetch = new KeptFetch<string, string>(Fetch, freed.Add);
        var got = new List<string?>();
        for (var i = 0; i < 3; i++)
            CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Equal(["one", "one", "one"], got);
        Assert.Single(asked);

        // Windows may still show the old one.
        answer = "two";
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key", isForce: true));
        Step();
        Assert.Equal("two", got[^1]);
        Assert.Empty(freed);
        fetch.ForgetAll();
        Assert.Equal(["one", "two"], freed.Order());

        answer = null;
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Null(got[^1]);
        answer = "three";
        CoroutineManager.Shared.StartTask(fetch.Get(got.Add, "key"));
        Step();
        Assert.Equal("three", got[^1]);
    }

    [Fact]
    public void WhatCostsMuchIsFetchedOneByOneAndOnlyForWhoeverStillWaits()
    {
        var fetch = new KeptFetch<string, string>(Fetch, freed.Add);
        var got = new List<string?>();
        var waiting = ((string[])["first", "second", "third"]).Select(key => CoroutineManager.Shared.StartTask(fetch.GetInTurn(got.Add, key))).ToList();
        Assert.Equal(["first"], asked);
        waiting[1].Stop();
        Step();
        Step();
        Assert.Equal(["first", "third"], asked);
        Assert.Equal(2, got.Count);
    }

    static void Step()
    {
        for (var i = 0; i < 5; i++)
            GameLoop.Step(0.02);
    }

    IEnumerator Fetch(string key, Action<string> keep)
    {
        asked.Add(key);
        yield return null;
        if (answer is not null)
            keep(answer);
    }
}
