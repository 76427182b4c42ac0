/*
 * Tests fetching a list that the server splits into pages, and sharing such a fetch between
 * callers. PagedList.Fetch asks for page 0 alone, learns the page count from it, and then requests
 * the rest in batches. Answer plays the server: it replies to everything received and runs one
 * game step, which may send the next batch. SharedFetch wraps the same fetch and hands one result
 * to several callers.
 */
using System.Collections;

public class PagedListTests : GameTest
{
    readonly FakeServer _server;
    readonly List<int[]> _lists = [];

    /// <summary>
    /// The server is created here because field initializers run before the base constructor.
    /// </summary>
    public PagedListTests() => _server = new();

    static IEnumerator Fetch(Action<int[]> dst, PageBatch batch, double pause = 0, Action? onFirst = null) =>
        PagedList.Fetch<TestPage, int>((numbers, _) => dst(numbers), page => new TestPageRequest(page), batch, pause, onFirst: onFirst);

    // Answers all requests since the last call, beginning with the last page, and returns the requested page numbers.
    string Answer(int pages)
    {
        int[] asked = [.. _server.Received.Cast<TestPageRequest>().Select(request => request.page)];
        // The list is cleared before the step, as the step can add the next requests.
        _server.Received.Clear();
        foreach (var page in asked.Reverse())
            _server.Push(new TestPage { maxSplit = pages, splitIdx = page, capacity = 500, dataS = [page, page] });
        GameLoop.Step();
        // At least one request must be waiting, otherwise there is no first page to name.
        return asked.Length > 1 ? $"{asked[0]}-{asked[^1]}" : $"{asked[0]}";
    }

    /// <summary>
    /// All requests at most 50 pages at once. Halves splits only above 10 pages and counts page 0
    /// in the first half: 11 pages give 0-4 and 5-10.
    /// </summary>
    public static TheoryData<PageBatch, int, string> Batches => new()
    {
        { PagedList.All, 1, "0" },
        { PagedList.All, 25, "0 1-24" },
        { PagedList.All, 120, "0 1-50 51-100 101-119" },
        { PagedList.Halves, 10, "0 1-9" },
        { PagedList.Halves, 11, "0 1-4 5-10" },
        { PagedList.Halves, 25, "0 1-11 12-24" },
        { (_, _) => 10, 25, "0 1-10 11-20 21-24" },
    };

    [Theory]
    [MemberData(nameof(Batches))]
    public void ListPagesAreRequestedInBatchesAndReturnedInOrder(PageBatch batch, int pages, string expected)
    {
        NetManager.inst.StartTask(Fetch(_lists.Add, batch));
        var asked = new List<string>();
        while (_server.Received.Count > 0)
            asked.Add(Answer(pages));
        Assert.Equal(expected, string.Join(' ', asked));
        // Pages arrive last first, so this order shows that they are sorted by their index. The
        // list must be delivered once, not per batch.
        Assert.Equal(Enumerable.Range(0, pages).SelectMany(page => new[] { page, page }), Assert.Single(_lists));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ListWithMissingPageIsDeliveredOnlyIfAllowed(bool mayLack)
    {
        var task = NetManager.inst.StartTask(PagedList.Fetch<TestPage, int>(
            (numbers, _) => _lists.Add(numbers), page => new TestPageRequest(page), PagedList.All, mayLack: mayLack));
        Answer(3);
        // Page 1 stays unanswered, so the task keeps waiting until the server hangs.
        _server.Push(new TestPage { maxSplit = 3, splitIdx = 2, dataS = [2] });
        GameLoop.Step();
        Assert.False(task.IsDone);
        _server.Hang();
        GameLoop.Step();
        Assert.True(task.Succeeded);
        Assert.Equal(mayLack ? [[0, 0, 2]] : [], _lists);
    }

    [Fact]
    public void InvalidPageCountEndsListRequest()
    {
        var task = NetManager.inst.StartTask(Fetch(_lists.Add, PagedList.All));
        // A page count of over two billion must lead to no further requests and no list, yet the
        // task ends normally.
        Answer(0x7F00_0003);
        GameLoop.Step();
        Assert.True(task.Succeeded);
        Assert.Empty(_server.Received);
        Assert.Empty(_lists);
    }

    [Fact]
    public void SimultaneousListRequestsShareOneFetch()
    {
        var shared = new SharedFetch<int[]>((dst, onFirst) => Fetch(dst, PagedList.All, pause: 0.1, onFirst));
        void Ask(Action<int[]> dst) => NetManager.inst.StartTask(shared.Fetch(dst));

        // The first caller throws, which must not keep the second from getting its list.
        Ask(_ => throw new InvalidOperationException());
        Ask(numbers =>
        {
            _lists.Add(numbers);
            // This request is made during delivery, when the fetch is already over, so it must
            // start a new one.
            Ask(_lists.Add);
        });
        Assert.Equal("0", Answer(3));
        // The steps let the pause of 0.1 seconds pass before the next batch is sent.
        GameLoop.Step(0.11);
        GameLoop.Step(0.11);
        Assert.Equal(("1-2", 1), (Answer(3), _lists.Count));
        Assert.Equal("0", Answer(1));
        Assert.Equal((2, false), (_lists.Count, shared.isRunning));
    }

    // The request that is still running may include an item that was just sold, so a later caller waits for the next request.
    [Fact]
    public void ListRequestedAfterFirstPageArrivedIsFetchedAgain()
    {
        var shared = new SharedFetch<int[]>((dst, onFirst) => Fetch(dst, PagedList.All, onFirst: onFirst));
        void Ask() => NetManager.inst.StartTask(shared.Fetch(_lists.Add));

        Ask();
        Answer(2);
        // Both calls come after page 0, so they get nothing from the running fetch. They share the
        // next one, which raises the count from 1 to 3.
        Ask();
        Ask();
        Assert.Equal(("1", 1), (Answer(2), _lists.Count));
        Assert.Equal(("0", 3), (Answer(1), _lists.Count));
        Assert.Empty(_server.Received);
    }

    [Fact]
    public void ListCanBeRequestedAgainAfterStoppedFetch()
    {
        var shared = new SharedFetch<int[]>((dst, onFirst) => Fetch(dst, PagedList.All, onFirst: onFirst));
        NetManager.inst.StartTask(shared.Fetch(_ => Assert.Fail("This one was stopped.")));
        NetManager.inst.StopAllTasks();
        // The stopped fetch had already sent its request, which Answer would otherwise count as
        // well. If the fetch were still seen as running, the new caller would wait forever.
        _server.Received.Clear();
        NetManager.inst.StartTask(shared.Fetch(_lists.Add));
        Answer(1);
        Assert.Single(_lists);
    }
}
