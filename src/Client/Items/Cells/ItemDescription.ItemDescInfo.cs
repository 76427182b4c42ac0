public partial class ItemDescription
{
    /// <summary>What is told about an item in one place.</summary>
    public class ItemDescInfo
    {
        public string name = "", param = "";
        public int itemRank;
        public int slotCap, slotCnt;
        public int[]? slotInfo;
        public byte raceType;
        public byte? arosalCount;
        public string attIconName = "";
    }
}
