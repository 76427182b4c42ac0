/// <summary>Whistles, teas and costumes with temporary effects can be used outside the town.</summary>
public sealed class WhistleJourneyTests : BagJourney
{
    /// <summary>
    /// Whistle and Tea are items, Ram is the kind of monster that the whistle calls, and Owl is the
    /// clothing that the tea puts on.
    /// </summary>
    const int Whistle = 6039006, Ram = 3921, Tea = 6039009, Owl = 5150021;

    /// <summary>
    /// Searches the server's field on each access, so null means both not yet summoned and already
    /// gone.
    /// </summary>
    Monster? Helper => OnServer!.Field.Monsters.FirstOrDefault(monster => monster.Kind.monster_no == Ram);

    [Fact]
    public void SummonedMonsterFightsForItsOwnerAndLeavesAfterTime()
    {
        EnterField();
        WalkToMeadow();
        Give(Whistle, 1);
        Use(Whistle);
        Until(() => Helper?.Caller == OnServer, "a ram", seconds: 5);
        Until(() => SceneManager.mobManager.spownMonsterList.Exists(monster =>
            monster.summonMobInfo.ownerCharaNo == Own.playerNo && monster.SummonIdentifyEffect.Exists()), "the ram in the meadow, marked as one's own", seconds: 10);

        // The summoned ram attacks the monster that its owner has attacked, and the victory counts for the owner.
        var prey = OnServer!.Field.Monsters.Where(monster => monster != Helper).MinBy(monster => Vector3.Distance(monster.Position, OnServer.Position))!;
        Wounds.Strike(OnServer, prey, 1);
        // The player's own blow counts 1, so anything above it was added by the ram on its owner's
        // account. A dead prey counts as well, since one point would hardly kill it.
        Until(() => !prey.IsAlive || prey.Wounds[OnServer] > 1, "a blow of the ram", seconds: 40);
        Until(() => Helper is null, "a farewell", seconds: 100);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void TransformationDrinkChangesAppearanceTemporarily()
    {
        EnterField();
        Settle();
        // The guest has to be there before the tea is drunk, so that it receives the news of the
        // change.
        var guest = Invite("Suli");
        Until(() => Others.Count == 1, "the guest", seconds: 10);
        var before = Own.avatarDisplay.tops_id_org;
        Give(Tea, 1);
        Use(Tea);
        Until(() => Own is { isTransformed: true, avatarDisplay.tops_id_org: Owl }, "an owl", seconds: 10);
        Until(() => guest.Heard<ChrTransformResponsePacket>().Count > 0, "what the guest sees", seconds: 5);
        // Ends the effect on the server instead of waiting for its time to run out.
        OnServer!.TakeOwnShape();
        Until(() => !Own.isTransformed && Own.avatarDisplay.tops_id_org == before, "the old face", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void PlayerDyingDuringTransformationLiesOnGround()
    {
        const int feathers = 3902;
        EnterField();
        WalkToMeadow();
        Settle();
        OnServer!.TakeShape(feathers, Server.Time + 600);
        Until(() => Own.isTransformed, "the first feather", seconds: 1);
        // The player's whole health is taken in one blow, so death comes while the shape still has
        // long to run.
        Wounds.Strike(OnServer, OnServer, OnServer.Hp);
        Until(() => Own is { isDead: true, isTransformed: false }, "the fall", seconds: 2);
        // Gives the fall time to finish, so that the animation checked below is the one of lying
        // still.
        Pass(3);
        Assert.Equal("cm_deaddown", Own.charAnim?.Current?.Name);
    }

    void Use(int item)
    {
        // Begins with NG, so that only a positive answer from the server ends the wait. A refusal
        // shows up as a timeout.
        var result = InventoryUseResponsePacket.Result.NG;
        CommonApi.InventoryUseStart(answer => result = answer, Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(pile => pile.No == item)!.Uid);
        Until(() => result == InventoryUseResponsePacket.Result.OK, $"what {item} does", seconds: 5);
    }
}
