public static class QuestUtilInfo
{
    /// <summary>A number of items from one stack.</summary>
    public sealed class WorldItemSendInfo
    {
        public long uniqueID;
        public int itemCount;

        /// <summary>They lie in the garage, not in the bag.</summary>
        public bool isGarage;
    }
}
