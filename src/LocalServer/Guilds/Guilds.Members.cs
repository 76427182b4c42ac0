using static ServerApiResult;

namespace LocalServer;

// Joining and leaving guilds, and removing members.
public sealed partial class Guilds
{
    const int MostInComment = 200;

    // Clients send this full-width space instead of a normal one.
    const char WideBlank = '\u3000';

    void RegisterMembership()
    {
        Server.Get<CharacterDesk>().Deleting += Part;
        OnPlayer<GuildMemberAddRequest>((player, request) => Answer<GuildMemberAddRespons>(player, Admit(player.Character, request.charactor_no)));
        OnPlayer<GuildMemberRemoveRequest>((player, request) =>
        {
            var guild = Of(player.Character);
            var former = Server.Characters.Find(request.charactor_no);
            var result = Remove(player.Character, request.charactor_no, Clean(request.comment, MostInComment).Replace(WideBlank, ' ').Trim());
            AnswerAndPart<GuildMemberRemoveRespons>(player, result, guild, former);
        });
    }

    // Sends the response before moving a former member out of the guild hall, because the client would miss it while changing maps.
    void AnswerAndPart<T>(Player player, ServerApiResult result, Guild? guild, Character? former) where T : ResultResponsePacket, new()
    {
        Answer<T>(player, result);
        if (result == GAMEAPIRESULT_OK && guild is not null && former is not null)
            Left?.Invoke(guild, former);
    }

    ServerApiResult Join(Guild guild, Character newcomer)
    {
        if (Of(newcomer) is not null)
            return GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD;
        if (RoomIn(guild) < 1)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            guild.Members.Add(new() { No = newcomer.No, Joined = Server.Now });
            Save(guild);
            Settle(newcomer, guild);
            ForgetQuestions(newcomer);
        });
        Renew(newcomer.No);
        Notify(guild, "notify_guild_add", newcomer.Name);
        Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }

    // If the master leaves, the first deputy becomes master. Without a deputy it is the member who has been in the guild the longest. A
    // guild without members is disbanded.
    void Part(Character character)
    {
        CloseAll(question => question.From == character.No || question.To == character.No);
        Withdraw(character);
        if (Of(character) is not { } guild)
            return;
        if (guild.Members.Count == 1)
        {
            End(guild);
            return;
        }
        if (guild.Master.No == character.No)
            Enthrone(guild, guild.Members.Skip(1).MaxBy(member => member.Rank)!);
        guild.Members.Remove(guild.Find(character.No)!);
        Save(guild);
        Left?.Invoke(guild, character);
        Notify(guild, "notify_guild_remove", character.Name);
        Recalculate(guild);
    }

    // Members may remove themselves, and members of lower rank.
    ServerApiResult Remove(Character own, int no, string comment)
    {
        if (Of(own) is not { } guild || guild.Find(own.No) is not { } actor || guild.Find(no) is not { } member)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (member == guild.Master || member != actor && (!actor.IsLeading || member.Rank >= actor.Rank))
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        guild.Members.Remove(member);
        var removed = Server.Characters.Find(no);
        Server.Database.Transact(() =>
        {
            Save(guild);
            CloseAll(question => question.Guild == guild.No && (question.To == no || question.From == no));
            // The letter comes from the town, so it names the player whose words it contains. They come last, so that nothing below them can
            // seem to be the town's.
            if (member != actor && removed is not null)
                Server.Get<Letters>().Send(removed, guild.Name, Texts.GuildLeft(guild.Name)
                    + (comment.Length > 0 ? "\n\n" + Texts.GuildWords(own.Name, Markup.Escape(comment)) : ""));
        });
        if (removed is null)
            return GAMEAPIRESULT_OK;
        Server.Presence.Notify(no, "notify_character_removed_guild", guild.Name);
        Renew(no);
        Notify(guild, "notify_guild_remove", removed.Name);
        Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }
}
