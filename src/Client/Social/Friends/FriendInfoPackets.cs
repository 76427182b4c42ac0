/// <summary>
/// Requests the friend list and reads the reply in blocks. The first holds a basic record per
/// friend, and each later one adds a few fields for all friends. Later blocks are optional and
/// carry no tag, so only their order tells them apart, and none can be left out if another follows.
/// </summary>
public sealed class FriendInfoRequestPacket(bool request_login) : RequestPacket
{
    /// <summary>Whether the response should tell which friends are online.</summary>
    public bool request_login = request_login;

    public override void Body(Codec c) => c.Bool(ref request_login);
}

/// <summary>Friends of the player's own character.</summary>
public sealed class FriendInfoResponsePacket : ResponsePacket
{
    public FriendInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List8(ref infoS, Friend);
        if (c.More())
            Logins(c, infoS);
        if (c.More())
            c.Each(infoS, (c, ref friend) => c.U8(ref friend.autohunt_flag));
        if (c.More())
            c.Each(infoS, (c, ref friend) =>
            {
                c.Str16(ref friend.message);
                c.Str16(ref friend.cdn_dir);
            });
        // Overwrites the one-byte job number from Friend, which cannot exceed 255.
        if (c.More())
            c.Each(infoS, (c, ref friend) => c.I32(ref friend.inJobNo));
    }

    static void Friend(Codec c, ref FriendInfo friend)
    {
        c.I32(ref friend.inCharaNo);
        c.Str8(ref friend.inCharaName);
        c.I16(ref friend.inLevel);
        c.U8(ref friend.inJobNo);
        c.U8(ref friend.inFriendly);
    }

    static void Logins(Codec c, FriendInfo[] friends)
    {
        var hasLogins = true;
        // If this flag is false, the block ends here and the login fields keep their defaults, so
        // every friend appears offline.
        c.Bool(ref hasLogins);
        if (!hasLogins)
            return;
        c.Each(friends, (c, ref friend) => c.Bool(ref friend.inLogined));
        if (c.More())
            c.Each(friends, (c, ref friend) => c.U8(ref friend.login_channel));
        if (c.More())
            c.Each(friends, (c, ref friend) => c.UnixSeconds(ref friend.login_date));
    }
}
