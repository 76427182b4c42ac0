using static Morvik.AutoGuide.AutoGuidePlayerController;
using static PvController;

/// <summary>A player fights for points in a score event, from the NPC Tombola, who offers it, to the way back.</summary>
public sealed class ScoreEventJourneyTests : FieldJourney
{
    const int LowLoom = 10001, SmallDrum = 30600;

    [Fact]
    public void ScoreEventRoomGivesPointsThatAppearInRanking()
    {
        EnterField();
        // Raises the character to level 12, because at level 10 auto-play loses one fight in thirty against the boss.
        GrowTo(12);
        Visit("Tombola", hasMenu: false);
        Until(() => Scenes.FindComponent<TotalPointRankingScoreContentView>() is { pointLabel.Value: "Points: 0" }, "how one stands", seconds: 10);
        Choose<FrameCategoryView>("Rooms");
        // "Guide me" leads players to Tombola and waits for them there. In the room it must end, because it would interfere with their attacks.
        Own.autoGuideController.Begin(AutoType.GuideAndQuest);
        Own.autoGuideController.PauseAndRestart(60);
        Click(Window<TotalPointRankingCreateContentView>().okButton);
        Choose<Button>("Close");
        Until(() => Net.channelFieldNo == SmallDrum && IsPlaying, "the Small Drum");
        Until(() => TotalPointRankingController.Inst!.GetState() == PvState.Playing, "the start", seconds: 10);
        Until(() => !PlayerController.isAutoPlaying, "the end of the guiding", seconds: 1);
        // New players meet Tombola early, so their starting gear has to be enough to win.
        Own.autoGuideController.Begin(AutoType.Hunt);
        Until(() => Scenes.FindComponent<TotalPointRankingResultContentView>() is not null, "the result", seconds: 250);
        Assert.Equal("Points: 100", Window<TotalPointRankingResultContentView>().getPointLabel.Value);
        Leave();
        Until(() => Net.channelFieldNo == LowLoom && IsPlaying, "Low Loom");

        Visit("Tombola", hasMenu: false);
        Choose<FrameCategoryView>("Board");
        Until(() => Scenes.FindComponents<TotalPointRankingBoardBar>().Exists(bar => bar is { myAccount: true, pointLabel.Value: "100" }), "the own place", seconds: 10);
        Leave();
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData("The Mangle", 10003)]
    [InlineData("Sailsnail", 10105)]
    public void NpcTakesPlayerToSelectedScoreEventMonster(string monster, int field)
    {
        EnterField();
        GrowTo(26);
        Deeds.Note(OnServer!, AchieveType.MapArrival, 10105);
        var clarion = Server.Tables.npcData.Find(3202)!;
        Travel.Send(OnServer!, new Place(clarion.fieldNo, 0, clarion.position + new Vector3(-2, 0, 0), 0));
        Until(() => Net.channelFieldNo == clarion.fieldNo && IsPlaying, "Crosswind");
        Visit("Clarion", hasMenu: false);
        Choose<FrameCategoryView>("Who is loose");
        Choose<TotalPointRankingMobBar>(monster);
        Click(Window<TotalPointRankingMobListContentView>().okButton);
        AnswerYes();
        Until(() => Net.channelFieldNo == field && IsPlaying, monster);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
