/*
 * Stores costumes in the avatar warehouse and checks how the item numbers are split into requests.
 * The fake server notes the size of each batch and can refuse one of them, after which no further
 * batch may follow. The other answers serve the lists and the capacity that are loaded again
 * around the deposit.
 */
using AvatarGarage;
using Morvik.AvatarWarehouse;
using static ServerApiResult;

public sealed class AvatarWarehouseTests : FieldTest
{
    // Each row holds the number of costumes to store, the index of the request that the server refuses, and the number of costumes in each
    // request.
    [Theory]
    [InlineData(65, 0, new[] { 30, 30, 5 }, GAMEAPIRESULT_OK)]
    [InlineData(60, 0, new[] { 30, 30 }, GAMEAPIRESULT_OK)]
    [InlineData(65, 2, new[] { 30, 30 }, GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW)]
    public void CostumesAreStoredInBatchesUntilServerRefuses(int count, int refused, int[] parts, ServerApiResult result)
    {
        var sent = new List<int>();
        server.Answer<AvatarGaragePutItemRequestPacket>(request =>
        {
            sent.Add(request.infos!.Length);
            // The current batch is already counted here, so refused is one-based: 2 refuses the
            // second request, and 0 never matches.
            return new AvatarGaragePutItemResponsePacket { result = sent.Count == refused ? GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW : GAMEAPIRESULT_OK };
        });
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { maxSplit = 1 });
        server.Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { maxSplit = 1 });
        server.Answer<AvatarGarageGetInfoRequestPacket>(_ => new AvatarGarageGetInfoResponsePacket { capacity = 7 });
        var data = new AvatarWarehouseDataObject();
        // Starts as a failure that no row expects, so a callback that is never called fails the
        // test.
        var told = GAMEAPIRESULT_FAIL;
        var task = CoroutineManager.Shared.StartTask(
            data.DepositRequest(answer => told = answer, [.. Enumerable.Range(1, count).Select(uid => (long)uid)], InventoryType.BAG));
        for (var frame = 0; frame < 300 && !task.IsDone; frame++)
            Step();
        // The capacity of 7 must arrive in the refused case too. 60 costumes make exactly two
        // batches, without an empty third one.
        Assert.Equal((result, 7), (told, data.MaxAvatarWarehouseItemCount));
        Assert.Equal(parts, sent);
    }
}
