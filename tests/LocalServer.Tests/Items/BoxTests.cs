/*
 * Checks opening item boxes, one at a time through the ordinary use request and several at once
 * through Open, which returns the result and the number opened. Both ways must consume boxes and
 * hand out contents together, or change nothing when the request cannot be met.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

public sealed class BoxTests : TownTest
{
    const int Parcel = 101010201, LuckyParcel = 101010202, WinterParcel = 6039101, Feather = 101010017, Lemonade = 1010029;

    [Fact]
    public void ItemBoxGivesItsListedContents()
    {
        var parcels = Give(Parcel, 4);
        var said = Peer.Ask<ItemBoxContentsListResponse>(new ItemBoxContentsListRequest(Parcel));
        Assert.Equal((GAMEAPIRESULT_OK, Parcel), (said.Result, said.boxItemNo));
        Assert.Equal([(Tea, 5), (Lemonade, 3), (Feather, 1)], said.dataS!.Select(item => (item.itemNo, item.amount)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Peer.Ask<ItemBoxContentsListResponse>(new ItemBoxContentsListRequest(Tea)).Result);

        Assert.Equal(Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(parcels, false, 0)).inResult);
        // One of the 4 parcels is already used, so asking for 4 opens none, rather than the 3 that
        // remain.
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW, 0), Open(parcels, 4));
        Assert.Equal((GAMEAPIRESULT_OK, 3), Open(parcels, 3));
        // The stack is used up by now, so its unique number is no longer found.
        Assert.Equal((GAMEAPIRESULT_ITEM_NOTFOUND_UID, 0), Open(parcels, 1));
        // Four parcels were opened in all: 4 × 5 Tea, 4 × 3 Lemonade and 4 × 1 Feather.
        Assert.Equal((0, 20, 12, 4), (Count(Parcel), Count(Tea), Count(Lemonade), Count(Feather)));
    }

    [Fact]
    public void ItemBoxStaysClosedWhenBagIsFull()
    {
        var parcels = Give(Parcel, 3);
        var lucky = Give(LuckyParcel, 2);
        var single = Give(WinterParcel, 1);
        FillBag();
        Assert.Equal((GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, 0), Open(parcels, 2));
        // Discards packets received so far, so the later check for a freed slot sees only what the
        // following requests cause.
        Peer.TakeAll();
        foreach (var parcel in new[] { parcels, single })
            Assert.Equal(Result.NG_INVENTRY_OVER, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(parcel, false, 0)).inResult);
        // The second parcel would free its own slot, but the client must not hear of that.
        Assert.Null(Peer.Take<BagFreeIconNotifyResponsePacket>());
        // Forcing makes no difference with a full bag: both attempts return the warning with 5
        // item numbers, and neither consumes a box.
        foreach (var isForced in new[] { false, true })
        {
            var warning = Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(lucky, isForced, 0));
            Assert.Equal((Result.NG_RANDOMBOX_MYBE_CANNOT_STACK, 5), (warning.inResult, warning.itemNoS!.Length));
        }
        Assert.Equal((3, 2, 0), (Count(Parcel), Count(LuckyParcel), Count(Tea)));
    }

    (ServerApiResult, int) Open(long uid, int amount) =>
        Peer.Ask<OpenSomeSetBoxsResponsePacket>(new OpenSomeSetBoxsPacket(uid, amount)) is var reply ? (reply.result, reply.openSuccessCount) : default;
}
