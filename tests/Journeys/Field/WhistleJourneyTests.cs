/// <summary>Whistles, and is not alone for a while.</summary>
public sealed class WhistleJourneyTests : BagJourney
{
    const int Whistle = 6039006, Ram = 3921;

    /// <summary>
    /// Searches the caller's map anew at each read, so null means that no ram is there. The test
    /// relies on this to notice both arrival and departure.
    /// </summary>
    Monster? Helper => OnServer!.Field.Monsters.FirstOrDefault(monster => monster.Kind.monster_no == Ram);

    [Fact]
    public void ATameRamFightsWhatItsCallerFightsAndLeaves()
    {
        EnterField();
        WalkToMeadow();
        Give(Whistle, 1);
        var result = InventoryUseResponsePacket.Result.NG;
        CommonApi.InventoryUseStart(answer => result = answer, Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(item => item.No == Whistle)!.Uid);
        // The answer comes through the callback while frames pass, and the ram must also name this
        // player as its caller.
        Until(() => result == InventoryUseResponsePacket.Result.OK && Helper?.Caller == OnServer, "a ram", seconds: 5);
        Until(() => SceneManager.mobManager.spownMonsterList.Exists(monster => monster.summonMobInfo.ownerCharaNo == Own.playerNo), "the ram in the meadow", seconds: 10);

        // What its caller struck it strikes as well, and that counts for him.
        var prey = OnServer.Field.Monsters.Where(monster => monster != Helper).MinBy(monster => Vector3.Distance(monster.Position, OnServer.Position))!;
        Wounds.Strike(OnServer, prey, 1);
        // The caller passed only 1 in his own strike, so a higher tally under his name includes
        // damage that the ram dealt. Prey that has died also ends the wait.
        Until(() => !prey.IsAlive || prey.Wounds[OnServer] > 1, "a blow of the ram", seconds: 40);
        Until(() => Helper is null, "a farewell", seconds: 100);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
