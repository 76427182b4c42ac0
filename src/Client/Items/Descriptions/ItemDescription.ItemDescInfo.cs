public static partial class ItemDescription
{
    /// <summary>Description of an item, with all values that windows show next to it.</summary>
    public struct ItemDescInfo()
    {
        /// <summary>Full description of the item, and short text with its values as equipment.</summary>
        public string desc = "", param = "";
        public string name = "";
        public int upgradeCnt;

        /// <summary>Whether the player's own character can equip the item.</summary>
        public bool isEquip;
        public string iconPath = "", iconwakuName = "";
        public int itemRank;

        /// <summary>Current element of the item, and the element that it has once a temporary buff has ended.</summary>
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

    /// <summary>Values of a piece of equipment as text, with its element and its slots.</summary>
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

    /// <summary>Window that shows the description.</summary>
    public enum SpecialFlag { None, ShopBuyWindow, AuctionItem }
}
