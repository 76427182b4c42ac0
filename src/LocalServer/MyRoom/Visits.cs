using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets owners decide who may visit their house, and tells friends which houses they can visit.</summary>
public sealed class Visits : Feature
{
    public Visits(Server server) : base(server)
    {
        OnPlayer<MyRoomCheckEnterRequestPacket>((player, request) =>
            Answer<MyRoomCheckEnterResponsePacket>(player, server.Get<MyRooms>().Check(player.Character, request.character_no)));
        OnPlayer<MyRoomGetEnableRoomsRequestPacket>((player, _) => player.Session.Send(new MyRoomGetEnableRoomsResponsePacket
        {
            result = GAMEAPIRESULT_OK,
            Infos = [.. FriendsOf(player.Character).Where(owner => MyRooms.IsWelcome(player.Character, owner)).Select(owner => Describe(owner, isPermitted: true))],
        }));
        OnPlayer<MyRoomGetFriendRequestPacket>((player, _) => player.Session.Send(new MyRoomGetFriendResponsePacket
        {
            result = player.Character.MyRoom is null ? GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED : GAMEAPIRESULT_OK,
            Infos = player.Character.MyRoom is not { } room ? [] : [.. FriendsOf(player.Character).Select(friend => Describe(friend, room.Guests.Contains(friend.No)))],
        }));
        OnPlayer<MyRoomAddFriendRequestPacket>((player, request) => Answer<MyRoomAddFriendResponsePacket>(player, Permit(player, [request.friend_character_no])));
        OnPlayer<MyRoomAddFriendsRequestPacket>((player, request) => Answer<MyRoomAddFriendsResponsePacket>(player, Permit(player, request.friend_character_nos!)));
        OnPlayer<MyRoomRemoveFriendRequestPacket>((player, request) => Answer<MyRoomRemoveFriendResponsePacket>(player, Forbid(player, [request.friend_character_no])));
        OnPlayer<MyRoomRemoveFriendsRequestPacket>((player, request) => Answer<MyRoomRemoveFriendsResponsePacket>(player, Forbid(player, request.friend_character_nos!)));
        OnPlayer<MyRoomChangeOpenStatusRequestPacket>((player, request) =>
            Answer<MyRoomChangeOpenStatusResponsePacket>(player, Change(player, room => room.IsOpenToFriends = request.open_flg)));
        OnPlayer<MyRoomRegistCapacityRequestPacket>((player, request) => player.Session.Send(new MyRoomRegistCapacityResponsePacket
        {
            result = request.capacity < 0 ? GAMEAPIRESULT_MYROOM_TOO_MANY_CAPACITY : Change(player, room => room.Capacity = request.capacity),
        }));
    }

    IEnumerable<Character> FriendsOf(Character character) => character.Friends.Select(no => Server.Characters.Find(no)).OfType<Character>();

    MyRoomFriendInfo Describe(Character friend, bool isPermitted) => new()
    {
        characterNo = friend.No,
        name = friend.Name,
        level = friend.Level,
        job_no = friend.Job,
        enable = isPermitted,
        login_flg = Server.Presence.IsThere(friend.No),
        login_channel = Server.Presence.IsThere(friend.No) ? friend.Channel : 0,
    };

    // Permits visits for all selected friends, or for none of them.
    ServerApiResult Permit(Player player, List<int> friends)
    {
        if (player.Character.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (friends.Exists(friend => !player.Character.Friends.Contains(friend)))
            return GAMEAPIRESULT_MYROOM_INVALID_CHARACTER_NO;
        // Permitted guests who are no longer friends, or were deleted, do not count towards the limit.
        var guests = room.Guests.Intersect(FriendsOf(player.Character).Select(friend => friend.No)).Union(friends).ToList();
        return guests.Count > Server.Tables.myRoomLevelUpTableData.GetFriendCount(Server.Get<MyRooms>().LevelOf(room)) ? GAMEAPIRESULT_MYROOM_TOO_MANY_FRIENDS
            : Change(player, room => room.Guests = guests);
    }

    ServerApiResult Forbid(Player player, List<int> friends) => Change(player, room => room.Guests.RemoveAll(friends.Contains));

    ServerApiResult Change(Player player, Action<MyRoom> change)
    {
        if (player.Character.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        change(room);
        Server.Characters.Save(player.Character);
        return GAMEAPIRESULT_OK;
    }
}
