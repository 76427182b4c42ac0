/// <summary>A tunnel leads from the kiln's cave out to the ledge.</summary>
public sealed class TunnelJourneyTests : FieldJourney
{
    const int Kiln = 10103, Ledge = 10104, Kettlecrab = 31;

    [Fact]
    public void TunnelConnectsCaveWithNextMapInBothDirections()
    {
        EnterField();
        // Starts inside the cave, so that just the tunnel itself has to be walked.
        Travel.Send(OnServer!, Places.At(Server, Kiln, 0));
        Until(() => Net.channelFieldNo == Kiln && IsPlaying, "the cave");
        GoThroughPortal(Ledge);
        // Entries in the list may have no monster data yet, hence the null check. The crab must
        // also be rendered, not merely listed.
        Until(() => SceneManager.mobManager.spownMonsterList.Exists(monster => monster.monster?.monster_no == Kettlecrab && monster.IsModelRender), "a kettlecrab");
        Rest();
        GoThroughPortal(Kiln);
    }
}
