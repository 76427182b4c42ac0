using System.Collections;

/// <summary>Returns how many pages of a list to request at once, given the total number of pages and the index of the next page.</summary>
public delegate int PageBatch(int pageCount, int nextPage);

/// <summary>Fetches a list page by page.</summary>
public static class PagedList
{
    const int HalvesFrom = 11;

    /// <summary>Greatest accepted number of pages. A response that claims more must be damaged.</summary>
    const int MostPages = 1000;

    /// <summary>Greatest number of pages that are requested at once.</summary>
    const int MostAtOnce = 50;

    public static readonly PageBatch All = (pageCount, _) => pageCount;

    /// <summary>Requests long lists in two halves, and short ones at once.</summary>
    public static readonly PageBatch Halves = (pageCount, nextPage) =>
        pageCount >= HalvesFrom && nextPage == 1 ? pageCount / 2 - 1 : pageCount;

    /// <summary>
    /// Loads all pages of a list, then passes their records in order, and the list's capacity, to the callback. The callback does not run
    /// if a page is lost with the connection, or if the list has too many pages.
    /// </summary>
    /// <param name="dst">Called once with the complete list.</param>
    /// <param name="request">Creates the request for a page.</param>
    /// <param name="batch">Decides how many pages are requested at once.</param>
    /// <param name="pause">Seconds between two requests.</param>
    /// <param name="mayLack">Whether to call back even if some pages are missing.</param>
    /// <param name="onFirst">Called as soon as the first page arrives.</param>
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
