// Second binary format of an item with all details. In this format the older fields depend on the version as well.
public partial class InventoryListResponsePacket
{
    public partial struct Bag
    {
        internal void BodyVer2(Codec c, int version)
        {
            Stack(c);
            var lockState = locked ? 1 : 0;
            var arousal = arousalCount;
            c.U8(ref lockState);
            locked = lockState == 1;
            c.I32(ref _released_character_no);
            c.I32(ref arousal);
            arousal_count = (byte)arousal;
            c.I32(ref monster_type);
            c.I32(ref type_release_character_no);
            AdditionalStatus_New.List(c, ref additional_status_array);
            c.I32(ref tradeState);
            if (version >= 3)
            {
                Power(c);
                c.I32(ref _originElement);
                c.I32(ref exp);
                Slots(c);
            }
            MiddleFields(c, version);
            if (version >= 12)
            {
                growSoulOrbData.Body(c);
                SlotUids(c);
                SlotOrbs(c);
            }
            else if (c.Reading)
                slot_item_uid = new long[slot_cap];
            if (version >= 13)
                c.I32(ref rift_release_character_no);
            LaterFields(c, version);
        }

        void MiddleFields(Codec c, int version)
        {
            if (version >= 4)
            {
                c.Bool(ref enable_mail_attach);
                c.Bool(ref enable_trade);
            }
            if (version >= 5)
            {
                c.I32(ref sellHistoryData.historyIndex);
                c.I64(ref sellHistoryData.sellTotalPrice);
                c.LocalUnixMs(ref sellHistoryData.sellDate);
            }
            if (version >= 6)
                c.Bool(ref enable_peltomarket);
            if (version >= 7)
            {
                Marks(c, ref commonCaseData.crystalCaseMarkingChr);
                Marks(c, ref commonCaseData.elementCaseMarkingChr);
            }
            if (version >= 8)
                c.Bool(ref isRestrictEquip);
            if (version >= 9)
                Marks(c, ref commonCaseData.badStatusResistCaseMarkingChr);
            if (version >= 10)
                limitOverData.Body(c);
        }

        void SlotOrbs(Codec c)
        {
            SlotOrb[]? orbs = [.. (growSoulOrbDataDic ?? []).Select(orb => new SlotOrb { uid = orb.Key, data = orb.Value })];
            SlotOrb.List(c, ref orbs);
            SlotOrb.Growth(c, orbs!, GrowSoulOrbData.GrowInfo.List);
            growSoulOrbDataDic = orbs!.ToDictionary(orb => orb.uid, orb => orb.data);
        }
    }
}
