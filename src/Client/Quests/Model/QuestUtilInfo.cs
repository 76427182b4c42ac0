public static class QuestUtilInfo
{
    /// <summary>Items from one stack that the player hands in.</summary>
    public sealed class WorldItemSendInfo
    {
        public long uniqueID;
        public int itemCount;

        /// <summary>Whether the stack lies in the storage instead of the bag.</summary>
        public bool isGarage;
    }
}
