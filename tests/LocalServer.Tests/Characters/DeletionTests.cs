using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// A deleted character is removed from its guild, party and friend lists, so that nobody waits for it. If it is restored, it has to apply
/// again.
/// </summary>
public sealed class DeletionTests : GuildTest
{
    [Fact]
    public void DeletionRemovesCharacterFromGuildPartyAndChatGroupForGood()
    {
        Join("Suli");
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildPermissionSetRespons>("Rowan", new GuildPermissionSetRequest(No("Suli"), true, false)));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>("Suli", new GuildInviteAskRequest(No("Bram"), "Come!")));
        Of("Suli").Send(new FrinedAskRequest(No("Bram"), "Friends?"));
        Of("Suli").Send(new PartyInviteAskRequest(No("Ilka"), ""));
        Of("Ilka").Wait<PartyInvitePromptRespons>();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<PartyInviteAnswerRespons>("Ilka", new PartyInviteAnswerRequest(No("Suli"), true)));
        PlayerOf("Suli").Character.Level = 30;
        var room = Of("Suli").Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Tea", "", 1, 1, 2));
        Assert.Equal(GAMEAPIRESULT_OK, room.result);
        Assert.Single(PlayerOf("Bram").Character.FriendQuestions);

        Delete("Suli");
        Assert.Equal("Rowan*", Members("Rowan"));
        Assert.Single(Looms.Members);
        Assert.Empty(PlayerOf("Bram").Character.FriendQuestions);
        Assert.Null(Server.Get<Parties>().Of(PlayerOf("Ilka").Character));
        Assert.Empty(Of("Ilka").Ask<ChatGroupListResponsePacket>(new ChatGroupListRequest("")).chatGroupInfo!);
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildInviteAskResponsePacket>("Rowan", new GuildInviteAskRequest(No("Bram"), "Come!")));

        var suli = Server.Characters.DeletedOf(Server.Accounts.Find(Of("Suli").Account.id)!).Single();
        Server.Characters.Restore(suli);
        Assert.Equal((null, null, null), (Guilds.Of(suli), Server.Get<Parties>().Of(suli), Server.Get<ChatGroups>().Of(suli)));
    }

    [Fact]
    public void DeletingLastMemberDisbandsGuildAndRejectsApplicants()
    {
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildRecruitSetRespons>("Rowan", new GuildRecruitSetRequest
        {
            amount = 3, lv_min = 1, lv_max = 99, message = "Who dares?", policy = 2, min_fight_power = 1, max_fight_power = 999999,
        }));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildApplicationSetRespons>("Suli", new GuildApplicationSetRequest(0, true, Looms.Id, null)));
        var listed = Leave("Rowan").Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!.Single();
        Assert.Equal(("Looms", true), (listed.guild_name, listed.is_alone_in_guild));
        Delete("Rowan");
        Assert.Empty(Guilds.All);
        Assert.False(Of("Suli").Ask<GuildApplicationGetRespons>(new GuildApplicationGetRequest(0)).last_result);
        Assert.Equal(GAMEAPIRESULT_OK, Found("Suli", "Looms"));
    }

    [Fact]
    public void ServerStartRemovesDeletedCharactersFromGuilds()
    {
        Join("Suli");
        Server.Database.Run("UPDATE characters SET deleted = 2 WHERE no = $1", No("Suli"));
        running.Kill();
        Return("Rowan");
        Assert.Equal(["Rowan"], Looms.Members.Select(member => Server.Characters.Find(member.No)?.Name));
    }

    Peer Leave(string name)
    {
        if (Server.World.Find(No(name)) is not null)
            Of(name).Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        return Of(name);
    }

    void Delete(string name) => Assert.Equal(PacketResult.PACKET_RES_OK, Leave(name).Ask<CharaDelResponse>(new CharaDelRequest(No(name))).result);
}
