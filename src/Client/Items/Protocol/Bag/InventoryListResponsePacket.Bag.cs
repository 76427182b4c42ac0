public partial class InventoryListResponsePacket
{
    /// <summary>An item or a stack that somebody owns.</summary>
    public partial struct Bag()
    {
        ItemElement? _originItemElement;

        /// <summary>Tables that hold the item's record: those of the client, unless the creator sets others.</summary>
        public GlobalResources tables { readonly get => field ?? GlobalResources.instance; init; }

        /// <summary>Whether the item was made on the client, only for display.</summary>
        public bool isDummy;
        public int dummySortId;

        /// <summary>Whether the item lies in the storeroom of the player's home instead of the bag.</summary>
        public bool isInStoreroom;
        public ItemElement? dummyItemElement;

        public long itemUniqueNo;

        /// <summary>Number of the offer if the item is for sale on the market.</summary>
        public long userMarketNo;
        public int itemCount;
        public bool locked;
        public int _released_character_no;
        public byte? arousal_count;
        public int monster_type, type_release_character_no;
        public AdditionalStatus_New[]? additional_status_array = [];
        public int tradeState;
        public int rift_release_character_no;
        public int upgrade_count;
        public int atkToPlayer, atkToMob, matkToPlayer, matkToMob, defToPlayer, mdefToPlayer, defToMob, mdefToMob;
        public long adjusted_exp, exp;
        public int _originElement;
        public byte weapon_type;
        public int slot_cap, slot_cnt;
        public int[]? slot_item_no = [];
        public long[]? slot_item_uid = [];
        public bool enable_mail_attach, enable_trade, enable_peltomarket;
        public byte cash_type;

        /// <summary>Growth of the beads in the item's slots, by their unique numbers; null if the server did not send it.</summary>
        public Dictionary<long, GrowSoulOrbData>? growSoulOrbDataDic;
        public float min_guaranteed_rate;
        public DateTime getDate;
        public SellHistoryData sellHistoryData;
        public CommonCaseData commonCaseData;
        public bool isRestrictEquip;
        public LimitOverData limitOverData;
        public GrowSoulOrbData growSoulOrbData;
        public RefineData refineData;

        public static Bag Default() => new();

        public int itemNo
        {
            readonly get;
            set
            {
                if (field == value)
                    return;
                field = value;
                dummyItemElement = null;
                _originItemElement = null;
            }
        }

        public ItemElement? originItemElement => _originItemElement ??= tables.itemData.Find(itemNo) ?? dummyItemElement;

        /// <summary>Record of the item in the tables.</summary>
        public ItemElement? itemElement => dummyItemElement ?? originItemElement;

        /// <summary>Number of the item that has given this one its element; 0 for none.</summary>
        public readonly int element =>
            _originElement >= 1 && tables.itemData.IsExist(_originElement) ? _originElement : 0;
    }
}
