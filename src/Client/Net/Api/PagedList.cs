using System.Collections;

/// <summary>How many pages are asked for at once, from the next page on.</summary>
public delegate int PageBatch(int pageCount, int nextPage);

/// <summary>Fetches a list page by page.</summary>
public static class PagedList
{
    const int HalvesFrom = 11;

    /// <summary>No list is longer: such a number means that the answer is damaged.</summary>
    const int MostPages = 1000;

    /// <summary>Nobody asks for more before the first ones have come.</summary>
    const int MostAtOnce = 50;

    public static readonly PageBatch All = (pageCount, _) => pageCount;

    /// <summary>Long lists in two halves, short ones at once.</summary>
    public static readonly PageBatch Halves = (pageCount, nextPage) =>
        pageCount >= HalvesFrom && nextPage == 1 ? pageCount / 2 - 1 : pageCount;

    /// <summary>
    /// Calls back with the records of all pages, in their order, and the capacity. A list that lost a page with the
    /// connection, or is longer than any can be, is not delivered.
    /// </summary>
    /// <param name="dst">Is called once.</param>
    /// <param name="request">Asks for a page.</param>
    /// <param name="batch">How many are asked for at once.</param>
    /// <param name="pause">The time between two questions.</param>
    /// <param name="mayLack">Whether the rest is of use without a page that was lost.</param>
    /// <param name="onFirst">Is called as soon as the first page comes.</param>
    public static IEnumerator Fetch<TPage, T>(Action<T[], int> dst, Func<int, RequestPacket> request, PageBatch batch, double pause = 0, bool mayLack = false,
        Action? onFirst = null)
        where TPage : PageResponsePacket<T>
    {
        var pages = new List<TPage>();
        yield return Ask(0);
        if (pages.Count > 0 && pages[0].maxSplit > MostPages)
        {
            Log.Error("net", $"{typeof(TPage)} speaks of {pages[0].maxSplit} pages and is damaged.");
            yield break;
        }
        for (var next = 1; pages.Count > 0 && (mayLack || pages.Count == next) && next < pages[0].maxSplit;)
        {
            var end = Math.Min(pages[0].maxSplit, next + Math.Clamp(batch(pages[0].maxSplit, next), 1, MostAtOnce));
            var asked = new List<TaskHandle>();
            for (; next < end; next++)
            {
                asked.Add(Ask(next));
                if (pause > 0)
                    yield return new RealSeconds(pause);
            }
            foreach (var page in asked)
                yield return page;
        }
        if (pages.Count == 0 || !mayLack && pages.Count < pages[0].maxSplit)
            yield break;
        dst([.. pages.OrderBy(page => page.splitIdx).SelectMany(page => page.dataS)], pages[0].capacity);

        TaskHandle Ask(int page) =>
            NetManager.inst.ExchangePacketWithTrap<TPage>(Take, request(page), reply => reply.splitIdx == page);

        void Take(TPage page)
        {
            pages.Add(page);
            if (pages.Count == 1)
                onFirst?.Invoke();
        }
    }
}
