/*
 * Checks that guild achievements count what members do together, by noting deeds on the server and
 * then reading the list and taking rewards as a client.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class GuildDeedTests : GuildTest
{
    const int ThreeHands = 2841, Thousand = 2843;

    [Fact]
    public void CompletedGuildAchievementRewardsEachMemberOnce()
    {
        Join("Suli");
        Join("Bram");
        foreach (var name in (string[])["Rowan", "Suli"])
            Deeds.Note(PlayerOf(name), AchieveType.EmotionPlay, 1, 5);
        Assert.Null(Gained("Bram", ThreeHands));
        Deeds.Note(PlayerOf("Bram"), AchieveType.EmotionPlay, 1, 5);
        Assert.False(Gained("Bram", ThreeHands));
        Of("Suli").Wait<AchieveNotifyResponsePacket>(news => news.achive_no == ThreeHands);

        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_INVAILD_STATE, GAMEAPIRESULT_OK), (Take("Rowan"), Take("Rowan"), Take("Suli")));
        // Moves the clock on, so that Ilka's joining time is clearly later than the completion.
        running.Now += TimeSpan.FromMinutes(1);
        // Members who joined after the guild completed the achievement get no reward for it.
        Join("Ilka");
        Assert.Equal((GAMEAPIRESULT_INVAILD_STATE, true), (Take("Ilka"), Gained("Ilka", ThreeHands)));
    }

    [Fact]
    public void GuildAchievementAddsUpProgressOfMembers()
    {
        Join("Suli");
        Deeds.Note(PlayerOf("Rowan"), AchieveType.OverallSubjugate, count: 600);
        Assert.Null(Gained("Suli", Thousand));
        Deeds.Note(PlayerOf("Suli"), AchieveType.OverallSubjugate, count: 400);
        Assert.False(Gained("Rowan", Thousand));
    }

    /// <summary>
    /// Returns null while the guild has not completed the achievement, false when the player's
    /// reward is waiting, and true when there is nothing left to take. Without the cast to bool?,
    /// SingleOrDefault would turn a missing entry into false.
    /// </summary>
    bool? Gained(string name, int deed) => Of(name).Ask<AchieveClearListResponsePacket>(new AchieveClearListRequest(0)).clear_achieveS!
        .Where(clear => clear.achive_no == deed).Select(clear => (bool?)clear.gained).SingleOrDefault();

    ServerApiResult Take(string name) => Of(name).Ask<AchieveGainResponsePacket>(new AchieveGainRequest(ThreeHands)).result;
}
