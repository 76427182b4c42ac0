/// <summary>Hidden spots off the path contain rewards and a trader.</summary>
public sealed class HiddenPlaceJourneyTests : FieldJourney
{
    const int Ledge = 10104, Puddle = 733, Trader = 722, MoonDrop = 3040303;

    [Fact]
    public void HiddenPlaceShowsRewardFromRequiredLevelAndHasMerchant()
    {
        EnterField();
        GrowTo(16);
        Travel.Send(OnServer!, Places.At(Server, Ledge, 0));
        Until(() => Net.channelFieldNo == Ledge && IsPlaying, "the Ledge");
        Assert.False(Find(Puddle).IsForceDisp);
        GrowTo(17);
        Until(() => Find(Puddle).IsForceDisp, "the moon", seconds: 5);

        GoNear(Puddle);
        Tap(Approach(Find(Puddle).playerName));
        ReadOn();
        Until(() => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Exists(item => item.No == MoonDrop), "a drop of it", seconds: 5);

        GoNear(Trader);
        Visit("Farthing");
        Choose<Button>("Buy");
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Storm bell"), "his goods", seconds: 5);
    }

    static NPCController Find(int person) => SceneManager.npcManager.Find(npc => npc.NpcElement.npcNo == person)!;

    // Places the character next to an NPC, so that it does not have to pass the monsters on the way.
    void GoNear(int person)
    {
        var place = Server.Tables.npcData.Find(person)!.position + new Vector3(0, 0, 3);
        OnServer!.Warp(place);
        Until(() => Vector3.Distance(Own.Transform.Position, place) < 1, "a place near it", seconds: 5);
        Settle();
    }
}
