using static ServerApiResult;

namespace LocalServer;

// Invitations to parties. An invitation ends when it is answered, when one of the two players goes offline, or when both are in the same
// party.
public sealed partial class Parties
{
    /// <summary>Maximum number of open invitations to a character, because clients refuse more.</summary>
    const int MostQuestions = 10;

    readonly List<Question> _questions = [];

    void RegisterInvitations()
    {
        OnPlayer<PartyInviteAskRequest>((player, request) => Ask(player.Character, request.target_chara_no, request.message ?? ""));
        OnPlayer<PartyInviteAnswerRequest>((player, request) =>
            Answer<PartyInviteAnswerRespons>(player, Decide(player.Character, request.target_chara_no, request.yes)));
        Server.Presence.Arrived += Greet;
        Server.Presence.Left += character =>
        {
            End(question => question.From == character || question.To == character, GAMEAPIRESULT_TIMEOUT);
            if (Of(character) is { } party && ForgetRecruit(party, character))
                Tidy(party);
        };
        Server.Get<BlackLists>().Blocked += (own, other) =>
        {
            End(question => question.To == own && question.From == other, GAMEAPIRESULT_OK);
            End(question => question.To == other && question.From == own, GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST);
        };
    }

    // The player who sends an invitation gets the response only when the other player has decided. Only an impossible invitation is refused
    // at once.
    void Ask(Character own, int no, string message)
    {
        if (Server.Characters.Find(no) is not { } other || other == own)
            Tell(own, no, GAMEAPIRESULT_INVAILD_PARAMETER);
        else if (!Server.Presence.IsThere(no))
            Tell(own, no, GAMEAPIRESULT_TIMEOUT);
        else if (own.BlackList.Contains(no))
            Tell(own, no, GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST);
        else if (other.BlackList.Contains(own.No))
            Tell(own, no, GAMEAPIRESULT_OK);
        else if (AreTogether(own, other))
            Tell(own, no, GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD);
        // Ignores a repeated invitation, because the first one has not been answered yet.
        else if (_questions.Exists(question => question.From == own && question.To == other))
            return;
        else if (Of(own) is { } party && MembersOf(party).Count >= Most || _questions.Count(question => question.To == other) >= MostQuestions)
            Tell(own, no, GAMEAPIRESULT_TOO_MANY_AMOUNT);
        else
        {
            _questions.Add(new(own, other, message));
            Prompt(other);
        }
    }

    // If the player has to leave another party before accepting, the invitation stays open.
    ServerApiResult Decide(Character own, int no, bool isYes)
    {
        // The invitation has ended if both are already in the same party, for example because both have invited each other.
        if (_questions.Find(question => question.From.No == no && question.To == own) is not { } question)
            return isYes && Of(own)?.Members.Contains(no) is true ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE;
        var result = GAMEAPIRESULT_OK;
        if (isYes)
        {
            Server.Database.Transact(() =>
            {
                var party = Of(question.From) ?? _store.Add(no);
                result = Join(party, own);
                Tidy(party);
            });
        }
        if (result == GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD)
            return result;
        if (_questions.Remove(question))
            Tell(question.From, own.No, result, isYes);
        return result;
    }

    void Greet(Player player)
    {
        if (player.IsBeginning)
            _questions.ForEach(question => question.IsTold &= question.To != player.Character);
        Prompt(player.Character);
    }

    /// <summary>Sends invitations that the client has not received yet. It cannot receive them while changing maps.</summary>
    void Prompt(Character character)
    {
        if (Server.World.Find(character.No) is not { IsReady: true } player)
            return;
        foreach (var question in _questions.Where(question => question.To == character && !question.IsTold))
        {
            question.IsTold = true;
            var asker = question.From;
            player.Session.Send(new PartyInvitePromptRespons
            {
                charactor_no = asker.No, charactor_name = asker.Name, message = question.Message, party_no = -asker.No,
            });
        }
    }

    void End(Predicate<Question> isOver, ServerApiResult result, bool isYes = false)
    {
        foreach (var question in _questions.FindAll(isOver))
        {
            _questions.Remove(question);
            Tell(question.From, question.To.No, result, isYes);
        }
    }

    // Invitations are identified by the player who sent them and not by the party. That player's party may change or end before the
    // invitation is read.
    PartyInfoFromPartyNoResponse Show(long no)
    {
        var members = _store.Find(no) is { } party ? MembersOf(party)
            : _questions.Find(question => question.From.No == -no) is not { From: var asker } ? []
            : Of(asker) is { } own ? MembersOf(own) : [asker];
        return members.Count == 0 ? new() { result = GAMEAPIRESULT_INVAILD_PARAMETER } : new()
        {
            result = GAMEAPIRESULT_OK,
            member_infos = [.. members.Select(member => new PartyInfoFromPartyNoResponse.MemberInfo
            {
                character_no = member.No, name = member.Name, exp = member.Exp, job_no = member.Job, level = member.Level,
            })],
        };
    }

    void Tell(Character asker, int asked, ServerApiResult result, bool isYes = false) =>
        Server.Presence.Send(asker.No, new PartyInviteAskRespons { result = result, userResult = isYes, charactor_no = asked });

    sealed class Question(Character from, Character to, string message)
    {
        public Character From => from;
        public Character To => to;
        public string Message => message;

        /// <summary>Whether the client of the invited player has been told of the invitation.</summary>
        public bool IsTold { get; set; }
    }
}
