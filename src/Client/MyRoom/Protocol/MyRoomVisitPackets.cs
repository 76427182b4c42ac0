/// <summary>Requests the player's friends, and whether each of them may enter the player's house.</summary>
public sealed class MyRoomGetFriendRequestPacket : EmptyRequestPacket;

/// <summary>Requests the houses that the player may visit.</summary>
public sealed class MyRoomGetEnableRoomsRequestPacket : EmptyRequestPacket;

/// <summary>A list of friends. For each, it contains their permission to visit the player, or their own house.</summary>
public abstract class MyRoomFriendsResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public MyRoomFriendInfo[]? Infos = [];

    public sealed override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref Infos, MyRoomFriendInfo.Body);
    }
}

public sealed class MyRoomGetFriendResponsePacket : MyRoomFriendsResponsePacket;
public sealed class MyRoomGetEnableRoomsResponsePacket : MyRoomFriendsResponsePacket;

/// <summary>Asks whether the player may enter a character's house now.</summary>
public sealed class MyRoomCheckEnterRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

/// <summary>Allows all friends to visit the player's house, or only friends on the list of visitors.</summary>
public sealed class MyRoomChangeOpenStatusRequestPacket(bool open_flg) : RequestPacket
{
    public bool open_flg = open_flg;

    public override void Body(Codec c) => c.Bool(ref open_flg);
}

public sealed class MyRoomRegistCapacityRequestPacket(int capacity) : RequestPacket
{
    public int capacity = capacity;

    public override void Body(Codec c) => c.I32(ref capacity);
}

public sealed class MyRoomAddFriendRequestPacket(int friend_character_no) : RequestPacket
{
    public int friend_character_no = friend_character_no;

    public override void Body(Codec c) => c.I32(ref friend_character_no);
}

public sealed class MyRoomRemoveFriendRequestPacket(int friend_character_no) : RequestPacket
{
    public int friend_character_no = friend_character_no;

    public override void Body(Codec c) => c.I32(ref friend_character_no);
}

/// <summary>Changes whether several friends may visit the player's house.</summary>
public abstract class MyRoomFriendsRequestPacket(List<int> friend_character_nos) : RequestPacket
{
    public List<int>? friend_character_nos = friend_character_nos;

    public sealed override void Body(Codec c) => c.List32(ref friend_character_nos, (c, ref no) => c.I32(ref no));
}

public sealed class MyRoomAddFriendsRequestPacket(List<int> friend_character_nos) : MyRoomFriendsRequestPacket(friend_character_nos);

public sealed class MyRoomRemoveFriendsRequestPacket(List<int> friend_character_nos) : MyRoomFriendsRequestPacket(friend_character_nos);

public sealed class MyRoomCheckEnterResponsePacket : ResultResponsePacket;
public sealed class MyRoomChangeOpenStatusResponsePacket : ResultResponsePacket;
public sealed class MyRoomRegistCapacityResponsePacket : ResultResponsePacket;
public sealed class MyRoomAddFriendResponsePacket : ResultResponsePacket;
public sealed class MyRoomRemoveFriendResponsePacket : ResultResponsePacket;
public sealed class MyRoomAddFriendsResponsePacket : ResultResponsePacket;
public sealed class MyRoomRemoveFriendsResponsePacket : ResultResponsePacket;
