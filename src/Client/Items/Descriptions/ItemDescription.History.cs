/*
 * Appends what has happened to an individual item to a StringBuilder, one line at a time.
 * AddHistory sets the order and calls a helper for each kind of change; a helper adds nothing if
 * its change never took place. AddArousal, AddLimitOver and AddRefining also report whether their
 * line is grey, and one such report is enough for a shared notice below them. The slot values in
 * info must be filled in before AddHistory runs, since it reads them.
 */
using System.Text;
using Equip;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// Descriptions of all changes to an individual item, such as awakening, refining and its owner.
public static partial class ItemDescription
{
    static bool Splits => Constants.enableSplitEquipSpecialUpgrade;

    static void AddHistory(StringBuilder text, ItemElement item, Bag bag, ref ItemDescInfo info)
    {
        if (bag.monster_type > 0 && GlobalResources.instance.monsterRaceData.Find((byte)bag.monster_type) is { } race)
        {
            text.Append($"{Label(ItemDetailUI59)}{race.name}\n");
            info.raceType = race.id;
        }
        // released_character_no takes precedence; type_release_character_no is used only if the
        // former is below 1.
        AddOwner(text, EquipChangeUI16, bag.released_character_no >= 1 ? bag.released_character_no : bag.type_release_character_no);
        var isOutside = AddArousal(text, item, bag);
        AddOwner(text, EquipChangeUI5, bag.rift_release_character_no);
        // The single | is needed because both methods also append text. With ||, a grey limit
        // break line would keep the refining line from being added.
        isOutside |= AddLimitOver(text, item, bag) | AddRefining(text, item, bag);
        if (isOutside && Text(ItemDetailUI118) is { Length: > 0 } notice)
            text.Append(notice).Append('\n');
        // One filled slot is enough, whether it shows in the item IDs or in the unique IDs. Null
        // lists count as empty.
        if (info.slotInfo?.Any(no => no > 0) is true || info.slotUidInfo?.Any(uid => uid > 0) is true)
            text.Append(Text(ItemDetailUI120)).Append('\n');
        if (bag.getDate != default && item.gettingExpirationMinits > 0)
        {
            // The period is in minutes and starts when the item was received: 90 minutes from
            // 10:00 end at 11:30.
            var end = CommonUtilBase.GetTimeOnLocale(bag.getDate).AddMinutes(item.gettingExpirationMinits);
            text.Append($"{Label(ItemDataUI16)}{end.ToString("g", CommonUtilBase.GetDateCultureInfo())}\n");
        }
        if (bag.growSoulOrbData.isGrowSoulOrb)
        {
            text.Append(StringTable.GetStringTable(GrowSoulOrbUI15, bag.growSoulOrbData.soulOrbLevel, GrowSoulOrbUtil.GetExpRatio(bag))).Append('\n');
            foreach (var line in GrowthTexts(bag.growSoulOrbData))
                text.Append(line).Append('\n');
        }
        GetFeatureItemDesc(item, text);
    }

    /// <summary>
    /// Adds no line if the number is 0 or less or if no name is found for it.
    /// </summary>
    static void AddOwner(StringBuilder text, StringTable.TableData title, int character)
    {
        if (character > 0 && CommonUtil.ReleasedCharacterNameFromNo(character) is { Length: > 0 } name)
            text.Append(SetColorTag(ColorTag.green, $"{Label(title)}{name}(ID:{character})")).Append('\n');
    }

    // Adds the number of awakenings, and returns true if they do not count. With EnableSplitEquipSpecialUpgrade, awakening, refining and
    // limit breaks count only for items that are made for special equipment cases.
    static bool AddArousal(StringBuilder text, ItemElement item, Bag bag)
    {
        if (bag.arousalCount == 0)
            return false;
        // Without the split setting, the plain count is shown in white and false is returned. With
        // it, an item that is no awakening case gets a grey line and true.
        if (!Splits || !item.isArousalCase)
        {
            text.Append($"<color={(Splits ? "grey" : "white")}>{Label(ValuableItemConfirmationUI18)}{bag.arousalCount}</color>\n");
            return Splits;
        }
        // Awakenings count only up to twice the player's equipRank, rounded down. With equipRank
        // 2.5, arousalCount 7 and arousalStatusUpValue 3, five of them count and each status below
        // gets +15.
        var gain = Constants.arousalStatusUpValue * Math.Min(bag.arousalCount, (int)(Player.equipRank * 2));
        text.Append($"{Label(ValuableItemConfirmationUI18)}{bag.arousalRank:#0.00}/{Player.equipRank:#0.00}\n");
        foreach (var name in (StringTable.TableData[])[StatusMainUI12, StatusMainUI13, StatusMainUI14, StatusMainUI15, StatusMainUI16])
            text.Append($"{Text(name)}+{gain.DigitText()}\n");
        return false;
    }

    static bool AddLimitOver(StringBuilder text, ItemElement item, Bag bag)
    {
        if (!bag.isLimitOver)
            return false;
        var isCase = Splits && item.isLimitoverCase;
        var level = isCase ? bag.limitOverData.limitOverRank : bag.limitOverData.limitOverLevel;
        // A default count of the item itself decides the upper limit. Only without one does it
        // come from the player's rank, for a case, or from the bag.
        var cap = item.defaultLimitOverCount >= 1
            ? isCase ? item.defaultLimitOverRank : item.defaultLimitOverCount
            : isCase ? Player.equipRank : bag.limitOverEnableLv;
        var isGrey = Splits && !item.isLimitoverCase;
        text.Append($"<color={(isGrey ? "grey" : "white")}>{StringTable.GetStringTable(EquipLimitOverUI35, level, cap, EquipLimitOverUtil.GetExpRatio(bag))}</color>\n");
        return isGrey;
    }

    static bool AddRefining(StringBuilder text, ItemElement item, Bag bag)
    {
        // The level decides whether there is a line, even where the rank is shown.
        if (bag.refineData.refineLevel <= 0)
            return false;
        var isCase = Splits && item.isRefineCase;
        var level = isCase ? bag.refineData.refineRank : bag.refineData.refineLevel;
        // Same choice as for limit breaks, but outside a case the number of awakenings is the
        // limit: refineLevel 3 with arousalCount 5 shows 3.00/5.00.
        var cap = item.defaultRefineCount >= 1
            ? isCase ? item.defaultRefineRank : item.defaultRefineCount
            : isCase ? Player.equipRank : bag.arousalCount;
        var isGrey = Splits && !item.isRefineCase;
        text.Append($"<color={(isGrey ? "grey" : "white")}>{Label(ItemDetailUI115)}{level:#0.00}/{cap:#0.00}</color>\n");
        return isGrey;
    }
}
