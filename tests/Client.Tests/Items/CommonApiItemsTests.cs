/*
 * Tests loading the common case page by page and counting item stacks across bag and garage. A
 * FakeServer answers by request type, and its answers can be replaced between calls. Returning
 * null leaves a request without a reply, and Hang then breaks the connection so that the waiting
 * load ends. Callbacks store what CommonApi reports.
 */
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

public class CommonApiItemsTests : ItemTest
{
    readonly FakeServer _server;

    public CommonApiItemsTests() => _server = new();

    [Theory]
    [InlineData(GAMEAPIRESULT_OK, 0, "1 2")]
    [InlineData(GAMEAPIRESULT_OK, 1, "")]
    [InlineData(GAMEAPIRESULT_COMMON_CASE_NOT_LOAD, 0, "")]
    public void CommonCaseListIsEmptyWithErrorIfPageIsMissing(ServerApiResult check, int lostPage, string items)
    {
        // Pages count from 0, so maxSplit 2 means pages 0 and 1, which carry items 1 and 2. A
        // lostPage of 0 means that none is lost.
        _server.Answer<CommonCaseLoadCheckRequest>(_ => new CommonCaseLoadCheckResponsePacket { result = check })
            .Answer<CommonCaseByPageRequest>(request => lostPage > 0 && request.page == lostPage ? null
                : new CommonCaseByPageResponsePacket { splitIdx = request.page, maxSplit = 2, capacity = 50, dataS = [new() { itemUniqueNo = request.page + 1 }] });
        CommonCaseListResponsePacket? list = null;
        CommonApi.ListupCommonCaseStart(all => list = all);
        Step();
        _server.Hang();
        Step();
        // Losing page 1 must also discard the item already received with page 0.
        Assert.Equal(items, string.Join(' ', list!.dataS.Select(item => item.itemUniqueNo)));
        Assert.Equal(lostPage > 0 ? GAMEAPIRESULT_FAIL : check, list.result);
        // A failed check is passed on as the result, and no page is requested.
        Assert.Equal(check == GAMEAPIRESULT_OK, _server.Received.OfType<CommonCaseByPageRequest>().Any());
    }

    [Fact]
    public void BagAndStorageItemsAreCountedTogether()
    {
        _server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [Item(1, 5), Item(2, 1), Item(1, 3) with { locked = true }] })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [Item(1, 10)] });
        var counts = new List<string>();
        CommonApi.GetItemStacksStart(Note);
        Step();
        CommonApi.GetItemStacksStart(Note, exclude_lock_item: false);
        Step();
        // By default the locked pile of 3 is left out, giving 5 + 10 = 15; with it the sum is 18.
        Assert.Equal(["1x15 2x1", "1x18 2x1"], counts);

        _server.Answer<GarageListByPageRequest>(_ => null);
        CommonApi.GetItemStacksStart(Note);
        Step();
        _server.Hang();
        Step();
        // When the garage can't be read the callback isn't called at all, so no partial count is
        // reported.
        Assert.Equal(2, counts.Count);

        void Note(Dictionary<int, int> stacks) => counts.Add(string.Join(' ', stacks.Select(stack => $"{stack.Key}x{stack.Value}")));
        static Bag Item(int no, int count) => new() { itemNo = no, itemCount = count };
    }

    static void Step()
    {
        for (var i = 0; i < 10; i++)
            GameLoop.Step();
    }
}
