/*
 * Plays through the life of a chat room from the outside, with requests sent by several signed-in
 * peers. The peer inherited from TownTest creates each room and so leads it, while Linden and
 * Maple join, are refused, are removed or get the news of its end. Requests refer to a room by the
 * groupNo from the create response. Hears tests who receives room chat, and Letters reads the mail
 * that tells an absent member about a closed room.
 */
namespace LocalServer;

public sealed class ChatGroupTests : TownTest
{
    const ServerApiResult Yes = ServerApiResult.GAMEAPIRESULT_OK;

    [Fact]
    public void ChatRoomIsControlledByLeaderAndSurvivesServerCrash()
    {
        Player.Character.Level = 5;
        var room = Peer.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Kites", "up", 1, 1, 2)).info;
        Assert.Equal((true, true, 1), (room.isPasswordLock, room.isRecruiting, room.memberCount));
        // Name and password differ from the first room, so the refusal can only come from the
        // leader already having one.
        Assert.NotEqual(Yes, Peer.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Another", "", 1, 1, 2)).result);
        Crash();

        using var linden = Peer.SignedIn(running);
        using var maple = Peer.SignedIn(running);
        linden.Enter(linden.Create("Linden"));
        maple.Enter(maple.Create("Maple"));
        // The groupNo from before the crash must still be valid. Exactly one room is listed, so
        // the refused "Another" left nothing behind.
        Assert.Equal(room.groupNo, Assert.Single(linden.Ask<ChatGroupListResponsePacket>(new ChatGroupListRequest("")).chatGroupInfo!).groupNo);
        // The wrong password is tried while a seat is still free. Once Linden has joined, Maple
        // fails with the right password, so there the cause is the missing seat.
        Assert.NotEqual(Yes, Join(linden, "down"));
        Assert.Equal(Yes, Join(linden, "up"));
        // The chat room is full, and only its leader can remove members.
        Assert.NotEqual(Yes, Join(maple, "up"));
        Assert.NotEqual(Yes, linden.Ask<ChatGroupKickoutResponsePacket>(new ChatGroupKickoutRequest(room.groupNo, Peer.Entry.inCharacterNumber)).result);
        var change = new ChatGroupChangeInfoRequest { groupNo = room.groupNo, comment = "Mine", wantedMembers = 50 };
        Assert.NotEqual(Yes, linden.Ask<ChatGroupChangeInfoResponsePacket>(change).result);
        // Only friends can be invited to a chat room.
        Assert.NotEqual(Yes, Peer.Ask<ChatGroupInviteResponsePacket>(new ChatGroupInviteRequest(room.groupNo, maple.Entry.inCharacterNumber)).result);

        Assert.True(Hears(from: linden, to: Peer));
        Assert.False(Hears(from: maple, to: Peer));
        Assert.Equal(Yes, Peer.Ask<ChatGroupKickoutResponsePacket>(new ChatGroupKickoutRequest(room.groupNo, linden.Entry.inCharacterNumber)).result);
        // Linden was heard before the removal, so silence now shows that the removal also ends the
        // delivery of chat.
        Assert.False(Hears(from: linden, to: Peer));

        // The same request failed while Linden held the second seat. The removal must free that
        // seat.
        Assert.Equal(Yes, Join(maple, "up"));
        // The room is dissolved although Maple is still a member, because leadership is not passed
        // on.
        Assert.True(Peer.Ask<ChatGroupLeaveResponsePacket>(new ChatGroupLeaveRequest(room.groupNo)).isDissolved);
        maple.Wait<CommandPacket>(news => news.all_args == "notify_chatgroup_diss");
        Assert.Empty(maple.Ask<ChatGroupJoinedListResponsePacket>(new ChatGroupJoinedListRequest()).chatGroupInfo!);
        // Maple was in the game and got the notice, so no letter may be sent as well.
        // OfflineMemberGetsMailWhenChatRoomCloses covers the opposite case.
        Assert.DoesNotContain("Your chat room", Letters(maple));

        ServerApiResult Join(Peer peer, string password) => peer.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(room.groupNo, password)).result;
    }

    // A friend has joined while the leader's page was open, so the chat room has fewer free seats than the page shows.
    [Fact]
    public void FullChatRoomCanStopRecruitingMembers()
    {
        Player.Character.Level = 5;
        var room = Peer.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Kites", "", 1, 1, 2)).info;
        using var linden = Peer.SignedIn(running);
        linden.Enter(linden.Create("Linden"));
        Assert.Equal(Yes, linden.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(room.groupNo, "")).result);
        // The leader and Linden are two members, yet the request asks for one. It must be
        // accepted.
        var change = new ChatGroupChangeInfoRequest { groupNo = room.groupNo, comment = "Kites", wantedMembers = 1 };
        Assert.Equal(Yes, Peer.Ask<ChatGroupChangeInfoResponsePacket>(change).result);
    }

    [Fact]
    public void OfflineMemberGetsMailWhenChatRoomCloses()
    {
        Player.Character.Level = 5;
        var room = Peer.Ask<ChatGroupCreateResponsePacket>(new ChatGroupCreateRequest("Kites", "", 1, 1, 2)).info;
        using var linden = Peer.SignedIn(running);
        var no = linden.Create("Linden");
        linden.Enter(no);
        Assert.Equal(Yes, linden.Ask<ChatGroupJoinResponsePacket>(new ChatGroupJoinRequest(room.groupNo, "")).result);
        // Linden's character leaves the game here, but the connection stays open until the test
        // ends. Being offline depends on the character, not on the connection.
        linden.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Peer.Ask<ChatGroupLeaveResponsePacket>(new ChatGroupLeaveRequest(room.groupNo));
        using var again = Peer.SignedIn(running, running.SignIn(linden.Account.secret));
        again.Enter(no);
        Assert.Contains("Your chat room", Letters(again));
    }

    /// <summary>
    /// Assert.Contains and Assert.DoesNotContain compare whole titles with this sequence, so a
    /// title that merely contains the text does not match.
    /// </summary>
    static IEnumerable<string?> Letters(Peer peer) => peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!.Select(letter => letter.title);

    /// <summary>
    /// Older packets are dropped first, so that an earlier chat message is not taken for the new
    /// one. Each time request then waits for its answer: the sender's gives the server time to
    /// handle the message, and the receiver's lets a forwarded message arrive before Take looks for
    /// it. Without them, a late message would look like one that was not delivered.
    /// </summary>
    static bool Hears(Peer from, Peer to)
    {
        to.TakeAll();
        from.Send(new ChatRequestPacket(0, " ", "Is it up?", ChatType.CHAT_ROOM));
        from.Ask("GetSrvTime");
        to.Ask("GetSrvTime");
        return to.Take<ChatResponsePacket>() is not null;
    }
}
