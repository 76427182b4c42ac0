using static ServerApiResult;

namespace LocalServer;

// Opening a room, coming in, and going.
public sealed partial class ChatGroups
{
    ChatGroupCreateResponsePacket Create(Character own, ChatGroupCreateRequest request)
    {
        if (own.Level < Server.Tables.constData.GetValue("ChatRoomCreateNeedLv", 100) || Of(own) is not null)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        var group = new ChatGroup { Members = [own.No], IsRecruiting = true };
        if (!Describe(group, request.comment, request.password, request.wantedMemberNum))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        groups.Add(group);
        return new() { result = GAMEAPIRESULT_OK, info = Show(group) };
    }

    ChatGroupChangeInfoResponsePacket Change(Character own, ChatGroupChangeInfoRequest request)
    {
        if (groups.Find(request.groupNo) is not { } group || group.Owner != own.No)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        if (!Describe(group, request.comment, request.isChangePassword ? request.password : null, request.wantedMembers))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        group.IsRecruiting = request.isReqruiting;
        groups.Save(group);
        return new() { result = GAMEAPIRESULT_OK, info = Show(group) };
    }

    /// <summary>Changes nothing unless all of it can be so. No password leaves the old one.</summary>
    bool Describe(ChatGroup group, string? comment, string? password, int wanted)
    {
        comment = Server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(comment ?? ""));
        if (comment.Length > MostLetters || password?.Length > MostLetters || wanted < group.Members.Count || wanted > Most)
            return false;
        (group.Comment, group.Wanted) = (comment, wanted);
        if (password is not null)
            group.SetPassword(password);
        return true;
    }

    ServerApiResult Join(Character own, long no, string password)
    {
        if (groups.Find(no) is not { } group || !IsOpen(group) || Of(own) is not null
            || Server.Characters.Find(group.Owner) is not { } owner || owner.BlackList.Contains(own.No))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (password.Length > MostLetters || !group.Opens(password))
            return GAMEAPIRESULT_INVAILD_PASSWORD;
        Add(group, own);
        return GAMEAPIRESULT_OK;
    }

    // Friends need no password, and nobody else can be brought in.
    ServerApiResult Invite(Character own, long no, int friendNo)
    {
        if (Of(own) is not { } group || group.No != no || group.Members.Count >= Most)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!own.Friends.Contains(friendNo) || !Server.Presence.IsThere(friendNo) || Server.Characters.Find(friendNo) is not { } friend || Of(friend) is not null)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        Add(group, friend);
        return GAMEAPIRESULT_OK;
    }

    // The newcomer's client learns of the room by this, too.
    void Add(ChatGroup group, Character character)
    {
        group.Members.Add(character.No);
        group.Wanted = Math.Max(group.Wanted, group.Members.Count);
        groups.Save(group);
        Server.Presence.Notify(group.Members, "notify_chatgroup_join", character.Name);
    }

    ServerApiResult Expel(Character own, long no, int memberNo)
    {
        if (groups.Find(no) is not { } group || group.Owner != own.No || memberNo == own.No || !group.Members.Contains(memberNo))
            return GAMEAPIRESULT_INVAILD_STATE;
        Remove(group, memberNo);
        Server.Presence.Notify(memberNo, "notify_chatgroup_expel");
        return GAMEAPIRESULT_OK;
    }

    // A room ends with its leader.
    ChatGroupLeaveResponsePacket Leave(Character own, long no)
    {
        if (Of(own) is not { } group || group.No != no)
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        var isDissolved = group.Owner == own.No;
        if (!isDissolved)
            Remove(group, own.No);
        else
        {
            groups.Remove(group);
            Server.Presence.Notify(group.Members.Where(member => member != own.No), "notify_chatgroup_diss");
        }
        return new() { result = GAMEAPIRESULT_OK, isDissolved = isDissolved };
    }

    void Remove(ChatGroup group, int memberNo)
    {
        group.Members.Remove(memberNo);
        groups.Save(group);
        Server.Presence.Notify(group.Members, "notify_chatgroup_leave", Server.Characters.Find(memberNo)?.Name ?? "");
    }
}
