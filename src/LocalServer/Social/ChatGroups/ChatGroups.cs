using static ServerApiResult;

namespace LocalServer;

/// <summary>Chat rooms that players open.</summary>
public sealed class ChatGroups : Feature
{
    const int MostLetters = 60;

    /// <summary>Maximum number of chat rooms in a list. Clients show all that they receive.</summary>
    const int MostListed = 100;

    readonly NumberedRecords<ChatGroup> _groups;

    public ChatGroups(Server server) : base(server)
    {
        _groups = new(server.Database, "chat_groups");
        server.Get<CharacterDesk>().Deleting += character =>
        {
            if (Of(character) is { } group)
                Leave(character, group.No);
        };
        OnPlayer<ChatGroupListRequest>((player, request) => player.Session.Send(new ChatGroupListResponsePacket
        {
            result = GAMEAPIRESULT_OK,
            chatGroupInfo = [.. _groups.All.Where(group => IsOpen(group) && (request.searchComment ?? "").IsFoundIn(group.Comment)).Reverse().Take(MostListed).Select(Show)],
        }));
        OnPlayer<ChatGroupJoinedListRequest>((player, _) => player.Session.Send(new ChatGroupJoinedListResponsePacket
        {
            result = GAMEAPIRESULT_OK, chatGroupInfo = Of(player.Character) is { } group ? [Show(group)] : [],
        }));
        OnPlayer<ChatGroupInfoRequest>((player, request) => player.Session.Send(Seen(player, request) is { } group
            ? new ChatGroupInfoResponsePacket { result = GAMEAPIRESULT_OK, info = Show(group) } : new() { result = GAMEAPIRESULT_FAIL }));
        OnPlayer<ChatGroupMemberListRequest>((player, request) => player.Session.Send(Seen(player, request) is { } group
            ? new ChatGroupMemberListResponsePacket
            {
                result = GAMEAPIRESULT_OK, groupNo = group.No, memberInfo = [.. MembersOf(group).Select(member => Show(group, member, request.dataVersion))],
            }
            : new() { result = GAMEAPIRESULT_FAIL }));
        OnPlayer<ChatGroupCreateRequest>((player, request) => player.Session.Send(Create(player.Character, request)));
        OnPlayer<ChatGroupChangeInfoRequest>((player, request) => player.Session.Send(Change(player.Character, request)));
        OnPlayer<ChatGroupJoinRequest>((player, request) =>
            player.Session.Send(new ChatGroupJoinResponsePacket { result = Join(player.Character, request.groupNo, request.password ?? "") }));
        OnPlayer<ChatGroupInviteRequest>((player, request) =>
            player.Session.Send(new ChatGroupInviteResponsePacket { result = Invite(player.Character, request.groupNo, request.inviteCharacterNo) }));
        OnPlayer<ChatGroupKickoutRequest>((player, request) =>
            player.Session.Send(new ChatGroupKickoutResponsePacket { result = Expel(player.Character, request.groupNo, request.kickedCharacterNo) }));
        OnPlayer<ChatGroupLeaveRequest>((player, request) => player.Session.Send(Leave(player.Character, request.groupNo)));
    }

    /// <summary>Chat room of a character. A character can only be in one.</summary>
    public ChatGroup? Of(Character character)
    {
        foreach (var group in _groups.All)
        {
            if (group.Members.Contains(character.No))
                return group;
        }
        return null;
    }

    /// <summary>Characters who receive a character's messages in its chat room; null if it is in none.</summary>
    public IEnumerable<Character>? HearersOf(Character character) => Of(character) is { } group ? MembersOf(group) : null;

    int Most => Server.Tables.constData.chatRoomMaxMemberCount;

    static bool IsOpen(ChatGroup group) => group.IsRecruiting && group.Members.Count < group.Wanted;

    IEnumerable<Character> MembersOf(ChatGroup group) => group.Members.Select(Server.Characters.Find).OfType<Character>();

    // Rooms that are not recruiting are visible only to their members.
    ChatGroup? Seen(Player player, ChatGroupRequest request) =>
        _groups.Find(request.groupNo) is { } group && (group.IsRecruiting || group.Members.Contains(player.Character.No)) ? group : null;

    ChatGroupInfoPacketData Show(ChatGroup group) => new()
    {
        dataVersion = 1, groupNo = group.No, ownerCharacterNo = group.Owner, ownerCharacterName = Server.Characters.Find(group.Owner)?.Name ?? "",
        memberCount = group.Members.Count, memberMaxCount = Most, wantedMemberCount = group.Wanted, comment = group.Comment,
        figthPowerMin = 1, figthPowerMax = int.MaxValue, isPasswordLock = group.Lock is not null, isRecruiting = group.IsRecruiting,
    };

    static ChatGroupMemberListResponsePacket.ChatGroupMemberInfo Show(ChatGroup group, Character member, short version) => new()
    {
        dataVersion = version, characterNo = member.No, characterName = member.Name, level = member.Level, feature_id = member.Job,
        channel_no = member.Channel, is_owner = member.No == group.Owner, last_login_date = member.LastVisit.ToUnixTimeSeconds(),
    };

    // Opening, joining and leaving chat rooms.

    ChatGroupCreateResponsePacket Create(Character own, ChatGroupCreateRequest request)
    {
        if (own.Level < Server.Tables.constData.chatRoomCreateNeedLv || Of(own) is not null)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        var group = new ChatGroup { Members = [own.No], IsRecruiting = true };
        if (!Describe(group, request.comment, request.password, request.wantedMemberNum))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        _groups.Add(group);
        return new() { result = GAMEAPIRESULT_OK, info = Show(group) };
    }

    ChatGroupChangeInfoResponsePacket Change(Character own, ChatGroupChangeInfoRequest request)
    {
        if (_groups.Find(request.groupNo) is not { } group || group.Owner != own.No)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        // When the leader ends the search for members, the room may already have more members than wanted, because friends have joined. The
        // wanted number is then raised, so that the change is not refused.
        var wanted = request.isReqruiting ? request.wantedMembers : Math.Max(request.wantedMembers, group.Members.Count);
        // A full room cannot look for members, because nobody could join.
        if (request.isReqruiting && wanted == group.Members.Count
            || !Describe(group, request.comment, request.isChangePassword ? request.password : null, wanted))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        group.IsRecruiting = request.isReqruiting;
        _groups.Save(group);
        return new() { result = GAMEAPIRESULT_OK, info = Show(group) };
    }

    /// <summary>
    /// Changes the settings of a room if all of them are valid; otherwise changes none. If the password is null, the old one is kept.
    /// </summary>
    bool Describe(ChatGroup group, string? comment, string? password, int wanted)
    {
        comment = Server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(comment ?? ""));
        if (comment.Length > MostLetters || password?.Length > MostLetters || wanted < group.Members.Count || wanted > Most)
            return false;
        group.Comment = comment;
        group.Wanted = wanted;
        if (password is not null)
            group.SetPassword(password);
        return true;
    }

    ServerApiResult Join(Character own, long no, string password)
    {
        if (_groups.Find(no) is not { } group || !IsOpen(group) || Of(own) is not null
            || Server.Characters.Find(group.Owner) is not { } owner || owner.BlackList.Contains(own.No))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (password.Length > MostLetters || !group.Opens(password))
            return GAMEAPIRESULT_INVAILD_PASSWORD;
        Add(group, own);
        return GAMEAPIRESULT_OK;
    }

    // Members can only invite their friends into a room. Invited friends need no password.
    ServerApiResult Invite(Character own, long no, int friendNo)
    {
        if (Of(own) is not { } group || group.No != no || group.Members.Count >= Most)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!own.Friends.Contains(friendNo) || !Server.Presence.IsThere(friendNo) || Server.Characters.Find(friendNo) is not { } friend || Of(friend) is not null)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        Add(group, friend);
        return GAMEAPIRESULT_OK;
    }

    // The new member receives the notification as well, because it tells the client about the room.
    void Add(ChatGroup group, Character character)
    {
        group.Members.Add(character.No);
        group.Wanted = Math.Max(group.Wanted, group.Members.Count);
        _groups.Save(group);
        Server.Presence.Notify(group.Members, "notify_chatgroup_join", character.Name);
    }

    ServerApiResult Expel(Character own, long no, int memberNo)
    {
        if (_groups.Find(no) is not { } group || group.Owner != own.No || memberNo == own.No || !group.Members.Contains(memberNo))
            return GAMEAPIRESULT_INVAILD_STATE;
        Remove(group, memberNo);
        Server.Presence.Notify(memberNo, "notify_chatgroup_expel");
        Server.Get<Letters>().SendToAbsent(memberNo, Texts.ChatRoomTitle, Texts.ChatRoomLeft(own.Name));
        return GAMEAPIRESULT_OK;
    }

    // A room is closed when its leader leaves.
    ChatGroupLeaveResponsePacket Leave(Character own, long no)
    {
        if (Of(own) is not { } group || group.No != no)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        var isDissolved = group.Owner == own.No;
        if (!isDissolved)
            Remove(group, own.No);
        else
        {
            _groups.Remove(group);
            int[] others = [.. group.Members.Where(member => member != own.No)];
            Server.Presence.Notify(others, "notify_chatgroup_diss");
            foreach (var member in others)
                Server.Get<Letters>().SendToAbsent(member, Texts.ChatRoomTitle, Texts.ChatRoomClosed(own.Name));
        }
        return new() { result = GAMEAPIRESULT_OK, isDissolved = isDissolved };
    }

    void Remove(ChatGroup group, int memberNo)
    {
        group.Members.Remove(memberNo);
        _groups.Save(group);
        Server.Presence.Notify(group.Members, "notify_chatgroup_leave", Server.Characters.Find(memberNo)?.Name ?? "");
    }
}
