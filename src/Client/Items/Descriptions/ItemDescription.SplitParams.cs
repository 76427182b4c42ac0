/*
 * Lists the values of weapons and armour with separate lines for players and monsters. Both
 * methods make one call to Add for each value, in the order of display, and Add hands the line to
 * SetNormalParam. Lines marked isShort go to the summary in param as well as to desc. For weapons
 * these are the attack values, and for armour the defence values against players.
 */
using static StringTable.TableData;

// With EnableSplitEquipSpecialUpgrade, values against players and against monsters are listed separately.
public static partial class ItemDescription
{
    static void AddSplitWeaponParams(ref EQItemDesc result, ItemElement item, ItemElement worn, ItemInfoWeaponResponsePacket? info, ItemInfoWeaponResponsePacket? other)
    {
        // The condition tests the item's own value, while the number shown comes from the response
        // if there is one. An item with atkToPlayer 1 therefore gets no line, even if the response
        // contains a higher value. Attack has to exceed 1 here, but defence just 0.
        Add(ref result, item.atkToPlayer > 1, ParamName_AtkToPlayer, info?.inAtkToPlayer ?? item.atkToPlayer, other?.inAtkToPlayer, isShort: true);
        Add(ref result, item.matkToPlayer > 1, ParamName_MatkToPlayer, info?.inMatkToPlayer ?? item.matkToPlayer, other?.inMatkToPlayer, isShort: true);
        Add(ref result, item.atkToMob > 1, ParamName_AtkToMonster, info?.inAtkToMob ?? item.atkToMob, other?.inAtkToMob, isShort: true);
        Add(ref result, item.matkToMob > 1, ParamName_MatkToMonster, info?.inMatkToMob ?? item.matkToMob, other?.inMatkToMob, isShort: true);
        // Defence values of a weapon come from the two items and not from the responses, so they
        // show no effect of the server's calculation.
        Add(ref result, item.defToPlayer > 0, ParamName_DivDefToPlayer, item.defToPlayer, worn.defToPlayer);
        Add(ref result, item.addDefToPlayer > 0, ParamName_AddDefToPlayer, item.addDefToPlayer, worn.addDefToPlayer);
        Add(ref result, item.mdefToPlayer > 0, ParamName_DivMdefToPlayer, item.mdefToPlayer, worn.mdefToPlayer);
        Add(ref result, item.addMdefToPlayer > 0, ParamName_AddMdefToPlayer, item.addMdefToPlayer, worn.addMdefToPlayer);
        Add(ref result, item.defToMob > 0, ParamName_DivDefToMonster, item.defToMob, worn.defToMob);
        Add(ref result, item.addDefToMob > 0, ParamName_AddDefToMonster, item.addDefToMob, worn.addDefToMob);
        Add(ref result, item.mdefToMob > 0, ParamName_DivMdefToMonster, item.mdefToMob, worn.mdefToMob);
        Add(ref result, item.addMdefToMob > 0, ParamName_AddMdefToMonster, item.addMdefToMob, worn.addMdefToMob);
    }

    static void AddSplitArmorParams(
        ref EQItemDesc result, ItemElement item, ItemElement worn,
        ItemInfoClothingResponsePacket? info, ItemInfoClothingResponsePacket? other)
    {
        // The sources are reversed compared with weapons: attack values come from the items, and
        // base defences from the responses where these exist.
        Add(ref result, item.atkToPlayer > 1, ParamName_AtkToPlayer, item.atkToPlayer, worn.atkToPlayer);
        Add(ref result, item.matkToPlayer > 1, ParamName_MatkToPlayer, item.matkToPlayer, worn.matkToPlayer);
        Add(ref result, item.atkToMob > 1, ParamName_AtkToMonster, item.atkToMob, worn.atkToMob);
        Add(ref result, item.matkToMob > 1, ParamName_MatkToMonster, item.matkToMob, worn.matkToMob);
        Add(ref result, item.defToPlayer > 0, ParamName_DivDefToPlayer, info?.inDefToPlayer ?? item.defToPlayer, other?.inDefToPlayer, isShort: true);
        Add(ref result, item.addDefToPlayer > 0, ParamName_AddDefToPlayer, item.addDefToPlayer, null, isShort: true);
        Add(ref result, item.mdefToPlayer > 0, ParamName_DivMdefToPlayer, info?.inMdefToPlayer ?? item.mdefToPlayer, other?.inMdefToPlayer, isShort: true);
        Add(ref result, item.addMdefToPlayer > 0, ParamName_AddMdefToPlayer, item.addMdefToPlayer, null, isShort: true);
        Add(ref result, item.defToMob > 0, ParamName_DivDefToMonster, info?.inDefToMob ?? item.defToMob, other?.inDefToMob);
        Add(ref result, item.addDefToMob > 0, ParamName_AddDefToMonster, item.addDefToMob, worn.addDefToMob);
        Add(ref result, item.mdefToMob > 0, ParamName_DivMdefToMonster, info?.inMdefToMob ?? item.mdefToMob, other?.inMdefToMob);
        Add(ref result, item.addMdefToMob > 0, ParamName_AddMdefToMonster, item.addMdefToMob, worn.addMdefToMob);
    }

    // If there is no value to compare with, the line has no colour.
    static void Add(ref EQItemDesc result, bool isShown, StringTable.TableData name, int value, int? compared, bool isShort = false)
    {
        // A value that just the other item has is not listed: with defToMob 0 here and 20 on the
        // worn item, the line is missing instead of showing a loss.
        if (!isShown)
            return;
        // With compared null, the value is compared with itself: 40 against 40 gives a difference
        // of 0 and no bracket. SetNormalParam still drops the line if both numbers are 0, which
        // can happen when a response contains 0 for an item whose own value is higher.
        if (isShort)
            SetNormalParam(value, compared ?? value, Label(name), true, false, ref result.desc, ref result.param);
        else
            SetNormalParam(value, compared ?? value, Label(name), true, false, ref result.desc);
    }
}
