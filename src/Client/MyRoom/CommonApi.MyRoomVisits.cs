// Requests about visits to players' houses, and methods that take the player to a house.
public partial class CommonApi
{
    public static TaskHandle CheckMyRoomEnter(Action<ServerApiResult> dst, int character_no) =>
        Ask<MyRoomCheckEnterResponsePacket>(dst, new MyRoomCheckEnterRequestPacket(character_no));

    /// <summary>Requests the houses that the player may visit.</summary>
    public static TaskHandle GetMyRoomEnableRooms(Action<ServerApiResult, MyRoomFriendInfo[]> dst) =>
        NetManager.inst.ExchangePacket<MyRoomGetEnableRoomsResponsePacket>(reply => dst(reply.result, reply.Infos!), new MyRoomGetEnableRoomsRequestPacket());

    /// <summary>Requests the player's friends, and whether each of them may visit the player's house.</summary>
    public static TaskHandle GetMyRoomFriendInfo(Action<ServerApiResult, MyRoomFriendInfo[]> dst) =>
        NetManager.inst.ExchangePacket<MyRoomGetFriendResponsePacket>(reply => dst(reply.result, reply.Infos!), new MyRoomGetFriendRequestPacket());

    public static TaskHandle ChangeMyRoomFriendOpen(Action<ServerApiResult> dst, bool open_flg) =>
        Ask<MyRoomChangeOpenStatusResponsePacket>(dst, new MyRoomChangeOpenStatusRequestPacket(open_flg));

    /// <summary>Sets the maximum number of visitors who can be in the player's house at once.</summary>
    public static TaskHandle ChangeMyRoomProfileOpen(Action<ServerApiResult> dst, int person) =>
        Ask<MyRoomRegistCapacityResponsePacket>(dst, new MyRoomRegistCapacityRequestPacket(person));

    public static TaskHandle AddMyRoomFriend(Action<ServerApiResult> dst, int friend_character_no) =>
        Ask<MyRoomAddFriendResponsePacket>(dst, new MyRoomAddFriendRequestPacket(friend_character_no));

    public static TaskHandle RemoveMyRoomFriend(Action<ServerApiResult> dst, int friend_character_no) =>
        Ask<MyRoomRemoveFriendResponsePacket>(dst, new MyRoomRemoveFriendRequestPacket(friend_character_no));

    public static TaskHandle AddMyRoomFriends(Action<ServerApiResult> dst, int[] friend_character_nos) =>
        Ask<MyRoomAddFriendsResponsePacket>(dst, new MyRoomAddFriendsRequestPacket([.. friend_character_nos]));

    public static TaskHandle RemoveMyRoomFriends(Action<ServerApiResult> dst, int[] friend_character_nos) =>
        Ask<MyRoomRemoveFriendsResponsePacket>(dst, new MyRoomRemoveFriendsRequestPacket([.. friend_character_nos]));

    /// <summary>Takes the player to a character's house.</summary>
    public static void MapChangeCharactorRoom(int room_character_no) => MapChangeRoom(GlobalResources.instance.constData.transferMyRoomId, room_character_no);

    /// <summary>Takes the player to the map on which the player's own house can be furnished.</summary>
    public static void MapChangeCharactorEditRoom() => MapChangeRoom(GlobalResources.instance.constData.transferEditMyRoomId, PlayerController.inst!.playerNo);

    static void MapChangeRoom(int field, int owner)
    {
        // Does nothing if the map is unknown, because map ID 0 would mean the map on which the player is.
        if (field == 0)
            NotOpenYet.Tell("MyRoom");
        else if (GlobalResources.instance.fieldEntranceData.Find(field, 0) is { } entrance)
            GameCommandApi.RequestCommand("mapchange", field, entrance.position.X, entrance.position.Y, entrance.position.Z, entrance.angle, owner);
        else
            GameCommandApi.RequestCommand("mapchange", field, 0, 0, 0, 0, owner);
    }
}
