/*
 * Fills a market in a temporary folder and times searches through it as a guest's requests. Search
 * starts one server to write the offers with Fill and closes it, then starts a second one on the
 * same folder, which has to find them in the stored data. The time runs from the guest's request
 * to the answer, and the slowest one is reported.
 */
using LocalServer;

/// <summary>Measures how long a search takes on a player market full of offers.</summary>
static class MarketFigures
{
    const int Offers = 10_000, Searches = 20;

    public static IEnumerable<Figure> Take()
    {
        yield return new("Finding and sorting among 10,000 offers", Search(), "ms", 100);
    }

    /// <summary>Milliseconds of the slowest search, by price and by category.</summary>
    static double Search()
    {
        var data = Directory.CreateTempSubdirectory("market").FullName;
        try
        {
            // The block closes the first server before the second one opens the same folder.
            using (var server = Start(data))
                Fill(server);
            // Closed when the try block is left, which is before the finally block deletes the
            // folder under it.
            using var full = Start(data);
            var guest = ServerFigures.Invite(full, "Rowan", null);
            var slowest = 0.0;
            for (var search = 0; search < Searches; search++)
            {
                // Even searches sort by price and odd ones by category, so each order has one
                // unmeasured search.
                var order = search % 2 == 0 ? AuctionOrder.UnitPriceAsc : AuctionOrder.CategoryDesc;
                var start = System.Diagnostics.Stopwatch.GetTimestamp();
                guest.Ask<UserMarketProductsSearchResponse>(new UserMarketProductsSearchRequest { limit = 50, order = order });
                // The first searches are not measured, because their code is still being compiled.
                if (search >= 2)
                    slowest = Math.Max(slowest, System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            guest.Leave();
            return slowest;
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>
    /// The fixed seed gives the offers the same prices in every run, which keeps the figures
    /// comparable.
    /// </summary>
    static Server Start(string data) => new(() => DateTimeOffset.Now, data, Measure.Content) { Random = new(1) };

    static void Fill(Server server) => server.Database.Transact(() =>
    {
        var things = server.Tables.itemData.values.ToArray();
        // Spreads the offers by remainders. Number 1234 has seller 2234, a count of 1234 % 9 + 1 =
        // 2 and an age of 234 minutes. Prices run from 5 to 998, and all offers last another day,
        // so none runs out during the searches.
        for (var i = 0; i < Offers; i++)
        {
            var offer = new Offer
            {
                Seller = i + 1000, Account = i + 1000, ItemNo = things[i % things.Length].itemNo, Count = i % 9 + 1, Price = server.Random.Next(5, 999),
                Since = server.Now.AddMinutes(-i % 1000), Until = server.Now.AddDays(1),
            };
            server.Database.Run("INSERT INTO market_offers (record) VALUES ($1)", Record.Write(offer));
        }
    });
}
