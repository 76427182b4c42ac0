public static class QuestUtilInfo
{
    /// <summary>Items from one stack that the player hands in for a quest.</summary>
    public sealed class WorldItemSendInfo
    {
        public long uniqueID;
        public int itemCount;

        /// <summary>Whether the stack is in the storage instead of the bag.</summary>
        public bool isGarage;
    }
}
