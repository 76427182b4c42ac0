/*
 * Checks what the client shows of remaining times and scores. The first test reads the text of a
 * bonus row, lets two seconds pass and expects another text. The second one replaces the server's
 * answer with a single team, opens the panel and then sends a new score to it.
 */
using GELM;

public sealed class BonusJourneyTests : FieldJourney
{
    [Fact]
    public void BonusListCountsDownTimeOfDailyBonus()
    {
        EnterField();
        GrowTo(2);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.STATUS_EFFECT);
        Until(() => Scenes.FindComponents<BonusEffectBarController>().Count == 2, "the bonus", seconds: 10);
        var page = Scenes.FindComponent<BonusEffectContentView>()!;
        Assert.Contains("EXP +20%", page.descriptionText.Value);
        // A bar with timeHide set is passed over, since the test needs one with a running time.
        var row = Scenes.FindComponents<BonusEffectBarController>().First(bar => !bar.data!.timeHide).Get<TextSubtitleToggleBar>()!;
        var before = row.subTitleText.Value;
        Assert.Contains("00:2", before);
        Pass(2);
        Assert.NotEqual(before, row.subTitleText.Value);
    }

    [Fact]
    public void EventTeamsAndTheirScoresAreShown()
    {
        EnterField();
        var team = new EventPacketDefine.LumoTeamDetailInfo { TeamType = GameConstants.TeamType.Pc, Name = "Kites", Score = 3, ViewIconPath = "", PlayerIconPath = "" };
        Server.Requests.Add<LumoTeamGetTeamDetailRequest>((session, _) =>
            session.Send(new LumoTeamGetTeamDetailResponse { RestTime = 3725, InfoS = [team] }));
        CoroutineManager.Shared.StartTask(LumoEventMenuManager.CreateLumoEventMenu());
        Until(() => Scenes.FindComponent<LumoEventCountPanel>() is { teams.Length: 1 }, "the teams", seconds: 5);
        // The score differs from the 3 in the first answer, so only this message can end the wait
        // for "12".
        OnServer!.Session.Send(new LumoTeamGetTeamScoreResponse { RestTime = 3725, InfoS = [new() { TeamType = GameConstants.TeamType.Pc, Score = 12 }] });
        var panel = Scenes.FindComponent<LumoEventCountPanel>()!;
        Until(() => panel.teams[0].countText.Value == "12", "the score", seconds: 5);
        // 3725 seconds are 62 minutes and 5 seconds, and minutes are not carried into hours.
        // Leaving out the last digit accepts 62:05 down to 62:00.
        Assert.StartsWith("62:0", panel.timeText.Value);
    }
}
