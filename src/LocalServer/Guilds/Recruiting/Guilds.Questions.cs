using static ServerApiResult;

namespace LocalServer;

// Questions that members ask other players on behalf of their guild, such as invitations, and the answers.
public sealed partial class Guilds
{
    /// <summary>Maximum number of unanswered questions for a character.</summary>
    const int MostQuestions = 10;

    const int MostInMessage = 200;

    void RegisterQuestions()
    {
        OnPlayer<GuildInviteAskRequest>((player, request) => Answer<GuildInviteAskResponsePacket>(player, Invite(player.Character, request)));
        OnPlayer<GuildInviteAnswerRequest>((player, request) =>
            Answer<GuildInviteAnswerResponsePacket>(player, AnswerInvitation(player.Character, request.ask_guild_no, request.yes)));
        Server.Get<BlackLists>().Blocked += Block;
        // Sends open questions again after a login, because the client has forgotten them.
        Server.Presence.Arrived += player =>
        {
            if (player.IsBeginning)
            {
                foreach (var question in _questions.All.Where(question => question.To == player.Character.No))
                    Prompt(question);
            }
        };
    }

    // Refuses the applications of a blocked player at once, so that the player does not wait for an answer.
    void Block(Character own, Character other)
    {
        if (ScoutedBy(own) is { } guild && ApplicationTo(guild, other.No) is { } application)
            Decide(application, isAdmitted: false);
        CloseAll(question => question.To == own.No && question.From == other.No
            || question.Kind == QuestionKind.Join && question.From == own.No && question.To == other.No);
    }

    ServerApiResult Invite(Character scout, GuildInviteAskRequest request)
    {
        if (ScoutedBy(scout) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Characters.Find(request.target_no) is not { } other)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        return Of(other) is not null ? GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD
            : RoomIn(guild) < 1 ? GAMEAPIRESULT_TOO_MANY_AMOUNT
            : Ask(QuestionKind.Join, guild, scout, other, Clean(request.message, MostInMessage));
    }

    ServerApiResult AnswerInvitation(Character own, int guildNo, bool isYes)
    {
        if (_questions.All.FirstOrDefault(question => question.Kind == QuestionKind.Join && question.To == own.No && question.Guild == guildNo) is not { } question
            || Find(guildNo) is not { } guild)
            return GAMEAPIRESULT_TIMEOUT;
        var result = isYes ? Join(guild, own) : GAMEAPIRESULT_OK;
        Close(question);
        return result;
    }

    /// <summary>Asks a character a question on behalf of a guild. The player is notified at once, or at the next login.</summary>
    ServerApiResult Ask(QuestionKind kind, Guild guild, Character from, Character to, string message = "")
    {
        var open = _questions.All.Where(question => question.To == to.No).ToArray();
        if (Array.Exists(open, question => question.Kind == kind && question.Guild == guild.No))
            return GAMEAPIRESULT_ALREADY_INVITE;
        // The sender is not told of having been blocked.
        if (to.BlackList.Contains(from.No))
            return GAMEAPIRESULT_OK;
        if (open.Length >= MostQuestions)
            return GAMEAPIRESULT_FAIL;
        var question = new GuildQuestion { Kind = kind, Guild = guild.No, From = from.No, To = to.No, Message = message };
        _questions.Add(question);
        Prompt(question);
        return GAMEAPIRESULT_OK;
    }

    void Prompt(GuildQuestion question)
    {
        if (Server.Characters.Find(question.From) is not { } from)
            return;
        if (question.Kind == QuestionKind.Lead)
            Server.Presence.Notify(question.To, "notify_new_guild_master_ask", from.Name, from.No);
        else
            Server.Presence.Send(question.To, question.Kind == QuestionKind.Join
                ? new GuildInvitePromptResponsePacket
                {
                    ask_chara_no = from.No, ask_chara_name = from.Name, ask_guild_no = (int)question.Guild, message = question.Message,
                }
                : new GuildMergePromptResponsePacket { ask_chara_no = from.No, ask_chara_name = from.Name, ask_guild_no = (int)question.Guild });
    }

    GuildQuestion? QuestionTo(Character character, QuestionKind kind) => _questions.All.FirstOrDefault(question => question.Kind == kind && question.To == character.No);

    // Deletes a question, unless it was already deleted because joining a guild closes all other invitations.
    void Close(GuildQuestion question)
    {
        if (_questions.Find(question.No) is not null)
            _questions.Remove(question);
    }

    /// <summary>Closes all invitations to a character that has joined a guild.</summary>
    void ForgetQuestions(Character character) => CloseAll(question => question.To == character.No && question.Kind == QuestionKind.Join);

    void ForgetQuestions(Guild guild)
    {
        ForgetOffice(guild);
        CloseAll(question => question.Guild == guild.No);
    }

    /// <summary>
    /// Closes the questions that a player asked or received as guild master, because that role has ended. The character may soon lead
    /// another guild.
    /// </summary>
    void ForgetOffice(Guild guild) => CloseAll(question => question.Kind != QuestionKind.Join && question.Guild == guild.No
        || question.Kind == QuestionKind.Merge && question.To == guild.Master.No);

    void CloseAll(Func<GuildQuestion, bool> isOver)
    {
        foreach (var question in _questions.All.Where(isOver).ToArray())
            _questions.Remove(question);
    }
}
