public partial class InventoryListResponsePacket
{
    /// <summary>An item or a stack that somebody owns.</summary>
    public partial struct Bag()
    {
        ItemElement? _originItemElement;

        /// <summary>Tables that contain the item's record: the client's tables, unless the creator sets others.</summary>
        public GlobalResources tables { readonly get => field ?? GlobalResources.instance; init; }

        /// <summary>Whether the client has created the item only for display.</summary>
        public bool isDummy;
        public int dummySortId;

        /// <summary>Whether the item is in the furniture storage of the player's house instead of the bag.</summary>
        public bool isInStoreroom;
        public ItemElement? dummyItemElement;

        public long itemUniqueNo;

        /// <summary>ID of the market offer, if the item is for sale there.</summary>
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

        /// <summary>Growth of the beads (soul gems) in the item's slots, keyed by unique ID; null if the server did not send it.</summary>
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

        /// <summary>Record of the item in the item table.</summary>
        public ItemElement? itemElement => dummyItemElement ?? originItemElement;

        /// <summary>ID of the item that gave this one its element; 0 for none.</summary>
        public readonly int element =>
            _originElement >= 1 && tables.itemData.IsExist(_originElement) ? _originElement : 0;
    }
}
