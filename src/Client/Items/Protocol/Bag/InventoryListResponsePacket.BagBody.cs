// Binary format of an item with all details. Each version adds fields to the previous one.
public partial class InventoryListResponsePacket
{
    public partial struct Bag
    {
        internal void Body(Codec c, int version)
        {
            Stack(c);
            var lockState = locked ? 1 : 0;
            c.U16(ref lockState);
            locked = lockState == 1;
            c.I32(ref _released_character_no);
            c.Skip(1);
            Arousal(c);
            c.I32(ref monster_type);
            c.I32(ref type_release_character_no);
            AdditionalStatus_New.List(c, ref additional_status_array);
            c.I32(ref tradeState);
            Power(c);
            c.I32(ref adjusted_exp);
            c.I32(ref _originElement);
            c.U8(ref weapon_type);
            c.I32(ref exp);
            Slots(c);
            c.Bool(ref enable_mail_attach);
            c.Bool(ref enable_trade);
            c.I32(ref sellHistoryData.historyIndex);
            c.Skip(4);
            c.LocalUnixMs(ref sellHistoryData.sellDate);
            c.Bool(ref enable_peltomarket);
            c.U8(ref cash_type);
            Marks(c, ref commonCaseData.crystalCaseMarkingChr);
            Marks(c, ref commonCaseData.elementCaseMarkingChr);
            c.Bool(ref isRestrictEquip);
            Marks(c, ref commonCaseData.badStatusResistCaseMarkingChr);
            limitOverData.Body(c);
            c.I64(ref sellHistoryData.sellTotalPrice);
            SlotUids(c);
            growSoulOrbData.Body(c);
            c.I32(ref rift_release_character_no);
            LaterFields(c, version);
        }

        /// <summary>Reads or writes the fields that an item has in every list.</summary>
        internal void Stack(Codec c)
        {
            var number = itemNo;
            c.I64(ref itemUniqueNo);
            c.I32(ref number);
            c.I32(ref itemCount);
            itemNo = number;
        }

        internal void Arousal(Codec c)
        {
            var count = arousal_count ?? 0;
            c.U8(ref count);
            arousal_count = count;
        }

        internal static void Marks(Codec c, ref string[]? marks) => c.List32(ref marks, (c, ref mark) => c.Str8(ref mark));

        void Power(Codec c)
        {
            upgrade_count = Math.Max(1, upgrade_count);
            c.I32(ref upgrade_count);
            upgrade_count = Math.Max(1, upgrade_count);
            c.I32(ref atkToPlayer);
            c.I32(ref atkToMob);
            c.I32(ref matkToPlayer);
            c.I32(ref matkToMob);
            c.I32(ref defToPlayer);
            c.I32(ref mdefToPlayer);
        }

        void Slots(Codec c)
        {
            slot_cap = c.Count32(slot_cap);
            c.I32(ref slot_cnt);
            c.Items(ref slot_item_no, SlotCount(c, slot_item_no), (c, ref no) => c.I32(ref no));
        }

        void SlotUids(Codec c) => c.Items(ref slot_item_uid, SlotCount(c, slot_item_uid), (c, ref uid) => c.I64(ref uid));

        void LaterFields(Codec c, int version)
        {
            if (version >= 15)
                c.F32(ref min_guaranteed_rate);
            if (version >= 17)
                c.LocalUnixMs(ref getDate);
            if (version >= 18)
                refineData.Body(c);
            if (version < 19)
                return;
            c.I32(ref defToMob);
            c.I32(ref mdefToMob);
        }

        // Checks that a list with the contents of an item's slots has one entry for each slot.
        readonly int SlotCount<T>(Codec c, T[]? slots) => c.Reading || slots?.Length == slot_cap
            ? slot_cap
            : throw new ArgumentException($"Item {itemUniqueNo} has {slot_cap} slots, but {slots?.Length ?? 0} are filled in.");
    }
}
