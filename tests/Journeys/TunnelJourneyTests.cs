/// <summary>The way that somebody dug from the cave into the night.</summary>
public sealed class TunnelJourneyTests : FieldJourney
{
    const int Kiln = 10103, Ledge = 10104, Kettlecrab = 31;

    [Fact]
    public void ThePathLeadsToTheLedgeAndBack()
    {
        EnterField();
        Travel.Send(OnServer!, Places.At(Server, Kiln, 0));
        Until(() => Net.channelFieldNo == Kiln && IsPlaying, "the cave");
        GoThroughPortal(Ledge);
        Until(() => SceneManager.mobManager.spownMonsterList.Exists(monster => monster.monster?.monster_no == Kettlecrab && monster.IsModelRender), "a kettlecrab");
        // Whoever has just come through a portal is not taken back at once.
        var end = Clock.Now + GlobalResources.instance.constData.portalTouchInterval;
        Until(() => Clock.Now > end, "the portal's rest");
        GoThroughPortal(Kiln);
    }
}
