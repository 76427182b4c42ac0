namespace LocalServer;

public sealed class AdventurePointTests : TownTest
{
    [Fact]
    public void RecoveryItemIsNotConsumedWithFullAdventurePoints()
    {
        const int plum = 1010060;
        Give(plum, 2);
        Assert.Equal($"{(int)ServerApiResult.GAMEAPIRESULT_INVAILD_STATE}", Peer.Ask("HealAdventurePoint", plum));
        Player.Character.Dp = 1;
        Player.Character.DpTime = Server.Now;
        Assert.Equal("16", Peer.Ask("HealAdventurePoint", plum));
        Crash();
        Assert.Equal((1, 1 + Server.Tables.itemData.Find(plum)!.generalValue1), (Count(plum), AdventurePoints.Of(Player.Character, Server).points));
    }
}
