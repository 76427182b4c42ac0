public sealed partial class FriendManager
{
    public enum ApplyKind
    {
        Party,
        Friend,
        Guild,
    }

    /// <summary>A request that another player has sent to the player: an invitation to a party or guild, or a friend request.</summary>
    public sealed class ApplyInfo(int playerNo, string name, string message, long party_no = 0)
    {
        public enum NewOld
        {
            New,
            Old,
        }

        public int playerNo = playerNo;
        public string name = name;
        public string message = message;

        /// <summary>ID of the party or guild to which the player is invited; 0 for friend requests.</summary>
        public long party_no = party_no;

        public int guild_no => (int)party_no;

        /// <summary>Name of the guild; empty until the server has sent it.</summary>
        public string guildName = "";

        /// <summary>Whether a guild master offers the player the position of guild master.</summary>
        public bool guildMasterTrust;

        /// <summary>Whether another guild asks to merge with the player's guild.</summary>
        public bool guildMerge;

        /// <summary>Whether the player has already seen the request in the list of requests.</summary>
        public NewOld newOld;
    }
}
