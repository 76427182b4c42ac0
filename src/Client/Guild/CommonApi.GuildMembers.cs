public partial class CommonApi
{
    /// <summary>
    /// Guild ID 0 makes the shared request apply to the player's own guild.
    /// </summary>
    public static TaskHandle AddGuildMemberStart(Action<ServerApiResult> dst, int charactor_no) =>
        AddGuildMemberDebugStart(dst, 0, charactor_no);

    /// <summary>
    /// Uses ExchangePacketWithTrap instead of Ask, as DeleteGuildStart does, so that the response
    /// is handled at once. Guild ID 0 limits the removal to the player's own guild.
    /// </summary>
    public static TaskHandle RemoveGuildMemberStart(Action<ServerApiResult> dst, int charactor_no, string comment) =>
        NetManager.inst.ExchangePacketWithTrap<GuildMemberRemoveRespons>(reply => dst(reply.result), new GuildMemberRemoveRequest(0, charactor_no, comment));

    public static TaskHandle AskGuildInviteStart(Action<ServerApiResult> dst, int charactor_no, string message) =>
        Ask<GuildInviteAskResponsePacket>(dst, new GuildInviteAskRequest(charactor_no, message));

    /// <summary>
    /// A refusal is sent too, with answer set to false. The guild's ID tells which invitation is
    /// meant.
    /// </summary>
    public static TaskHandle AnswerGuildInviteStart(Action<ServerApiResult> dst, int charactor_no, int guild_no, bool answer) =>
        Ask<GuildInviteAnswerResponsePacket>(dst, new GuildInviteAnswerRequest(charactor_no, guild_no, answer));

    /// <summary>
    /// Calls back with a character's guild ID, and with whether the character may accept new members and use the guild's storage.
    /// </summary>
    public static TaskHandle GetGuildPermmisionStart(Action<int, bool, bool> dst, int charactor_no) =>
        NetManager.inst.ExchangePacket<GuildPermissionGetRespons>(reply => dst(reply.guild_no, reply.permission_scout, reply.permission_garage),
            new GuildPermissionGetRequest(charactor_no));

    /// <summary>
    /// Always sends both permissions: scout for accepting new members, garage for using the
    /// storage. To change only one, get the current values with GetGuildPermmisionStart first and
    /// pass the other back unchanged.
    /// </summary>
    public static TaskHandle SetGuildPermmisionStart(Action<ServerApiResult> dst, int charactor_no, bool scout, bool garage) =>
        Ask<GuildPermissionSetRespons>(dst, new GuildPermissionSetRequest(charactor_no, scout, garage));

    /// <summary>Asks a member to become the new guild master.</summary>
    public static TaskHandle GuildChangeMasterAsk(Action<ServerApiResult> dst, int charNo) =>
        Ask<GuildChangeMasterAskResponse>(dst, new GuildChangeMasterAskRequest(charNo));

    /// <summary>
    /// Replies to a request made with GuildChangeMasterAsk. The answer is a number that is sent as
    /// it is, not a bool as in AnswerGuildInviteStart.
    /// </summary>
    public static TaskHandle GuildChangeMasterAns(Action<ServerApiResult> dst, int ans) =>
        Ask<GuildChangeMasterAnsResponse>(dst, new GuildChangeMasterAnsRequest(ans));

    /// <summary>
    /// The flag goes to the server unchanged, and dst learns only the result, so a caller that
    /// shows the member's rank must update it separately.
    /// </summary>
    public static TaskHandle GuildSetSubLeader(Action<ServerApiResult> dst, int subLeaderNo, int flg) =>
        Ask<GuildSetSubLeaderResponse>(dst, new GuildSetSubLeaderRequest(subLeaderNo, flg));
}
