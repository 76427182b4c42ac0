using static ServerApiResult;

namespace LocalServer;

// Merging of two guilds: the guild that asks becomes part of the other one.
public sealed partial class Guilds
{
    void RegisterMerging()
    {
        OnPlayer<GuildMergeAskRequestPacket>((player, request) => Answer<GuildMergeAskResponsePacket>(player, AskToMerge(player.Character, request.guildNo)));
        OnPlayer<GuildMergeAnswerRequestPacket>((player, request) =>
            Answer<GuildMergeAnswerResponsePacket>(player, AnswerMerge(player.Character, request.ask_guild_no, request.yes)));
        OnPlayer<GuildMergeChengeRequestFlgRequestPacket>((player, request) =>
        {
            var guild = RuledBy(player.Character);
            if (guild is not null)
            {
                guild.TakesGuilds = request.yes;
                Save(guild);
            }
            Answer<GuildMergeChengeRequestFlgResponsePacket>(player, guild is null ? GAMEAPIRESULT_PARTY_PERMISSION_ERROR : GAMEAPIRESULT_OK);
        });
    }

    ServerApiResult AskToMerge(Character master, int guildNo)
    {
        if (RuledBy(master) is not { } own)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Find(guildNo) is not { TakesGuilds: true } other || other == own || Server.Characters.Find(other.Master.No) is not { } host)
            return GAMEAPIRESULT_INVAILD_STATE;
        return RoomIn(other) < own.Members.Count ? GAMEAPIRESULT_TOO_MANY_AMOUNT : Ask(QuestionKind.Merge, own, master, host);
    }

    ServerApiResult AnswerMerge(Character host, int guildNo, bool isYes)
    {
        if (_questions.All.FirstOrDefault(question => question.Kind == QuestionKind.Merge && question.To == host.No && question.Guild == guildNo) is not { } question)
            return GAMEAPIRESULT_TIMEOUT;
        // Closes a merge request that can never be accepted, because the player no longer leads a guild or now leads the guild that asked.
        if (RuledBy(host) is not { } own || Find(guildNo) is not { } guest || guest == own)
        {
            Close(question);
            return GAMEAPIRESULT_TIMEOUT;
        }
        // If the guild cannot hold all new members, the merge request stays open, because members may leave or the guild may learn to hold
        // more.
        if (isYes && RoomIn(own) < guest.Members.Count)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        // During a siege, a guild in an alliance cannot merge, because its members would suddenly be on the opponents' team.
        if (isYes && Server.Get<Sieges>().IsRunning && Server.Get<Alliances>().Of(guest) is not null)
            return GAMEAPIRESULT_BAD_TIMING;
        var asker = guest.Master.No;
        if (isYes)
            Merge(guest, own);
        else
            Close(question);
        Server.Presence.Send(asker, new GuildMergeResultNotifiyResponsePacket { result = GAMEAPIRESULT_OK, target_guild_no = own.Id, answer = isYes });
        Server.Presence.Send(host.No, new GuildMergeResultNotifiyResponsePacket { result = GAMEAPIRESULT_OK, target_guild_no = guest.Id, answer = isYes });
        return GAMEAPIRESULT_OK;
    }

    void Merge(Guild guest, Guild host)
    {
        int[] newcomers = [.. guest.Members.Select(member => member.No)], others = [.. host.Members.Select(member => member.No)];
        var asker = guest.Master.No;
        Server.Database.Transact(() =>
        {
            Merging?.Invoke(guest, host);
            foreach (var member in guest.Members)
                host.Members.Add(new() { No = member.No, Paid = member.Paid, Joined = Server.Now });
            host.Points = Math.Min(host.Points + guest.Points, Math.Max(Server.Tables.constData.guildPointMax, host.Points));
            Save(host);
            End(guest);
        });
        Renew(host);
        foreach (var newcomer in newcomers.Select(Server.Characters.Find).OfType<Character>())
        {
            Left?.Invoke(guest, newcomer);
            Server.Presence.Notify(others, "notify_guild_add", newcomer.Name);
            // The master who asked is told by the response if online. All other new members receive a letter.
            if (newcomer.No != asker || !Server.Presence.IsThere(asker))
                Server.Get<Letters>().Send(newcomer, guest.Name, Texts.GuildMerged(guest.Name, host.Name));
        }
        Recalculate(host);
    }

    /// <summary>Guild of which a character is the master; null otherwise.</summary>
    public Guild? RuledBy(Character character) => Of(character) is { } guild && guild.Master.No == character.No ? guild : null;
}
