using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed class GrowthTests : ServerTest
{
    const int SecondThoughts = 101010104;

    readonly Peer _peer;

    public GrowthTests() : base(isGame: true)
    {
        _peer = Peer.SignedIn(running);
        _peer.Enter(_peer.Create("Rowan"), channel: 1);
    }

    Player Player => Server.World.Players.First(player => player.Character.Name == "Rowan");

    [Fact]
    public void StatusPointResetIsFreeForBeginnersThenNeedsItem()
    {
        var character = Player.Character;
        character.Level = 10;
        character.Str = 20;
        character.StatusPoints = 8;
        Assert.Equal("16", _peer.Ask("BeginnerStatusReset"));
        Assert.Equal((1, 27), (character.Str, character.StatusPoints));

        character.Level = 11;
        character.Str = 31;
        character.StatusPoints = 0;
        Assert.NotEqual("16", _peer.Ask("BeginnerStatusReset"));
        Player.Bag.Add(Server.Tables.itemData.Find(SecondThoughts)!, 2);
        Assert.Equal(Result.OK, Drink());
        Assert.Equal((1, 30), (character.Str, character.StatusPoints));
        Assert.Equal(Result.NG_MAX_EXPAND, Drink());
        Assert.Equal(1, Cup.Count);
    }

    // The second number is one that an older server stored after it had overflowed.
    [Theory]
    [InlineData(1_999_999_999)]
    [InlineData(int.MinValue + 5)]
    public void JobExperienceStopsAtLimit(int before)
    {
        Player.Character.JobExp = before;
        Growth.Gain(Player, monster: null, exp: 0, jobExp: 870);
        Assert.Equal(2_000_000_000, Player.Character.JobExp);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LevelUpWhileDefeatedStillAllowsRevival(bool goesHome)
    {
        Travel.Send(Player, Places.At(Server, Fighter.Field, 0));
        _peer.Wait<MobfieldChangeResponsePacket>();
        using var again = Peer.SignedIn(running, _peer.Account);
        again.Enter(channel: 1, isLogin: false);
        var fallen = Player;
        fallen.Hurt(fallen.Hp, Server.Time);
        Assert.True(Growth.Lift(fallen));
        Assert.False(fallen.IsAlive);
        if (goesHome)
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, again.Ask<MobfieldDeadReturnResponse>(new MobfieldDeadReturnRequest(true)).result);
        else
            Travel.Raise(fallen, percent: 50);
        Assert.Equal((2, true), (fallen.Character.Level, fallen.IsAlive));
    }

    [Fact]
    public void HiddenCombatPowerIsVisibleOnlyToItsOwner()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Briar"), channel: 1);
        Assert.Equal(Player.Status.inspection, Look(other));
        _peer.Ask<InspectionDisplayResponsePacket>(new InspectionDisplayRequestPacket(false));
        Assert.Equal((0, Player.Status.inspection), (Look(other), Look(_peer)));
        Assert.False(_peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inspectionDisplay);
    }

    Item Cup => Server.Items.In((int)InventoryType.BAG, Player.Character).Single(item => item.No == SecondThoughts);

    Result Drink() => _peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(Cup.Uid, false, 0)).inResult;

    int Look(Peer from) => from.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(Player.Character.No)).info.inspection_index;
}
