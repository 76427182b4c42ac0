/*
 * Checks how an item's element is found and how its number is turned into type, level, icon, frame
 * and color. An element can come from the item's script, from a table of fixed elements or from an
 * inserted stone; the last two lead through a buff whose effect value is the element number. The
 * tables filled here cover one item for each source and one plain item.
 */
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Tests of the same collection do not run in parallel, which matters because the tables are shared
/// through one global instance.
/// </summary>
[Collection("engine")]
public sealed class ElementTests : IDisposable
{
    const int Plain = 1, Scripted = 2, Fixed = 3, Gem = 5001;

    public ElementTests()
    {
        var tables = GlobalResources.instance;
        // The stone's general value 70 is a buff number, and buff 70 gives element 105. In the
        // same way the fixed item leads to buff 71 and element 36.
        tables.itemData.Fill(
            new ItemElement { itemNo = Plain },
            new ItemElement { itemNo = Scripted, script = "addHp 10;upProperElementResistRate 2 0" },
            new ItemElement { itemNo = Fixed, script = "addHp 10" },
            new ItemElement { itemNo = Gem, generalValue1 = 70 });
        tables.buffExData.Fill(new BuffExElement { id = 70, effect_value = 105 }, new BuffExElement { id = 71, effect_value = 36 });
        tables.itemElementFixEquipData.Fill(new ItemElementFixEquipElement { item_no = Fixed, buff_id = 71 });
    }

    public void Dispose()
    {
        GlobalResources.instance.itemData.Clear();
        GlobalResources.instance.buffExData.Clear();
        GlobalResources.instance.itemElementFixEquipData.Clear();
    }

    /// <summary>
    /// The second argument adds ten per level: "3 2" gives 23, and a missing level counts as 0. A
    /// command without arguments is passed over, so the next element command in the script decides.
    /// </summary>
    [Theory]
    [InlineData("upProperElementUpRate 3 2", 23)]
    [InlineData("upProperElementUpRate 3", 3)]
    [InlineData("upProperElementUpRate", 0)]
    [InlineData("upProperElementUpRate;addHp 1;upProperElementResistRate 2 0", 2)]
    [InlineData("", 0)]
    public void ItemScriptDeterminesElement(string script, int element) => Assert.Equal((ElementType)element, CommonUtilBase.GetElementType(script));

    /// <summary>
    /// An element from the script or the fixed table hides the stone: the scripted item keeps 2 and
    /// the plain frame, although a stone is inserted. Only the stone's element changes the frame.
    /// </summary>
    [Theory]
    [InlineData(Plain, 0, 0, HiElementType.None, "waku")]
    [InlineData(Plain, Gem, 105, HiElementType.None, "skill_waku_Light")]
    [InlineData(Scripted, Gem, 2, HiElementType.Defense, "waku")]
    [InlineData(Fixed, 0, 36, HiElementType.Both, "waku")]
    public void FixedItemElementTakesPriorityOverElementStone(int item, int gem, int element, HiElementType side, string frame)
    {
        var bag = new Bag { itemNo = item, _originElement = gem };
        Assert.Equal(((ElementType)element, side, frame),
            (CommonUtilBase.GetElementType(bag), CommonUtilBase.CheckResistHightElement(bag.itemElement!), CommonUtilBase.GetElementIconFrame(bag)));
    }

    /// <summary>
    /// The last digit is the type and the tens plus one are the level: 105 gives type 5 and level
    /// 11. Zero, 7 and negative numbers have no icon and the white color.
    /// </summary>
    [Theory]
    [InlineData(36, 6, 4, "element_6")]
    [InlineData(105, 5, 11, "element_f_5")]
    [InlineData(0, 0, 1, "")]
    [InlineData(7, 7, 1, "")]
    [InlineData(-3, -3, 1, "")]
    public void ElementIdGivesTypeLevelAndIcon(int element, int kind, int level, string icon)
    {
        var type = (ElementType)element;
        Assert.Equal((kind, level, icon), (CommonUtilBase.GetElementLevel1(type), CommonUtilBase.GetElementLevel(type), CommonUtilBase.GetElementIconName(type)));
        Assert.Equal(icon == "", CommonUtilBase.GetElementDamageColor(type, true) == Color.White);
    }

    [Fact]
    public void ItemNumberIsNotTreatedAsElementNumber()
    {
        // A plain integer is taken as an item number. Item 5001 leads to element 105, while 36
        // matches no item and gives no icon, although it is a valid element number.
        Assert.Equal("element_f_5", CommonUtilBase.GetElementIconName(Gem));
        Assert.Equal("", CommonUtilBase.GetElementIconName(36));
        Assert.Equal(new Color(0.5f, 0.2f, 0.5f), CommonUtilBase.GetAstraElementColor(new() { itemNo = Fixed }));
        Assert.Equal("skill_waku_Light", CommonUtilBase.GetElementIconFrameForElementGranr(new() { itemNo = Gem }));
    }
}
