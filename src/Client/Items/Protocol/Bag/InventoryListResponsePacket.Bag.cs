public partial class InventoryListResponsePacket
{
    /// <summary>An item that somebody owns.</summary>
    public partial struct Bag()
    {
        ItemElement? _originItemElement;

        /// <summary>The tables in which the item stands: the client's, unless its maker says otherwise.</summary>
        public GlobalResources tables { readonly get => field ?? GlobalResources.instance; init; }

        /// <summary>Made on the client, only to be shown.</summary>
        public bool isDummy;
        public int dummySortId;

        /// <summary>Whether it waits in the storeroom of the home, and not in the bag.</summary>
        public bool isInStoreroom;
        public ItemElement? dummyItemElement;

        public long itemUniqueNo;

        /// <summary>The offer, when somebody sells it to other players.</summary>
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

        /// <summary>The growing soul orbs in its slots, by their own numbers; none when the server did not tell.</summary>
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

        /// <summary>What the item is.</summary>
        public ItemElement? itemElement => dummyItemElement ?? originItemElement;

        /// <summary>The item number of the element that was put on; 0 for none.</summary>
        public readonly int element =>
            _originElement >= 1 && tables.itemData.IsExist(_originElement) ? _originElement : 0;
    }
}
