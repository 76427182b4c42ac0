/// <summary>Asks for the player's friends, and whether each may enter the player's home.</summary>
public sealed class MyRoomGetFriendRequestPacket : EmptyRequestPacket;

/// <summary>Asks for the homes that the player may visit.</summary>
public sealed class MyRoomGetEnableRoomsRequestPacket : EmptyRequestPacket;

/// <summary>A list of friends with their permissions or homes.</summary>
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

/// <summary>Asks whether the player may enter a character's home now.</summary>
public sealed class MyRoomCheckEnterRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

/// <summary>Allows visits by all friends, or only by those on the list.</summary>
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

/// <summary>Changes the permission of several friends at once.</summary>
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
