public sealed class ChatGroupMemberListResponsePacket : ChatGroupResponsePacket
{
    public long groupNo;
    public ChatGroupMemberInfo[]? memberInfo = [];

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I64(ref groupNo);
        c.List32(ref memberInfo, (c, ref info) => info.Body(c));
        if (!c.More())
            return;
        // Older servers send the login times of all members at the end of the message.
        c.Each(memberInfo.AsSpan(), (c, ref info) =>
        {
            if (info.dataVersion == 1)
                c.I64(ref info.last_login_date);
        });
    }

    public struct ChatGroupMemberInfo
    {
        public short dataVersion;
        public int characterNo;
        public string? characterName;
        public int level, feature_id, channel_no;
        public bool is_owner;

        /// <summary>Last login in seconds since 1970, in UTC.</summary>
        public long last_login_date;

        internal void Body(Codec c)
        {
            c.I16(ref dataVersion);
            c.I32(ref characterNo);
            c.Str16(ref characterName);
            c.I32(ref level);
            c.I32(ref feature_id);
            c.I32(ref channel_no);
            c.Bool(ref is_owner);
            if (dataVersion == 2 && c.More())
                c.I64(ref last_login_date);
        }
    }
}
