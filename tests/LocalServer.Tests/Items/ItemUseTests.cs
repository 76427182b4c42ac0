using LocalServer;
using static InventoryUseResponsePacket;

/// <summary>Items can be used up for a temporary or permanent effect.</summary>
public sealed class ItemUseTests : TownTest
{
    const int Feather = 101010017, Stew = 6039011, Pie = 6039012, FirstSnow = 6039051, Lullabies = 6039031, Storm = 6039032, Voice = 6035011;
    const int PatchPocket = 1017011, RuneDrawer = 1018011, HiddenLoop = 1019011, RememberedSummer = 1017061, LostPurse = 1017071,
        CoinPouch = 6036001, DrawTicket = 6037007, BlownKiss = 6037301, PetBasket = 6037401, CloakroomTicket = 6039005,
        CupOfSecondThoughts = 101010104, LooseEnd = 101010105, LuckyBundle = 101010202, FogWhistle = 6022001, FizzyDrink = 6032001, Picnic = 6037002;

    /// <summary>Uses two of three items, one item for each kind of effect. The character is wounded, and has spent a status point.</summary>
    [Theory]
    [InlineData(Tea, Result.OK, Result.NG, 2)]
    [InlineData(Feather, Result.NG, Result.NG, 3)]
    [InlineData(Voice, Result.OK, Result.NG_MAX_EXPAND, 2)]
    [InlineData(Stew, Result.OK, Result.NG_BUFFEX_LIMIT_SAME_COUNT, 2)]
    [InlineData(Lullabies, Result.OK, Result.NG_ITEM_SKILL_REST_TIME_STILL_REMAIN, 2)]
    [InlineData(PatchPocket, Result.OK, Result.OK, 1)]
    [InlineData(RuneDrawer, Result.OK, Result.OK, 1)]
    [InlineData(HiddenLoop, Result.OK, Result.NG_MAX_EXPAND, 2)]
    [InlineData(RememberedSummer, Result.OK, Result.NG_BEYOND_LIMIT_LEVEL, 2)]
    [InlineData(LostPurse, Result.OK, Result.OK, 1)]
    [InlineData(CoinPouch, Result.OK, Result.OK, 1)]
    [InlineData(DrawTicket, Result.OK, Result.OK, 1)]
    [InlineData(BlownKiss, Result.OK, Result.NG_MAX_EXPAND, 2)]
    [InlineData(PetBasket, Result.OK, Result.OK, 1)]
    [InlineData(CloakroomTicket, Result.OK, Result.OK, 1)]
    [InlineData(CupOfSecondThoughts, Result.OK, Result.NG_MAX_EXPAND, 2)]
    [InlineData(LooseEnd, Result.NG, Result.NG, 3)]
    [InlineData(LuckyBundle, Result.OK, Result.OK, 1)]
    [InlineData(FogWhistle, Result.NG_USER_RAID_NOT_TABLE, Result.NG_USER_RAID_NOT_TABLE, 3)]
    [InlineData(FizzyDrink, Result.NG_MAX_DEFENSE_STAMINA, Result.NG_MAX_DEFENSE_STAMINA, 3)]
    [InlineData(Picnic, Result.NG, Result.NG, 3)]
    public void ItemIsUsedUpOnlyIfItHasEffect(int no, Result first, Result second, int left)
    {
        running.Now = new(2026, 12, 24, 20, 0, 0, running.Now.Offset);
        Player.Character.Level = 11;
        Player.Character.Str = 2;
        Player.ShowStatus();
        Player.Hurt(Player.Hp / 2, Server.Time);
        Give(no, 3);
        Assert.Equal((first, second, left), (Use(no), Use(no), Count(no)));
    }

    [Fact]
    public void AtMostTwoItemBonusesAreActiveAndEndAfterTheirTime()
    {
        running.Now = new(2026, 12, 24, 20, 0, 0, running.Now.Offset);
        var before = Player.Bonuses.addExpRate;
        Assert.Equal(Result.OK, Use(Stew));
        Player.ShowStatus();
        Assert.Equal(before + 0.15f, Player.Bonuses.addExpRate, 3);
        Assert.Equal(Result.NG_BUFFEX_LIMIT_SAME_COUNT, Use(Stew));
        Assert.Equal(Result.OK, Use(Pie));
        Assert.Equal(Result.NG_BUFFEX_SLOT_NOFREE, Use(FirstSnow));
        Assert.Equal([Stew, Pie], Peer.Ask<BuffExListResponsePacket>(new BuffExListRequestPacket()).BuffEx!.Select(buff => buff.item_no).Where(no => no > 0));
        running.Now += TimeSpan.FromMinutes(31);
        Player.ShowStatus();
        Assert.Equal(before, Player.Bonuses.addExpRate, 3);
        Assert.Equal(Result.OK, Use(FirstSnow));
        Assert.Equal(1, Player.Bag.Find(ItemOf(Stew))!.Count);
    }

    [Fact]
    public void SeasonalItemCannotBeUsedAfterItsSeason()
    {
        running.Now = new(2027, 3, 1, 20, 0, 0, running.Now.Offset);
        Assert.Equal(Result.NG, Use(FirstSnow));
        running.Now = new(2027, 12, 24, 20, 0, 0, running.Now.Offset);
        Assert.Equal((Result.NG, Result.OK), (Use(FirstSnow), Use(FirstSnow + 1)));
    }

    [Fact]
    public void SkillFromBookIsForgottenAfterOneHour()
    {
        const int lull = 3894;
        Assert.Equal(Result.OK, Use(Lullabies));
        Assert.Equal([lull], Known());
        Assert.Equal((Result.NG_ITEM_SKILL_REST_TIME_STILL_REMAIN, Result.NG_ITEM_SKILL_LEARNING_MAX), (Use(Lullabies), Use(Storm)));
        running.Now += TimeSpan.FromMinutes(30);
        Assert.Equal(Result.OK, Use(Lullabies));
        running.Now += TimeSpan.FromMinutes(45);
        Assert.Equal([lull], Known());
        running.Now += TimeSpan.FromMinutes(16);
        Assert.Empty(Known());
        Peer.Wait<CommandPacket>(news => news.all_args == $"notify_skill_forgotten {lull}");

        IEnumerable<int> Known() => Peer.Ask<LerningSkillLoadResponsePacket>(new LerningSkillLoadRequest(true, true)).item_learning_skill_infos!.Select(info => info.skillitem_no);
    }

    [Fact]
    public void LockedItemIsUsedOnlyForConfirmedRevival()
    {
        foreach (var no in (int[])[Tea, Feather])
            Become(Give(no, 1), item => item.IsLocked = true);
        Player.Hurt(Player.Hp - 1, Server.Time);
        Assert.Equal(Result.NG, Use(Tea));
        Player.Hurt(Player.Hp, Server.Time);
        Assert.Equal(Result.NG, Use(Feather));
        Assert.Equal(Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(ItemOf(Feather), true, 0)).inResult);
    }

    /// <summary>
    /// The cooldown between two potions is longer where players fight each other. It equals the cooldown that the client's shortcut bar
    /// shows.
    /// </summary>
    [Theory]
    [InlineData(FieldVsRule.PvM, Result.OK)]
    [InlineData(FieldVsRule.PvP, Result.NG)]
    public void PotionCooldownIsLongerOnPvpMaps(FieldVsRule rule, Result second)
    {
        Player.Field.Rules!.field_rule = rule;
        Give(Tea, 2);
        Player.Hurt(Player.Hp - 1, Server.Time);
        Assert.Equal(Result.OK, Use(Tea));
        Assert.Equal(Result.NG, Use(Tea));
        running.Run(seconds: 5);
        Player.Hurt(Player.Hp - 1, Server.Time);
        Assert.Equal(second, Use(Tea));
    }

    [Fact]
    public void ItemWithMisspelledEffectIsNotUsedUp()
    {
        Server.Tables.itemData.Find(Tea)!.script = "transfrom 3901 600";
        Assert.Equal(Result.NG, Use(Tea));
        Assert.Equal(1, Player.Bag.Find(ItemOf(Tea))!.Count);
    }

    [Fact]
    public void UnlockedVoiceStaysWithAccount()
    {
        const int tern = 51;
        Assert.DoesNotContain(tern, Voices());
        Server.Get<Letters>().Deliver(Player.Session.Account!, [(Server.Tables.itemData.Find(Voice)!, 2)]);
        foreach (var letter in Peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.Shop)).infoS!)
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Peer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.Shop, id = letter.mail_no }).result);
        Assert.Contains(tern, Voices());
        // Each of these items unlocks the same voice. The second one stays in the bag, because the account already has this voice.
        Assert.Equal(1, Player.Bag.Find(ItemOf(Voice))!.Count);
        Assert.Equal(Result.NG_MAX_EXPAND, Use(Voice));
        Crash();
        Assert.Contains(tern, Voices());

        int[] Voices() => Peer.Ask<AccountVoiceListResponsePacket>(new AccountVoiceListRequestPacket()).voice_id!;
    }

    Result Use(int no) => Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(
        Server.Items.In((int)InventoryType.BAG, Player.Character).Find(item => item.No == no)?.Uid ?? Give(no, 1), false, 0)).inResult;
}
