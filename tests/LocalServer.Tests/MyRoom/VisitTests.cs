/*
 * Checks buying the first home and who may enter it. The player of the base class is the owner,
 * and further clients from Come act as friends or strangers on the same server. A visit needs
 * friendship, then an invitation through Permit, and then the two steps of GoIn. The tests compare
 * result codes and the maps on which visitors end up, also after the owner has left.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class VisitTests : TownTest
{
    const int Town = 10001, Room = 30101, Edit = 30102, Cabin = 1, House = 2;

    Character Owner => Player.Character;

    [Fact]
    public void AHomeIsBoughtOnceForItsPrice()
    {
        Assert.Equal(GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED, Peer.Ask<MyRoomGetBaseInfoResponsePacket>(new MyRoomGetBaseInfoRequestPacket(Owner.No)).result);
        Owner.Money = 2499;
        // Both the level and the money are too low here, and the level is reported first. With
        // level 8 the same request fails for the money.
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Buy(Cabin));
        Owner.Level = 8;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_MONEY, Buy(Cabin));
        // The price is 2500, as 17,500 are left, so 2499 above was one too few.
        Owner.Money = 20_000;
        // The larger house is refused as a first home, although there is enough money.
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID, Buy(House));
        Assert.Equal(GAMEAPIRESULT_OK, Buy(Cabin));
        Assert.Equal(GAMEAPIRESULT_MYROOM_HAS_BEEN_OPEND, Buy(Cabin));
        Crash();
        var info = Peer.Ask<MyRoomGetBaseInfoResponsePacket>(new MyRoomGetBaseInfoRequestPacket(Owner.No)).Info;
        Assert.Equal((17_500, Cabin, 1), (Owner.Money, info.myroom_type, info.housing_level));
    }

    [Fact]
    public void OnlyInvitedFriendsEnterHomeAndLeaveWithOwner()
    {
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin] };
        using var friend = Come("Suli", isFriend: true);
        using var stranger = Come("Bram", isFriend: false);

        // Friendship alone is not enough before the invitation, and a stranger cannot be invited
        // at all.
        Assert.Equal(GAMEAPIRESULT_MYROOM_FRIEND_EMPTY, Check(friend));
        Assert.Equal(GAMEAPIRESULT_MYROOM_INVALID_CHARACTER_NO, Permit(stranger));
        Assert.Equal(GAMEAPIRESULT_OK, Permit(friend));
        Assert.Equal(Owner.No, Assert.Single(friend.Ask<MyRoomGetEnableRoomsResponsePacket>(new MyRoomGetEnableRoomsRequestPacket()).Infos!).characterNo);
        Assert.Equal(GAMEAPIRESULT_OK, Check(friend));
        Assert.Equal(GAMEAPIRESULT_MYROOM_FRIEND_EMPTY, Check(stranger));

        // Without an invitation, a visitor can enter neither the house nor the room in which its owner arranges the furniture.
        foreach (var field in (int[])[Room, Edit, Room + 2])
            Assert.NotNull(stranger.Ask<PortalTouchResposePacket>(new CommandRequestPacket("mapchange", field, 0, 0, 0, 0, Owner.No)));
        Assert.Equal(Room, GoIn(friend).inFieldNumber);

        // Visitors who log in again start in town, because their client would not know whose house it is.
        Assert.Equal(Town, friend.Enter().inFieldNumber);
        GoIn(friend);
        // The visitor is first told that the owner left, and is sent to town only after the server
        // has run on for some seconds.
        Server.Presence.Leave(Owner);
        friend.Wait<CommandPacket>(news => news.all_args.Contains("notify_myrooom_owner_logout"));
        running.Run(seconds: 10);
        Assert.Equal(Town, friend.Wait<MobfieldChangeResponsePacket>().mapNo);
        // Completes the map change, so that the next check is made from town.
        friend.Enter(isLogin: false);
        Assert.Equal(GAMEAPIRESULT_MYROOM_OWNER_IS_NOT_LOGINED, Check(friend));
    }

    [Fact]
    public void DeletedFriendFreesPlaceInHomeGuestList()
    {
        var places = Server.Tables.myRoomLevelUpTableData.GetFriendCount(1);
        var guests = Enumerable.Range(0, places).Select(guest => new Character { Account = Owner.Account, Name = $"Guest {guest}" }).ToList();
        guests.ForEach(guest => Server.Characters.Add(guest));
        // The IDs are read only after the characters were added, because nothing here sets them
        // earlier.
        Owner.Friends.AddRange(guests.Select(guest => guest.No));
        Owner.MyRoom = new() { Type = Cabin, Types = [Cabin], Guests = [.. Owner.Friends] };
        // Comes after the guest list was copied from the friends, so this friend is not on it and
        // needs a place of her own.
        using var friend = Come("Suli", isFriend: true);
        Assert.Equal(GAMEAPIRESULT_MYROOM_TOO_MANY_FRIENDS, Permit(friend));
        Server.Characters.Delete(guests[0]);
        Assert.Equal(GAMEAPIRESULT_OK, Permit(friend));
    }

    [Fact]
    public void LoginAfterVisitingSampleHomeDoesNotReportClosedRoom()
    {
        Assert.Equal(Room, Server.Tables.constData.transferMyRoomId);
        var sample = Server.Tables.constData.myRoomSampleRoomId;
        // The door is the same as for a real home; the owner's number in the request leads to the
        // sample room.
        Assert.Equal(sample, Peer.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Room, 0, 0, 0, 0, MyRooms.SampleOwner)).mapNo);
        Peer.Enter(isLogin: false);
        Assert.Equal(Town, Peer.Enter().inFieldNumber);
        // Messages arrive in order, so waiting for two more answers gives a wrong notice time to
        // arrive. TakeAll sees only what is already there, and would otherwise pass too early.
        Peer.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
        Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());
        Assert.DoesNotContain(Peer.TakeAll().OfType<CommandPacket>(), news => news.all_args.Contains("notify_room_missed"));
    }

    /// <summary>
    /// Writes the friendship on both sides directly, without a request. The caller must dispose of
    /// the client.
    /// </summary>
    Peer Come(string name, bool isFriend)
    {
        var peer = Peer.SignedIn(running);
        var no = peer.Enter(peer.Create(name), channel: 1).inCharacterNumber;
        if (isFriend)
        {
            Owner.Friends.Add(no);
            Server.Characters.Find(no)!.Friends.Add(Owner.No);
        }
        return peer;
    }

    MobfieldInResponse GoIn(Peer visitor)
    {
        Assert.Equal(Room, visitor.Ask<MobfieldChangeResponsePacket>(new CommandRequestPacket("mapchange", Room, 0, 0, 0, 0, Owner.No)).mapNo);
        return visitor.Enter(isLogin: false);
    }

    ServerApiResult Buy(int type) => Peer.Ask<MyRoomOpenRoomResponsePacket>(new MyRoomOpenRoomRequestPacket(type)).result;
    ServerApiResult Check(Peer visitor) => visitor.Ask<MyRoomCheckEnterResponsePacket>(new MyRoomCheckEnterRequestPacket(Owner.No)).result;
    /// <summary>
    /// Takes the character from the client's last entry, so the friend must have entered a map
    /// before.
    /// </summary>
    ServerApiResult Permit(Peer friend) => Peer.Ask<MyRoomAddFriendResponsePacket>(new MyRoomAddFriendRequestPacket(friend.Entry.inCharacterNumber)).result;
}
