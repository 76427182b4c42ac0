public sealed partial class FriendManager
{
    public enum ApplyKind
    {
        Party,
        Friend,
        Guild,
    }

    /// <summary>Something that another player asks.</summary>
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

        /// <summary>The party or the guild for which he asks, if it is for one.</summary>
        public long party_no = party_no;

        public int guild_no => (int)party_no;

        /// <summary>What that guild is called, once somebody has asked.</summary>
        public string guildName = "";

        /// <summary>The master offers his guild.</summary>
        public bool guildMasterTrust;

        /// <summary>Another guild wants to go on in the own one.</summary>
        public bool guildMerge;

        /// <summary>Old once the player has seen it in the list.</summary>
        public NewOld newOld;
    }
}
