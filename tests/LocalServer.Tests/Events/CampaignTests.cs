namespace LocalServer;

public class CampaignTests : TownTest
{
    const int Soup = 13, PuffcapSlice = 4010051;

    // Each day and each week of the game begins at 04:00.
    [Theory]
    [InlineData("2027-01-02 03:59", false)]
    [InlineData("2027-01-02 04:00", true)]
    [InlineData("2027-01-04 03:59", true)]
    [InlineData("2027-01-04 04:00", false)]
    public void DailyQuestsPayDoubleAtTheWeekend(string now, bool isDouble)
    {
        running.Now = DateTimeOffset.Parse(now + " +0", System.Globalization.CultureInfo.InvariantCulture);
        Visit(person => person.npcNo == Server.Tables.questData.Find(Soup)!.acceptNpc);
        Player.Character.Quests[Soup] = [0, 0, 0];
        Give(Dewdrop, 8);
        Give(PuffcapSlice, 2);
        var money = Player.Character.Money;
        var reply = Peer.Ask<QuestFinishResponse>(new QuestFinishRequest(Soup, [], false, 0));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, reply.result);
        Assert.Equal((isDouble ? 160 : 0, isDouble ? 200 : 100), (reply.rewardInfo.addCampaignReward.exp, Player.Character.Money - money));
    }

    [Fact]
    public void DungeonsCostHalfTheAdventurePointsOnMondays()
    {
        var cellar = Server.Tables.challeDungeonData.Find(2101)!;
        Assert.Equal(10, Dungeons.PriceOf(Server, cellar, cellar.createCost).Dp);
        running.Now = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);
        Assert.Equal(5, Dungeons.PriceOf(Server, cellar, cellar.createCost).Dp);
    }
}
