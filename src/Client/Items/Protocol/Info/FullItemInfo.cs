using static InventoryListResponsePacket;
using OrbGrowth = InventoryListResponsePacket.GrowSoulOrbData;

/// <summary>An item that somebody owns, in the format of responses that contain a whole storage.</summary>
public partial struct FullItemInfo
{
    public long item_uid;
    public int item_no;
    public int item_amount;

    /// <summary>Upgrade level of the item.</summary>
    public int build_lv;
    public long build_exp;
    public bool locked;
    public int released_character_no;

    /// <summary>Maximum number of slots, and number of unlocked slots.</summary>
    public int slot_capcity, slot_amount;

    /// <summary>ID of the item in each slot; 0 for an empty slot.</summary>
    public int[]? extend_item_noS;
    public long[]? extend_item_uidS;
    public int element_item_no;
    public byte? arousal_count;
    public int monster_type, type_release_character_no;
    public AdditionalStatus_New[]? additional_status_array;
    public int tradeState;
    public bool isRestrictEquip;
    public LimitOverData limitOverData;
    public OrbGrowth growSoulOrbData;

    /// <summary>Refinement of the item. It is needed to recognise the item as valuable.</summary>
    public RefineData refineData;
    public int rift_release_character_no;

    public FullItemInfo(Bag bag)
    {
        item_uid = bag.itemUniqueNo;
        item_no = bag.itemNo;
        item_amount = bag.itemCount;
        locked = bag.locked;
        build_lv = bag.upgrade_count;
        build_exp = bag.exp;
        released_character_no = bag._released_character_no;
        slot_capcity = bag.slot_cap;
        slot_amount = bag.slot_cnt;
        extend_item_noS = bag.slot_item_no;
        extend_item_uidS = bag.slot_item_uid;
        element_item_no = bag._originElement;
        arousal_count = bag.arousal_count;
        additional_status_array = bag.additional_status_array;
        monster_type = bag.monster_type;
        type_release_character_no = bag.type_release_character_no;
        tradeState = bag.tradeState;
        isRestrictEquip = bag.isRestrictEquip;
        limitOverData = bag.limitOverData;
        growSoulOrbData = bag.growSoulOrbData;
        refineData = bag.refineData;
        rift_release_character_no = bag.rift_release_character_no;
    }

    /// <summary>Converts the record to an item of the bag. Values that the record does not contain stay empty.</summary>
    public readonly Bag ToBagItem() => new()
    {
        itemUniqueNo = item_uid,
        itemNo = item_no,
        itemCount = item_amount,
        locked = locked,
        _released_character_no = released_character_no,
        upgrade_count = build_lv,
        exp = build_exp,
        slot_cap = slot_capcity,
        slot_cnt = slot_amount,
        slot_item_no = extend_item_noS,
        slot_item_uid = extend_item_uidS,
        _originElement = element_item_no,
        arousal_count = arousal_count,
        additional_status_array = additional_status_array,
        monster_type = monster_type,
        type_release_character_no = type_release_character_no,
        tradeState = tradeState,
        isRestrictEquip = isRestrictEquip,
        limitOverData = limitOverData,
        growSoulOrbData = growSoulOrbData,
        refineData = refineData,
        rift_release_character_no = rift_release_character_no,
    };
}
