using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Friendships, and friend requests. Requests stay open until they are answered, however long the other player is offline.
/// </summary>
public sealed partial class Friends : Feature
{
    /// <summary>Maximum number of open friend requests to a character, because clients refuse more.</summary>
    const int MostQuestions = 10;

    const int MostLetters = 200;

    public Friends(Server server) : base(server)
    {
        OnPlayer<FriendInfoRequestPacket>((player, _) => player.Session.Send(new FriendInfoResponsePacket { infoS = [.. Of(player.Character).Select(Show)] }));
        OnPlayer<FrinedAskRequest>((player, request) => Ask(player.Character, request.target_chara_no, request.message ?? ""));
        OnPlayer<FrinedAnswerRequest>((player, request) =>
            Answer<FriendAnswerRespons>(player, Decide(player.Character, request.target_chara_no, request.yes)));
        OnPlayer<FrinedDelRequest>((player, request) =>
        {
            Unfriend(player.Character, request.target_chara_no);
            Answer<FriendDelRespons>(player, GAMEAPIRESULT_OK);
        });
        OnPlayer<PushNotificationMessageRequestPacket>((player, request) =>
        {
            if (request.message.Length is > 0 and <= MostLetters)
            {
                foreach (var friend in Of(player.Character).Where(friend => request.characterIds!.Contains(friend.No)))
                    Write(player.Character, friend, request.message);
            }
            player.Session.Send(new PushNotificationMessageResponsePacket());
        });
        server.Get<BlackLists>().Blocked += Block;
        server.Presence.Arrived += Greet;
        server.Get<CharacterDesk>().Deleting += ForgetQuestions;
    }

    /// <summary>
    /// Friends of a character. Deleted characters are omitted, but stay in the stored list, because they may be restored.
    /// </summary>
    public IEnumerable<Character> Of(Character character) => character.Friends.Select(Server.Characters.Find).OfType<Character>();

    int Most => Server.Tables.constData.friendMaxMember;

    FriendInfo Show(Character friend) => new()
    {
        inCharaNo = friend.No, inCharaName = friend.Name, inLevel = (short)friend.Level, inJobNo = friend.Job,
        message = friend.Words, cdn_dir = friend.FolderForClients(),
        inLogined = Server.Presence.IsThere(friend.No), login_channel = friend.Channel, login_date = friend.LastVisit.LocalDateTime,
        autohunt_flag = Server.World.Find(friend.No)?.AutoFlag ?? 0,
    };

    // The player who sends a friend request gets the response only when the other player has decided. Only an impossible request is refused
    // at once.
    void Ask(Character own, int no, string message)
    {
        if (Server.Characters.Find(no) is not { } other || other == own)
            Tell(own, no, GAMEAPIRESULT_INVAILD_PARAMETER);
        else if (own.Friends.Contains(no))
            Tell(own, no, GAMEAPIRESULT_OK, isYes: true);
        else if (own.BlackList.Contains(no))
            Tell(own, no, GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST);
        else if (other.BlackList.Contains(own.No))
            Tell(own, no, GAMEAPIRESULT_OK, isYes: false);
        else if (HasAsked(own, other) || HasAsked(other, own))
            Tell(own, no, GAMEAPIRESULT_ALREADY_INVITE);
        else if (IsFull(own) || IsFull(other) || other.FriendQuestions.Count >= MostQuestions)
            Tell(own, no, GAMEAPIRESULT_TOO_MANY_AMOUNT);
        else
        {
            other.FriendQuestions.Add(new() { From = own.No, Message = message });
            Server.Characters.Save(other);
            Prompt(other);
        }
    }

    ServerApiResult Decide(Character own, int no, bool isYes)
    {
        if (own.BlackList.Contains(no))
            return GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST;
        if (Server.Characters.Find(no) is not { } asker || !HasAsked(asker, own))
            return GAMEAPIRESULT_INVAILD_STATE;
        var result = isYes && (IsFull(own) || IsFull(asker)) ? GAMEAPIRESULT_TOO_MANY_AMOUNT : GAMEAPIRESULT_OK;
        Server.Database.Transact(() =>
        {
            own.FriendQuestions.RemoveAll(question => question.From == no);
            if (isYes && result == GAMEAPIRESULT_OK)
            {
                own.Friends.Add(no);
                asker.Friends.Add(own.No);
                Server.Characters.Save(asker);
            }
            Server.Characters.Save(own);
        });
        Report(asker, own.No, isYes && result == GAMEAPIRESULT_OK, result);
        foreach (var friend in (ReadOnlySpan<Character>)[own, asker])
        {
            if (Server.World.Find(friend.No) is { } player)
                Deeds.Look(player);
        }
        return result;
    }

    void Unfriend(Character own, int no)
    {
        if (!own.Friends.Contains(no))
            return;
        Server.Database.Transact(() =>
        {
            own.Friends.Remove(no);
            Server.Characters.Save(own);
            if (Server.Characters.Find(no) is not { } other)
                return;
            other.Friends.Remove(own.No);
            Server.Characters.Save(other);
        });
    }

    // If a blocked player had sent a friend request, that player is told that it was refused, without the reason.
    void Block(Character own, Character other)
    {
        Unfriend(own, other.No);
        var hadAsked = HasAsked(other, own);
        own.FriendQuestions.RemoveAll(question => question.From == other.No);
        own.FriendNotes.RemoveAll(note => note.From == other.No);
        other.FriendQuestions.RemoveAll(question => question.From == own.No);
        Server.Characters.Save(own);
        Server.Characters.Save(other);
        if (hadAsked)
            Report(other, own.No, isYes: false);
    }

    // Removes friend requests to a deleted character. Nobody could answer them, and they would prevent their senders from asking others.
    void ForgetQuestions(Character character)
    {
        character.FriendQuestions.Clear();
        Server.Characters.Save(character);
        foreach (var other in Server.Characters.All().Where(other => other.FriendQuestions.RemoveAll(question => question.From == character.No) > 0))
            Server.Characters.Save(other);
    }

    bool IsFull(Character character) => Of(character).Count() >= Most;

    static bool HasAsked(Character asker, Character asked) => asked.FriendQuestions.Exists(question => question.From == asker.No);

    void Tell(Character asker, int asked, ServerApiResult result, bool isYes = false) =>
        Server.Presence.Send(asker.No, new FriendAskRespons { result = result, userResult = isYes, charactor_no = asked });
}
