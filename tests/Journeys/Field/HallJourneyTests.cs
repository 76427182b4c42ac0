/// <summary>NPCs in the towns take players to the halls where players meet.</summary>
public sealed class HallJourneyTests : FieldJourney
{
    const int Loom = 10001, Quay = 10002, Underloom = 10003, Crosswind = 10004;

    [Fact]
    public void LeavingMeetingHallReturnsPlayerToPreviousPlace()
    {
        EnterField();
        GrowTo(17);
        Follow("Treadle", Underloom);
        // Loom is reached from two halls, by entrance 14 from Underloom and 17 from Crosswind, so
        // the field number alone would not prove the right return.
        ComeBack(Loom, entrance: 14);
        Follow("Wicker", Crosswind);
        ComeBack(Loom, entrance: 17);

        Travel.Send(OnServer!, Places.At(Server, Quay, 0));
        Until(() => Net.channelFieldNo == Quay && IsPlaying, "the Quay");
        Follow("Bilge", Underloom);
        ComeBack(Quay, entrance: 15);
    }

    void Follow(string guide, int field)
    {
        Rest();
        Tap(Approach(guide));
        // Reading stops at the question, which AnswerYes then answers.
        ReadOn(() => Scenes.FindComponent<YesNoDialog>() is not null);
        AnswerYes();
        Until(() => Net.channelFieldNo == field && IsPlaying, guide);
    }

    void ComeBack(int field, int entrance)
    {
        Rest();
        // Fails unless the hall has exactly one portal, so there is no doubt about the way out.
        var portal = Assert.Single(SceneManager.portalManager.Portal).Transform.Position;
        Until(() =>
        {
            // Sets the goal again whenever it has been cleared on the way, but no longer once the
            // town is reached, where the portal's position would mean nothing.
            if (Net.channelFieldNo != field && IsPlaying)
                Own.goal ??= portal;
            return Net.channelFieldNo == field && IsPlaying;
        }, $"field {field}");
        Assert.True(Vector3.Distance(Own.Transform.Position, Places.At(Server, field, entrance).Position) < 2);
    }
}
