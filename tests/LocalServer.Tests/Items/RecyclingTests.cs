using static CreatinRequest;
using static ServerApiResult;

namespace LocalServer;

public sealed class RecyclingTests : TownTest
{
    const int Boat = 5110021, Ears = 5110011, Crown = 5110031, Coat = 5120011, Tail = 5140021, Moonlit = 5120021, GoldenButton = 5190011, OddButton = 5190021;
    const int MoonlitCoat = 1;

    public RecyclingTests() => GoToRavel();

    [Fact]
    public void RecyclingThreeUnusedCostumesGivesOneToken()
    {
        var boat = Give(Boat, 1);
        var ears = Give(Ears, 1);
        var tail = Give(Tail, 1);
        var crown = Give(Crown, 1);
        var blade = Give(Blade, 1);
        Assert.All((long[][])[[boat, ears], [boat, ears, ears], [boat, ears, blade], [boat, ears, crown]],
            given => Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, TakeApart(given)));
        Become(tail, item => item.IsLocked = true);
        Assert.NotEqual(GAMEAPIRESULT_OK, TakeApart(boat, ears, tail));
        Become(tail, item => item.IsLocked = false);
        Player.Character.Costume[EquipListResponsePacket.AvatarParts.Head] = ears;
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, TakeApart(boat, ears, tail));
        Player.Character.Costume.Clear();
        Assert.Equal((0, 3), (Count(GoldenButton), Count(Boat) + Count(Ears) + Count(Tail)));

        Player.Warp(new(0, 0, -15));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, TakeApart(boat, ears, tail));
        GoToRavel();
        Assert.Equal(GAMEAPIRESULT_OK, TakeApart(boat, ears, tail));
        Assert.Equal((1, 0), (Count(GoldenButton), Count(Boat) + Count(Ears) + Count(Tail)));
    }

    [Fact]
    public void RecyclingRecipeTurnsCostumesIntoNewCostume()
    {
        var coat = Give(Coat, 1);
        var boat = Give(Boat, 1);
        var ears = Give(Ears, 1);
        var tail = Give(Tail, 1);
        Assert.All((long[][])[[coat, boat], [coat, boat, tail], [boat, coat, ears], [coat, coat, boat]],
            given => Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Remake(given)));
        Assert.Equal(GAMEAPIRESULT_OK, Remake(coat, boat, ears));
        Assert.Equal((1, 0, 0, 1), (Count(Moonlit), Count(Coat), Count(Boat) + Count(Ears), Count(Tail)));
    }

    [Fact]
    public void RecyclingTokensAreExchangedOneForOne()
    {
        var buttons = Give(OddButton, 5);
        Assert.All((int[])[0, -2, 6], count => Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Exchange(new MinimumItemInfo(buttons, OddButton, count))));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Exchange(new(buttons, OddButton, 3), new(buttons, OddButton, 3)));
        Assert.Equal(GAMEAPIRESULT_OK, Exchange(new MinimumItemInfo(buttons, OddButton, 3)));
        Assert.Equal((2, 3), (Count(OddButton), Count(GoldenButton)));
    }

    void GoToRavel() => Visit(keeper => keeper.eventNo == 5);

    ServerApiResult TakeApart(params long[] uids) => Ask(new(GoldenButton, uids, CreationMode.Recycle, null, false, null));

    ServerApiResult Remake(params long[] uids) => Ask(new(MoonlitCoat, uids, CreationMode.RecycleSecond, null, false, null));

    ServerApiResult Exchange(params MinimumItemInfo[] coins) => Ask(new(GoldenButton, [], CreationMode.Recycle, coins, false, null));

    ServerApiResult Ask(CreatinRequest request) => Peer.Ask<CreationResponsePacket>(request).result;
}
