/*
 * Checks crafting at the production workshop and crafting with a learned skill, including refusals
 * and a full bag. The constructor brings the character to the workshop, which crafting in Npc mode
 * needs, while skill crafting also works after LeaveTown. Order builds a request for several
 * crafts at once, and single crafts are sent directly. Yields and skill attempts involve chance,
 * so the tests check ranges or compare sums with the bag.
 */
using static CreatinRequest;
using static ServerApiResult;

namespace LocalServer;

public sealed class WorkshopTests : TownTest
{
    const int DewTea = 1, BerryCap = 5, Embers = 6, TrailTea = 101, Cap = 3010011;
    const int SewingKit = 3850, TrailSkewer = 3861, PuffcapSlice = 4010051, Skewer = 1010031;

    public WorkshopTests() => Visit(NPCType.Production);

    [Fact]
    public void CraftingConsumesMaterialsAndMoney()
    {
        var dew = Give(Dewdrop, 5);
        // The same pile is named for three crafts of 2 dewdrops each. Five are enough for two
        // crafts, so the third is refused and 1 is left.
        var reply = Peer.Ask<CreationListResponsePacket>(Order(DewTea, dew, dew, dew));
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_TOO_LOW_COSTITEM], reply.list!.Select(craft => craft.result));
        Assert.All(reply.list![..2], craft => Assert.InRange(craft.amount, 2, 3));
        var made = reply.list!.Sum(craft => craft.amount);
        Crash();
        // Only the two successful crafts are paid for, at 4 each.
        Assert.Equal((1, made, 1000 - 2 * 4), (Count(Dewdrop), Count(Tea), (int)Player.Character.Money));
    }

    [Theory]
    [InlineData(999, CreationMode.Npc, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(TrailTea, CreationMode.Npc, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(DewTea, CreationMode.Player, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(DewTea, CreationMode.Evolution, GAMEAPIRESULT_ITEM_NOTFOUND_UID)]
    [InlineData(Embers, CreationMode.Npc, GAMEAPIRESULT_TOO_LOW_LV)]
    [InlineData(BerryCap, CreationMode.Npc, GAMEAPIRESULT_TOO_LOW_COSTITEM)]
    [InlineData(DewTea, CreationMode.Npc, GAMEAPIRESULT_TOO_LOW_MONEY, 3)]
    [InlineData(DewTea, CreationMode.Npc, GAMEAPIRESULT_ITEM_LOCKED, 1000, true)]
    [InlineData(DewTea, CreationMode.Npc, GAMEAPIRESULT_INVAILD_PARAMETER, 1000, false, true)]
    public void RefusedCraftingCostsNothing(int recipe, CreationMode mode, ServerApiResult refusal, int money = 1000, bool isLocked = false, bool isAway = false)
    {
        var dew = Give(Dewdrop, 9);
        Player.Character.Money = money;
        if (isAway)
            LeaveTown();
        // The lock request is sent in each case; with false, the pile simply stays unlocked.
        Peer.Ask<ItemLockResponse>(new ItemLockRequest(dew, isLocked));
        var reply = Peer.Ask<CreationResponsePacket>(new CreatinRequest(recipe, [dew], mode, null, false, null));
        Assert.Equal((refusal, 0, 0), (reply.result, reply.item_no, reply.amount));
        Assert.Equal((9, money), (Count(Dewdrop), (int)Player.Character.Money));
    }

    [Fact]
    public void CraftedItemGoesToStorageWhenBagIsFull()
    {
        // The cap takes 8 wool. The ninth keeps the pile's place occupied, so the bag is still
        // full when the cap is made.
        var wool = Give(Wool, 9);
        FillBag();
        Assert.True(Peer.Ask<CreationListResponsePacket>(Order(BerryCap, wool)).list![0].created_in_garage);
        Assert.Equal((1, 0, 1), (Count(Wool), Count(Cap), Count(Cap, InventoryType.GARAGE)));
    }

    [Fact]
    public void CraftingSkillWorksAnywhereAndSometimesFails()
    {
        Player.Character.Skills.Add(SewingKit);
        Give(PuffcapSlice, 6 * 99);
        LeaveTown();
        var piles = In(InventoryType.BAG).Where(item => item.No == PuffcapSlice).Select(item => item.Uid).ToArray();
        var made = Peer.Ask<CreationListForSkillResponsePacket>(new CreationListForSkillRequest(190, TrailSkewer, piles)).list!;
        Assert.All(made, craft => Assert.Equal(GAMEAPIRESULT_OK, craft.result));
        // At least one of the 190 attempts must fail, and at least 165 must succeed.
        Assert.InRange(made.Count(craft => craft.amount > 0), 165, 189);
        // Failed attempts use up their 3 slices as well: 594 - 570 = 24 remain.
        Assert.Equal((6 * 99 - 3 * 190, made.Sum(craft => craft.amount)), (Count(PuffcapSlice), Count(Skewer)));

        // If the bag is full, nothing is made, because items made with a skill cannot go to the storage.
        running.EmptyBag(Player);
        var slices = Give(PuffcapSlice, 99);
        FillBag();
        // A failed attempt answers OK with amount 0 and is skipped. The sequence is lazy, so the
        // requests stop at the first reply that is refused or yields something.
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Enumerable.Range(0, 20)
            .Select(_ => Peer.Ask<CreationResponsePacket>(new CreatinRequest(TrailSkewer, [slices], CreationMode.Player, null, false, null)))
            .First(reply => reply.result != GAMEAPIRESULT_OK || reply.amount > 0).result);
        // Crafting that is refused because the bag is full does not count as a failed attempt, and uses up no materials.
        var left = Count(PuffcapSlice);
        // Fifty attempts at 3 slices would need 150, more than the pile holds, so any loss would
        // show in the count.
        for (var i = 0; i < 50; i++)
            Peer.Ask<CreationResponsePacket>(new CreatinRequest(TrailSkewer, [slices], CreationMode.Player, null, false, null));
        Assert.Equal((0, left), (Count(Skewer), Count(PuffcapSlice)));
    }

    /// <summary>
    /// Each pile becomes a craft of its own, so naming one pile three times orders three crafts
    /// from it.
    /// </summary>
    static CreatinListRequest Order(int recipe, params long[] piles)
    {
        var request = new CreatinListRequest(recipe, CreationMode.Npc);
        foreach (var pile in piles)
            request.Add([pile]);
        return request;
    }
}
