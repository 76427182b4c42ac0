using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps the chat rooms that players open.</summary>
public sealed partial class ChatGroups : Feature
{
    const int MostLetters = 60;

    /// <summary>Clients show all that they get.</summary>
    const int MostListed = 100;

    readonly NumberedRecords<ChatGroup> groups;

    public ChatGroups(Server server) : base(server)
    {
        groups = new(server.Database, "chat_groups");
        OnPlayer<ChatGroupListRequest>((player, request) => player.Session.Send(new ChatGroupListResponsePacket
        {
            result = GAMEAPIRESULT_OK,
            chatGroupInfo = [.. groups.All.Where(group => IsOpen(group) && group.Comment.Contains(request.searchComment ?? "")).Reverse().Take(MostListed).Select(Show)],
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

    /// <summary>The room of a character. Nobody is in two.</summary>
    public ChatGroup? Of(Character character)
    {
        foreach (var group in groups.All)
        {
            if (group.Members.Contains(character.No))
                return group;
        }
        return null;
    }

    /// <summary>Those who hear what a character says in its room; none if it is in no room.</summary>
    public IEnumerable<Character>? HearersOf(Character character) => Of(character) is { } group ? MembersOf(group) : null;

    int Most => Server.Tables.constData.GetValue("ChatRoomMaxMemberCount", 50);

    // One whose leader was deleted takes nobody in.
    bool IsOpen(ChatGroup group) => group.IsRecruiting && group.Members.Count < group.Wanted && Server.Characters.Find(group.Owner) is not null;

    // One who was deleted may come back.
    IEnumerable<Character> MembersOf(ChatGroup group) => group.Members.Select(Server.Characters.Find).OfType<Character>();

    // Rooms that look for nobody are only for their members.
    ChatGroup? Seen(Player player, ChatGroupRequest request) =>
        groups.Find(request.groupNo) is { } group && (group.IsRecruiting || group.Members.Contains(player.Character.No)) ? group : null;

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
}
