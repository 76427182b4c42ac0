/*
 * Follows guild guardians from the delivery of materials through summoning, training and
 * appointment to a guild merge. Most steps go through client requests, while points, facilities
 * and materials are often set directly on the Looms guild to reach a state quickly. Deliver and
 * BringAll fill the same store of materials, which Summon then uses up. The constructor provides
 * the guardian skill that the tests start from.
 */
using static GuildGuardianFacilityElement;
using static GuildSkillElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Guilds keep and feed guardians, which are monsters that belong to the guild. Rowan leads the guild, and Suli is a member.
/// </summary>
public sealed class GuardianTests : GuildTest
{
    /// <summary>
    /// Heddlehart is the guardian number that requests and deliveries use, and the tests treat the
    /// first table row, Kind, as its entry. Dewdrop is both a guardian material and an item that
    /// improves facilities.
    /// </summary>
    const int Heddlehart = 1, Dewdrop = 4010011;

    public GuardianTests()
    {
        Join("Suli");
        Looms.Skills[SkillKind.GUARDIAN] = 1;
        Guilds.Save(Looms);
    }

    GuildGuardianElement Kind => Server.Tables.guildGuardianData.elements[0];

    [Fact]
    public void SurplusGuardianMaterialsStayWithPlayer()
    {
        var need = Kind.items.First(item => item.no == Dewdrop).amount;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Deliver("Rowan", Dewdrop, 1));
        Give("Rowan", Dewdrop, need + 5);
        Give("Suli", Dewdrop, 10);
        Assert.Equal(GAMEAPIRESULT_OK, Deliver("Rowan", Dewdrop, need - 1));
        // One Dewdrop is still missing, so 1 of Suli's 10 is taken and 9 stay. Rowan keeps need +
        // 5 - (need - 1) = 6.
        Assert.Equal(GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM, Deliver("Suli", Dewdrop, 10));
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Deliver("Rowan", Dewdrop, 1));
        Assert.Equal((6, 9), (Owned("Rowan", Dewdrop), Owned("Suli", Dewdrop)));
        Assert.Equal(need, Assert.Single(Of("Suli").Ask<GuildGuardianGetDeliveResponse>(new GuildGuardianGetDeliveRequest()).infoS!).amout);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Deliver("Suli", Dewdrop, 1, guardian: 999));
        // Bram is given the item first, so that only the missing guild can be the reason for the
        // refusal.
        Assert.Equal(GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD, Deliver("Bram", Dewdrop, 1, isGiven: true));
    }

    [Fact]
    public void SummoningGuardianNeedsMaterialsAndFreeDen()
    {
        Assert.Equal(0, Summon("Rowan").mob_no);
        BringAll(2);
        Assert.Equal(0, Summon("Suli").mob_no);
        // The pattern variable holds the one response, so that both values come from the same
        // summoning and not from two.
        Assert.Equal((Kind.mob_no, true), (Summon("Rowan") is var first ? first.mob_no : 0, first.first));
        // Materials for a second guardian are still there, so the refusal comes from the lack of a
        // free den. The cage experience set below makes room for it.
        Assert.Equal(0, Summon("Rowan").mob_no);
        Looms.Facilities[eType.CAGE] = 300;
        Guilds.Save(Looms);
        var second = Summon("Rowan");
        Assert.Equal((Kind.mob_no, false), (second.mob_no, second.first));
        // Now there is plenty of room, but both sets of materials are used up.
        Looms.Facilities[eType.CAGE] = 100000;
        Assert.Equal(0, Summon("Rowan").mob_no);
    }

    [Fact]
    public void GuildPointsTrainGuardianWhichStrengthensMembers()
    {
        BringAll(1);
        Summon("Rowan");
        var guardian = Looms.Guardians[0];
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Ask<GuildGuardianLvUpResponse>("Rowan", new GuildGuardianLvUpRequest(guardian.Uid)));
        Looms.Points = 100;
        Assert.Equal(GAMEAPIRESULT_PARTY_PERMISSION_ERROR, Ask<GuildGuardianLvUpResponse>("Suli", new GuildGuardianLvUpRequest(guardian.Uid)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildGuardianLvUpResponse>("Rowan", new GuildGuardianLvUpRequest(guardian.Uid)));
        Assert.Equal((20, 80), (Looms.Points, guardian.Exp));

        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Train(11, 0));
        // Added as int, these two values would wrap around to -2 and seem affordable, so the sum
        // must not overflow.
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_AMOUNT, Train(int.MaxValue, int.MaxValue));
        Assert.Equal(GAMEAPIRESULT_OK, Train(6, 4));
        // The sum is 10 as before, but health would fall from 6 to 4, and points already given
        // cannot be moved.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Train(4, 6));

        var hp = PlayerOf("Suli").Status.inMaxHP;
        var other = PlayerOf("Bram").Status.inMaxHP;
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildGuardianChangeResponse>("Rowan", new GuildGuardianChangeRequest(guardian.Uid)));
        // Members gain a hundredth of the guardian's health, including its 6 trained points. The
        // cast drops any fraction of the trained part before the division.
        var gift = (Server.Tables.monsterData.Find(guardian.Monster)!.status_mhp
            + (long)(6 * Server.Tables.guildGuardianInfoListData.Find(guardian.Monster)!.hp)) / 100;
        Assert.Equal((hp + gift, other), (PlayerOf("Suli").Status.inMaxHP, PlayerOf("Bram").Status.inMaxHP));
        var told = Assert.Single(Of("Suli").Ask<GuildGuardianGetInfoResponse>(new GuildGuardianGetInfoRequest()).infoS!);
        Assert.Equal((1, 6, 4, 80), (told.taking_state, told.mhp, told.atk, told.exp));

        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildGuardianReleaseResponse>("Rowan", new GuildGuardianReleaseRequest(guardian.Uid)));
        Assert.Equal(hp, PlayerOf("Suli").Status.inMaxHP);

        ServerApiResult Train(int hp, int atk) => Ask<GuildGuardianStUpResponse>("Rowan", new GuildGuardianStUpRequest { uid = guardian.Uid, mhp = hp, atk = atk });
    }

    [Fact]
    public void SimultaneousGuardianLevelUpRequestsArePaidOnce()
    {
        BringAll(1);
        Summon("Rowan");
        Looms.Find(No("Suli"))!.Rank = GuildRank.Deputy;
        Looms.Points = 10000;
        // Both players must look first. The request carries only the guardian's Uid, so the server
        // has to judge it by the experience that the player last saw. Rowan's raise makes Suli's
        // view outdated until Suli looks again, and Suli's raises then do the same to Rowan's.
        Assert.Equal((0, 0), (Look("Rowan"), Look("Suli")));
        Assert.Equal(GAMEAPIRESULT_OK, Raise("Rowan"));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Raise("Suli"));
        Assert.Equal((9920, 80), (Looms.Points, Look("Suli")));
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_INVAILD_STATE), (Raise("Suli"), Raise("Suli"), Raise("Rowan")));

        long Look(string name) => Assert.Single(Of(name).Ask<GuildGuardianGetInfoResponse>(new GuildGuardianGetInfoRequest()).infoS!).exp;

        ServerApiResult Raise(string name) => Ask<GuildGuardianLvUpResponse>(name, new GuildGuardianLvUpRequest(Looms.Guardians[0].Uid));
    }

    [Fact]
    public void GuildFacilityLowersPriceOfRevivingGuardian()
    {
        BringAll(1);
        Summon("Rowan");
        var sieges = Server.Get<Sieges>();
        var lamp = Server.Tables.guildGuardianFacilityData.GetListFromType(eType.REVIVAL_GP)[1];
        var price = Price();
        // Sets the facility's experience and the guild's level to what the second table row asks
        // for, so that its discount applies.
        Looms.Facilities[eType.REVIVAL_GP] = lamp.exp_long;
        Looms.Level = lamp.rank;
        Assert.Equal(price - lamp.value, Price());

        int Price() => sieges.PriceOf(Looms.Guardians[0], PlayerOf("Suli").Character);
    }

    [Fact]
    public void GuardianFacilitiesImproveOnlyUpToGuildLimit()
    {
        var table = Server.Tables.guildGuardianFacilityData;
        var first = table.GetListFromType(eType.HP)[0];
        Give("Suli", Dewdrop, 60);
        var pile = Server.Items.In((int)InventoryType.BAG, PlayerOf("Suli").Character).Find(item => item.No == Dewdrop)!;
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Improve("Rowan", (pile.Uid, 1)));
        // The same pile is named twice. Each 31 would fit into 60, but together they are 62.
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Improve("Suli", (pile.Uid, 31), (pile.Uid, 31)));
        Assert.Equal(GAMEAPIRESULT_OK, Improve("Suli", (pile.Uid, 10)));
        var told = Assert.Single(Of("Rowan").Ask<GuildGuardianGetFacilityInfoResponse>(new GuildGuardianGetFacilityInfoRequest()).infoS!);
        Assert.Equal((first.no, 20), (told.facility_no, told.exp_long));
        Assert.Equal(0, new GELM.GuildGuardianFacilityBuffData([told], Server.Tables).hp);
        // Suli has 50 left and offers them all. Only 40 are taken, because the facility then
        // reaches the limit, and 10 stay in the bag.
        Assert.Equal(GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM, Improve("Suli", (pile.Uid, 50)));
        Assert.Equal((first.exp_long, 10), (Looms.Facilities[eType.HP], Owned("Suli", Dewdrop)));
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Improve("Suli", (pile.Uid, 1)));

        ServerApiResult Improve(string name, params (long uid, int count)[] piles) =>
            Ask<GuildGuardianFacilityUpResponse>(name, new GuildGuardianFacilityUpRequest(
                piles.Length, [.. piles.Select(_ => Dewdrop)], [.. piles.Select(part => part.count)],
                [.. piles.Select(_ => (int)eType.HP)], [.. piles.Select(part => part.uid)]));
    }

    [Fact]
    public void GuildMergeKeepsGuardiansAndTheirFacilities()
    {
        BringAll(2);
        Summon("Rowan");
        Looms.Guardians[0].IsAppointed = true;
        Looms.Facilities[eType.HP] = 30;
        Guilds.Save(Looms);
        Found("Bram", "Kites");
        var kites = Guilds.All.First(guild => guild.Name == "Kites");
        kites.TakesGuilds = true;
        kites.Facilities[eType.HP] = 20;
        // The guardian that moves over must get the next number, 8, so that it cannot clash with
        // one that Kites has already used.
        kites.LastGuardian = 7;
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAskResponsePacket>("Rowan", new GuildMergeAskRequestPacket(kites.Id)));
        var asked = Of("Bram").Wait<GuildMergePromptResponsePacket>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMergeAnswerResponsePacket>("Bram", new GuildMergeAnswerRequestPacket(asked.ask_chara_no, asked.ask_guild_no, true)));
        Assert.Equal((8, Kind.mob_no, false), Assert.Single(kites.Guardians) is var guardian ? (guardian.Uid, guardian.Monster, guardian.IsAppointed) : default);
        Assert.Equal((50, Kind.items[0].amount), (kites.Facilities[eType.HP], kites.Delivered(Heddlehart, Kind.items[0].no)));
    }

    void Give(string name, int item, int count) => Assert.True(PlayerOf(name).Bag.Add(Server.Tables.itemData.Find(item)!, count));

    int Owned(string name, int item) => Server.Items.In((int)InventoryType.BAG, PlayerOf(name).Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    void BringAll(int times)
    {
        // Replaces whatever was delivered before, and takes nothing from a player's bag.
        Looms.Deliveries[Heddlehart] = Kind.items.ToDictionary(item => item.no, item => item.amount * times);
        Guilds.Save(Looms);
    }

    /// <summary>
    /// A refused summoning shows as a mob_no of 0.
    /// </summary>
    GuardianGetData Summon(string name) => Of(name).Ask<GuildGuardianGetResponse>(new GuildGuardianGetRequest(Heddlehart)).Info;

    ServerApiResult Deliver(string name, int item, int count, int guardian = Heddlehart, bool isGiven = false)
    {
        if (isGiven)
            Give(name, item, count);
        return Ask<GuildGuardianDeliveResponse>(name, new GuildGuardianDeliveRequest(item, count, guardian));
    }
}
