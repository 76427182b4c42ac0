/*
 * Item records are checked in four respects: finding them by number, reading them from older table
 * files, deciding which jobs may wear them, and deriving texts and type properties from their
 * fields. The tests fill the shared tables, create an ItemElement directly or look one up, and
 * compare its properties. OldWriter is needed only for the old files, since it writes a record
 * with the fields of a chosen version.
 */
using static ItemElement;

public class ItemDataTests : ItemTest
{
    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(2, false, 1)]
    [InlineData(3, false, 1)]
    [InlineData(3, true, 0)]
    [InlineData(4, false, 0)]
    [InlineData(5, false, 0)]
    [InlineData(9, false, 0)]
    [InlineData(0, false, 0)]
    [InlineData(-5, false, 0)]
    public void RetiredItemIdLeadsToItsReplacement(int no, bool ignoreConvert, int found)
    {
        // Only item 1 exists. Number 3 leads to 2 and then to 1, but finds nothing if conversions
        // are ignored. Unknown, zero and negative numbers also find nothing, which the test counts
        // as 0.
        SetItems(new ItemElement { itemNo = 1 });
        // Each item is replaced by another one. Items 4 and 5 name each other as replacement, which must not cause an endless loop.
        (int, int)[] conversions = [(3, 2), (2, 1), (4, 5), (5, 4)];
        Tables.itemGarbageConvertData.Fill(
            [.. conversions.Select(pair => new ItemGarbageConvertElement { targetItemNo = pair.Item1, convertItemNo = pair.Item2 })]);
        Assert.Equal(found, Tables.itemData.Find(no, ignoreConvert)?.itemNo ?? 0);
    }

    /// <summary>
    /// A field missing in a version keeps its default, which is 1 for the case size and 0 for the
    /// others. The material group is present in version 55, the case size in 57, the feature number
    /// in 58, the arousal count in 60 and the defence against monsters in 61.
    /// </summary>
    [Theory]
    [InlineData(54, 0, 1, 0, 0, 0)]
    [InlineData(55, 6, 1, 0, 0, 0)]
    [InlineData(57, 6, 3, 0, 0, 0)]
    [InlineData(58, 6, 3, 5, 0, 0)]
    [InlineData(60, 6, 3, 5, 2, 0)]
    [InlineData(61, 6, 3, 5, 2, 9)]
    public void OlderItemTableVersionsAreRead(int version, int group, int size, int job, int arousal, int defence)
    {
        var item = new ItemElement
        {
            itemNo = 1, defToPlayer = 70, jpName = "Cap", sellPrice = 10, slot_cap = 4, materialGroupID = 6, caseCapacitySize = 3, appropreFeatureNo = 5,
            defaultArousalCount = 2, defToMob = 9,
        };
        using var writer = new BinaryStreamWriter();
        // The record is written in the layout of the old version, so fields that it does not know
        // are left out.
        item.Fields(new OldWriter(Tables.itemData, writer, version));
        var file = TableFile.Write([writer.ToBytes()]);
        // The header must name the version in which the record was written, or the reader would
        // expect other fields. Versions here are below 100, so byte 5 holds the number and byte 4
        // stays 0.
        file[0] = 0;
        file[1] = 0;
        file[2] = 0;
        file[4] = 0;
        file[5] = (byte)version;
        Tables.itemData.Create(file);
        var read = Tables.itemData.Find(1)!;
        Assert.Equal((70, "Cap", 4, group, size, job, arousal, defence),
            (read.defToPlayer, read.jpName, read.slot_cap, read.materialGroupID, read.caseCapacitySize, read.appropreFeatureNo, read.defaultArousalCount, read.defToMob));
        // The item was given a price of 10, but none of these versions carries it over.
        Assert.Equal(0, read.sellPrice);
    }

    [Fact]
    public void EquipmentOfFormerJobRemainsAllowedUnlessExcluded()
    {
        Tables.jobData.Fill(new JobElement { id = 1 }, new JobElement { id = 2, formerJobId = 1 },
            new JobElement { id = 12, formerJobId = 2 }, new JobElement { id = 13, formerJobId = 2 }, new JobElement { id = 22, formerJobId = 12 });
        var item = new ItemElement { equipJobIds = [1, 2], ignoreEquipJobIds = [13] };
        // Jobs 12 and 13 are added because they directly follow job 2, which is listed. Job 22
        // follows 12, which is not listed itself, so it is left out.
        Assert.Equal([1, 2, 12, 13], item.equipJobTreeIds);
        // Job 13 is in the tree but excluded by name, and 22 is not in the tree at all.
        Assert.Equal([true, false, false], new[] { 12, 13, 22 }.Select(item.CheckEquipJobAllTree));
    }

    [Fact]
    public void ItemDescriptionIncludesItsRestrictionsAndEffects()
    {
        // Each text becomes its own key in brackets, so the expected descriptions show which texts
        // were used and in what order.
        foreach (var key in (string[])["ItemDataUI1", "ItemDataUI10", "ItemDataUI11", "ItemDataUI13", "ItemDataUI17", "ItemDataUI18", "ItemDetailUI42", "ItemDetailUI104",
            "SlotBuffDataUI1", "SlotBuffDataUI2", "EquipMainUI3", "Common_RuneArms", "Common_AstraArms"])
            StringTable.SetStringTable(StringTable.GetDefined(key), $"[{key}]");
        StringTable.SetStringTable(StringTable.TableData.ItemDataUI3, "[up to {0}]");
        StringTable.SetStringTable(StringTable.TableData.Common_Join_Char, "+");
        SetConstants(["CrystalCaseLimitExtendMax", "50"], ["CrystalCaseDefaultSize", "10"]);
        Tables.slotBuffData.Fill(new SlotBuffElement { slot_buff_id = 3, buff_info_text = "ATK +1", isReflectedCrystalCase = true });

        // This item does not set isDeposit, so ItemDataUI1 appears. The later ones set it to 1 and
        // lack that line.
        Assert.Equal("Old.[ItemDataUI1]\n[ItemDataUI17]", new ItemElement { _jpDescription = "Old.", isAstra = true }.jpDescription);
        Assert.Equal("[ItemDataUI18]\n", new ItemElement { isDeposit = 1, defaultArousalCount = 1 }.jpDescription);
        // The number is the maximum minus the default size, 50 - 10 = 40.
        Assert.Equal("[up to 40]", new ItemElement { isDeposit = 1, itemKind = NewItemKind.USE, itemsubKind = NewItemSubKind.CRYSTALCASE_FRAME_EXPAND }.jpDescription);
        // The value 3 refers to the slot buff filled above, whose text is inserted. The arms type
        // 6 combines two flags, so both names appear, joined by the plus sign.
        Assert.Equal("Orb\n[ItemDetailUI42]:ATK +1[SlotBuffDataUI1]\n[ItemDetailUI104]:[EquipMainUI3] [Common_RuneArms]+[Common_AstraArms]\n[SlotBuffDataUI2]\n",
            new ItemElement
            {
                _jpDescription = "Orb", isDeposit = 1, generalValue1 = 3, installingArmsType = (ArmsType)6,
                itemKind = NewItemKind.USE, itemsubKind = NewItemSubKind.SLOT_ATTACH_WEAPON,
            }.jpDescription);
        var limited = new ItemElement { isDeposit = 1, startTime = new(2027, 1, 2) }.jpDescription;
        Assert.StartsWith("\n[ItemDataUI11]: ", limited);
        // There is no end time, so nothing follows the wave dash on that line. How the date itself
        // is written is not checked.
        Assert.EndsWith("～\n[ItemDataUI10]\n", limited);
    }

    [Theory]
    [InlineData(NewItemKind.USE, NewItemSubKind.SLOT_ATTACH_WEAPON, "isSlotAttachItem isEquipItem isUseItem isSulOrbCase")]
    [InlineData(NewItemKind.WEAPON, NewItemSubKind.BLUNT, "isWeapon isEquipItem isBlunt isTwoHandWeapon")]
    [InlineData(NewItemKind.ARMOR, NewItemSubKind.ACCESSORY, "isEquipItem isAccessory")]
    [InlineData(NewItemKind.AVATAR_ARMOR, NewItemSubKind.COMPOSITE_ALL, "isAvatar isEquipItem isCompositeArmor isDefaultPreview")]
    [InlineData(NewItemKind.ARMOR, NewItemSubKind.JEWEL, "isEquipItem isJewel")]
    [InlineData(NewItemKind.USE, NewItemSubKind.SETS_BOX, "isUseItem isMultiUseItem isFullMultiUseItem")]
    public void ItemTypePropertiesFollowFromItsKind(NewItemKind kind, NewItemSubKind subKind, string families)
    {
        // The expected names must be in this order, because they are filtered from this list.
        string[] asked = ["isWeapon", "isAvatar", "isSlotAttachItem", "isEquipItem", "isUseItem", "isBlunt", "isTwoHandWeapon", "isAccessory", "isCompositeArmor",
            "isJewel", "isPrev", "isDefaultPreview", "isMultiUseItem", "isFullMultiUseItem", "isSulOrbCase"];
        var item = new ItemElement { itemKind = kind, itemsubKind = subKind, maxStack = 1 };
        // The properties are read by name, so a name that ItemElement lacks causes an exception
        // instead of counting as false.
        Assert.Equal(families, string.Join(' ', asked.Where(family => (bool)typeof(ItemElement).GetProperty(family)!.GetValue(item)!)));
    }

    /// <summary>
    /// Writes a table record as an older version would have it. The number is split into hundreds
    /// and the rest, so 61 becomes 0 and 61.
    /// </summary>
    sealed class OldWriter(DataAbstract table, BinaryStreamWriter writer, int number) : RecordWriter(table, writer)
    {
        protected override DataAbstract.HeaderInfo layout => new(0, 1, number / 100, number % 100, []);

        /// <summary>
        /// Texts that the item leaves null are written as empty ones.
        /// </summary>
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? "", isLong, refersTo, name);
    }
}
