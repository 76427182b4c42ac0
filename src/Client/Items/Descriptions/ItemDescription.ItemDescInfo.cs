public static partial class ItemDescription
{
    /// <summary>What is told about an item in one place.</summary>
    public struct ItemDescInfo()
    {
        /// <summary>The whole description, and the short text about equipment.</summary>
        public string desc = "", param = "";
        public string name = "";
        public int upgradeCnt;

        /// <summary>Whether the own character can wear it.</summary>
        public bool isEquip;
        public string iconPath = "", iconwakuName = "";
        public int itemRank;

        /// <summary>Its element now, and the one to which it returns.</summary>
        public ElementType attribute, defaultAttribute;
        public TimeSpan attRemainTime, jewelRestTime;
        public string attName = "";
        public int attLv;
        public string attIconName = "";
        public int slotCap, slotCnt;
        public int[]? slotInfo = [];
        public long[]? slotUidInfo = [];
        public Dictionary<long, InventoryListResponsePacket.GrowSoulOrbData> growSlotInfo = [];
        public long exp_per;
        public byte? arosalCount;
        public byte raceType;
        public float minGuaranteedRate;
    }

    /// <summary>What makes equipment good: its values in lines, its element and its slots.</summary>
    public struct EQItemDesc()
    {
        public string desc = "", param = "";
        public int upg_cnt;
        public ElementType attribute;
        public string attName = "";
        public int attLv;
        public string attIconName = "";
        public int slotCap, slotCnt;
        public int[]? slotInfo = [];
        public long[]? slotUidInfo = [];
        public Dictionary<long, InventoryListResponsePacket.GrowSoulOrbData> growSlotInfo = [];
        public long exp_per;
        public string marking = "";
    }

    /// <summary>Which window asks.</summary>
    public enum SpecialFlag { None, ShopBuyWindow, AuctionItem }
}
