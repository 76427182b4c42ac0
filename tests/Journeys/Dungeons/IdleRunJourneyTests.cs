/// <summary>The NPC Nod goes through a dungeon while the player is away (idle run), and brings back rewards.</summary>
public sealed class IdleRunJourneyTests : FieldJourney
{
    const int Nod = 2201, Winks = 2201, RiftStone = 4030021;

    [Fact]
    public void IdleRunStartsAtNpcAndDeliversReward()
    {
        EnterField();
        GrowTo(13);
        var nod = Server.Tables.npcData.Find(Nod)!;
        Travel.Send(OnServer!, new Place(nod.fieldNo, 0, nod.position + 3 * Vector3.UnitZ, 0));
        Until(() => Net.channelFieldNo == nod.fieldNo && IsPlaying, "the Underloom");
        AdventurePoints.Take(OnServer!.Character, 99, Server);
        OnServer.Bag.Add(Server.Tables.itemData.Find(1010060)!, 1);

        Visit("Nod", hasMenu: false);
        Press("Forty winks", "Send him");
        // If adventure points are missing, the window offers items that restore them.
        Window<DpRecoverMultiSelectController>();
        Choose<Button>("OK");
        Choose<Button>("Close");
        AnswerYes();
        Until(() => Cell("Forty winks").Object.GetAllBelow<Text>(withInactive: false).Exists(text => text.Value.StartsWith("00:09")), "a countdown", seconds: 5);

        OnServer.Character.IdleRuns[Winks].End = Server.Now;
        Leave();
        Visit("Nod", hasMenu: false);
        Press("Forty winks", "See what he brought");
        Until(() => Cell("Forty winks").Object.GetAllBelow<Text>(withInactive: false).Exists(text => text.Value == "Send him"), "another run", seconds: 5);
        Assert.Equal(2, OnServer.Bag.Free(RiftStone).Sum(pile => pile.Count));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    static LeavingDungeonCell Cell(string run) =>
        Scenes.FindComponents<LeavingDungeonCell>().First(cell => cell.Object.GetAllBelow<Text>(withInactive: false).Exists(text => text.Value == run));

    void Press(string run, string button)
    {
        Until(() => Scenes.FindComponents<LeavingDungeonCell>().Any(), "the runs", seconds: 5);
        Pass(0.5);
        Click(Cell(run).Object.GetAllBelow<Button>(withInactive: false).First(part => part.Object.GetBelow<Text>()!.Value == button));
    }
}
