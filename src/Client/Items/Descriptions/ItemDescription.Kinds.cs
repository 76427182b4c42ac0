/*
 * Builds the lines that tell what type an item is and who may equip it. Each method returns
 * finished text that ends in a line break, or an empty string if there is nothing to say, so
 * callers can join the results without checks. Armour goes through ArmorKindLine and other kinds
 * through the switch on itemKind, and both end in the same KindLine for the wording.
 */
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Text lines with an item's type, and with the jobs and sexes that may equip it.
public static partial class ItemDescription
{
    /// <summary>
    /// Picks a group and a part for the subkind. NONE_DATA marks a subkind without a part of its
    /// own, and it must be turned into an empty string before KindLine gets it.
    /// </summary>
    static string ArmorKindLine(ItemElement item)
    {
        var (group, part) = item.itemsubKind switch
        {
            HEAD => (ItemDetailUI7, ItemDetailUI13),
            TOP_BODY => (ItemDetailUI7, ItemDetailUI15),
            UNDER_BODY => (ItemDetailUI7, ItemDetailUI14),
            ACCESSORY => (ItemDetailUI16, ItemDetailUI100),
            JEWEL => (ItemDetailUI7, item.isMountKeyItem ? ItemDetailUI36 : IntegrateEquipPartsName26),
            SHIELD => (ItemDetailUI7, ItemDetailUI52),
            PIERCE => (ItemDetailUI103, ItemDetailUI96),
            NECKLACE => (ItemDetailUI103, ItemDetailUI97),
            BRACELET => (ItemDetailUI103, ItemDetailUI98),
            ANKLET => (ItemDetailUI103, ItemDetailUI99),
            CROWN => (ItemDetailUI103, ItemDetailUI101),
            BELT => (ItemDetailUI103, ItemDetailUI102),
            FEATURE_RING => (ItemDetailUI16, NONE_DATA),
            ELEMENT_ACCESSORY => (ItemDetailUI16, ItemDetailUI116),
            _ => (ItemDetailUI7, NONE_DATA),
        };
        return KindLine(group, part == NONE_DATA ? "" : Text(part));
    }

    /// <summary>
    /// The part is left out if it is empty or reads the same as the group, so that no word appears
    /// twice. Group "A" with part "B" gives "A · B", with part "A" only "A".
    /// </summary>
    static string KindLine(StringTable.TableData group, string part) =>
        $"{Label(ItemDetailUI5)}{Text(group)}{(part.Length == 0 || part == Text(group) ? "" : $" · {part}")}\n";

    // Weapons and armour are left out here, because their type is listed together with their values.
    static string KindLine(ItemElement item) => item.itemKind switch
    {
        NewItemKind.USE => KindLine(ItemDetailUI10, ""),
        NewItemKind.COLLECTION => KindLine(ItemDetailUI11, ""),
        NewItemKind.QUEST => KindLine(ItemDetailUI12, ""),
        NewItemKind.AVATAR_WEAPON => KindLine(ItemDetailUI8, ItemData.SubKindName(item)),
        NewItemKind.AVATAR_ARMOR => KindLine(ItemDetailUI9, item.itemsubKind switch
        {
            UNDER_BODY => Text(ItemDetailUI14),
            TOP_BODY => Text(ItemDetailUI15),
            HEAD => Text(ItemDetailUI13),
            _ => "",
        }),
        _ => "",
    };

    /// <summary>
    /// An id is left out of firsts if its job series contains another job with a jobRank above 0
    /// that is also in equipJobIds.
    /// </summary>
    static string JobLines(ItemElement item)
    {
        var jobs = GlobalResources.instance.jobData;
        // Items that all jobs may equip need no list of jobs.
        if (item.ignoreEquipJobIds.Length == 0 && jobs.GetFirstJobElements(include_novice: true).TrueForAll(job => item.equipJobIds.Contains(job.id)))
            return "";
        // If several jobs in the list build on each other, only the first of them is named.
        int[] firsts = [.. item.equipJobIds.Where(id => !jobs.FindJobSeries(id).Any(job => job.id != id && job.jobRank > 0 && item.equipJobIds.Contains(job.id)))];
        // Only the first list depends on the player's job. The second is passed as met, so it is
        // not marked as a missing requirement. Names that pass CheckJobTree are put into a
        // template text.
        return Names(ItemDetailUI17, firsts, item.isForOwnJob,
            id => jobs.GetShortName(id) is { Length: > 0 } name && jobs.CheckJobTree(id)
                ? StringTable.GetStringTable(ItemDetailUI54, name)
                : jobs.GetShortName(id))
            + Names(ItemDetailUI95, item.ignoreEquipJobIds, isMet: true, jobs.GetShortName);

        // Ids without a name are dropped before joining, so no stray separators appear. If no name
        // is left, the whole line is omitted, title included.
        static string Names(StringTable.TableData title, int[] ids, bool isMet, Func<int, string> nameOf) =>
            string.Join(Text(Common_Join_Char), ids.Select(nameOf).Where(name => name.Length > 0)) is { Length: > 0 } names
                ? $"{Label(title)}{NeedText.Mark(names, isMet)}\n" : "";
    }

    /// <summary>
    /// Only an item for one sex gets a line.
    /// </summary>
    static string GenderLine(ItemElement item) => item.gender switch
    {
        EquipGender.MAN => $"{Label(ItemDetailUI19)}{Text(ItemDetailUI20)}\n",
        EquipGender.WOMAN => $"{Label(ItemDetailUI19)}{Text(ItemDetailUI21)}\n",
        _ => "",
    };
}
