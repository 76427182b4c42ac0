/*
 * Holds the equipment details that come with one item and moves them between the message and the
 * bag. A derived class builds its Body from UpgradeCount, Slots and Improvements, with its own
 * values in between. Slots must run before Improvements, since it sizes the array of unique IDs
 * that SlotOrbs fills. Received then works on the finished fields, while CopyInfo and SetInfo
 * carry them to and from a Bag.
 */
using static InventoryListResponsePacket;
using OrbGrowth = InventoryListResponsePacket.GrowSoulOrbData;

/// <summary>Details that all weapons and armour have: upgrades, element and slots.</summary>
public abstract class ItemInfoEquipmentResponsePacket : ItemInfoResponsePacket
{
    public int inUpgradeCount = 1;
    public long adjusted_exp, exp;
    public int element_no;
    public int[]? slot_item_no = [];
    public int slot_cap, slot_cnt;
    public long[]? slot_item_uid = [];
    public CommonCaseData commonCaseData = new() { crystalCaseMarkingChr = [], elementCaseMarkingChr = [], badStatusResistCaseMarkingChr = [] };
    public LimitOverData limitOverData;
    public RefineData refineData;
    public DateTime getDate;
    public SlotOrb[]? slotOrbs = [];

    /// <summary>Growth of the beads (soul gems) in the slots, keyed by unique ID.</summary>
    public Dictionary<long, OrbGrowth> growSoulOrbDataDic { get; private set; } = [];

    public override void Received()
    {
        // An element that the item data does not know becomes 0, so later code does not look up an
        // ID that is missing there.
        if (!GlobalResources.instance.itemData.IsExist(element_no))
            element_no = 0;
        // The beads' unique IDs must differ, because ToDictionary throws on a repeated key.
        // Without a list the dictionary is empty.
        growSoulOrbDataDic = slotOrbs?.ToDictionary(orb => orb.uid, orb => orb.data) ?? [];
    }

    /// <summary>Copies the details that the server has sent to an item in the bag.</summary>
    public virtual void CopyInfo(ref Bag bag)
    {
        bag.itemUniqueNo = inUniqueNo;
        bag.upgrade_count = inUpgradeCount;
        bag._originElement = element_no;
        bag.slot_cap = slot_cap;
        bag.slot_cnt = slot_cnt;
        bag.slot_item_no = slot_item_no;
        bag.slot_item_uid = slot_item_uid;
        bag.adjusted_exp = adjusted_exp;
        bag.exp = exp;
        bag.getDate = getDate;
        bag.commonCaseData = commonCaseData;
        bag.limitOverData = limitOverData;
        bag.refineData = refineData;
    }

    /// <summary>Copies the details from an item in the bag, as if the server had sent them.</summary>
    public virtual void SetInfo(Bag bag)
    {
        inUniqueNo = bag.itemUniqueNo;
        inUpgradeCount = bag.upgrade_count;
        element_no = bag._originElement;
        slot_cap = bag.slot_cap;
        slot_cnt = bag.slot_cnt;
        slot_item_no = bag.slot_item_no;
        slot_item_uid = bag.slot_item_uid;
        adjusted_exp = bag.adjusted_exp;
        exp = bag.exp;
        getDate = bag.getDate;
        commonCaseData = bag.commonCaseData;
        limitOverData = bag.limitOverData;
        refineData = bag.refineData;
    }

    protected void UpgradeCount(Codec c)
    {
        c.I32(ref inUpgradeCount);
        // The level is at least 1, so 0 or a negative number becomes 1.
        inUpgradeCount = Math.Max(1, inUpgradeCount);
    }

    protected void Slots(Codec c)
    {
        // Both experience fields are long, but this format passes them as 32 bits.
        if (c.More())
            c.I32(ref adjusted_exp);
        c.I32(ref element_no);
        c.List8(ref slot_item_no, (c, ref no) => c.I32(ref no));
        c.I32(ref slot_cap);
        // The check must come before the array is resized, since a damaged number could be
        // negative or ask for a huge array. 0 and 255 pass; -1 and 256 do not.
        if (slot_cap is < 0 or > byte.MaxValue)
            throw Codec.Damaged($"an item has {slot_cap} slots");
        // The IDs themselves come later and without a count, so the array's length decides how
        // many SlotOrbs takes: 3 slots mean 3 IDs. If that part is missing, new places stay 0.
        Array.Resize(ref slot_item_uid, slot_cap);
        c.I32(ref slot_cnt);
    }

    protected void Improvements(Codec c)
    {
        if (c.More())
            c.I32(ref exp);
        if (c.More())
        {
            Bag.Marks(c, ref commonCaseData.crystalCaseMarkingChr);
            Bag.Marks(c, ref commonCaseData.elementCaseMarkingChr);
        }
        if (c.More())
            Bag.Marks(c, ref commonCaseData.badStatusResistCaseMarkingChr);
        if (c.More())
            limitOverData.Body(c);
        if (c.More())
            SlotOrbs(c);
    }

    void SlotOrbs(Codec c)
    {
        // The span refers to the array itself, so each ID lands directly in slot_item_uid.
        c.Each(slot_item_uid.AsSpan(), (c, ref uid) => c.I64(ref uid));
        SlotOrb.List(c, ref slotOrbs);
        SlotOrb.Growth(c, slotOrbs!, OrbGrowth.GrowInfo.ShortList);
        if (!c.More())
            return;
        for (var i = 0; i < slotOrbs!.Length; i++)
        {
            var at = SlotOrb.Find(c, slotOrbs, i);
            // If no bead matches, an empty array stands in. The list below is still passed, so
            // that the next bead starts at the right place.
            var growth = (at < 0 ? null : slotOrbs[at].data.growInfoS) ?? [];
            // The list may replace the array in this variable, so growth keeps the bead's own
            // records, and only the option values are copied into them.
            var options = growth;
            c.List32(ref options, (c, ref info) => c.List32(ref info.optionValuesS, (c, ref value) => c.I32(ref value)));
            // Stops at the shorter array: with 3 records and 2 lists of options, the third record
            // keeps its values.
            for (var g = 0; g < growth.Length && g < options.Length; g++)
                growth[g].optionValuesS = options[g].optionValuesS;
        }
    }
}
