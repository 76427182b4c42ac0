public sealed partial class FriendManager
{
    public enum ApplyKind
    {
        Party,
        Friend,
        Guild,
    }

    /// <summary>A request from another player: an invitation to a party or guild, or a friend request.</summary>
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

        /// <summary>Number of the party or guild to which the request belongs; 0 for friend requests.</summary>
        public long party_no = party_no;

        public int guild_no => (int)party_no;

        /// <summary>Name of the guild; empty until it has been requested from the server.</summary>
        public string guildName = "";

        /// <summary>Whether a guild master offers the player their position.</summary>
        public bool guildMasterTrust;

        /// <summary>Whether another guild asks to merge with the player's guild.</summary>
        public bool guildMerge;

        /// <summary>Whether the player has already seen the request in the list.</summary>
        public NewOld newOld;
    }
}
