/*
 * Tests the text shown for an item: values compared with worn gear, upgrade bonuses, slots, random
 * bonuses, script effects and the countdown of a temporary element. Labels come from the string
 * table, which the constructor fills with short words. Some functions return their text, while
 * others pass it to a callback that the test uses to store it. The expected strings include colour
 * tags and line breaks, so a change of format shows up here.
 */
using static InventoryListResponsePacket;
using static ItemDescription;
using static ItemElement;
using static StringTable.TableData;

public class ItemDescriptionTests : ItemTest
{
    /// <summary>
    /// Both elements are shared by the tests and must stay unchanged.
    /// </summary>
    static readonly ItemElement Blade = new()
    {
        itemNo = 1, jpName = "Blade", itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, atkToPlayer = 9, matkToPlayer = 1,
        adjustHP = 10, upgHpUpVal = 2.5f, upgMaxLv = 5,
    };
    static readonly ItemElement Old = new() { itemNo = 2, itemKind = NewItemKind.WEAPON, atkToPlayer = 12, adjustHP = 10 };

    public ItemDescriptionTests()
    {
        foreach (var (key, text) in ((StringTable.TableData, string)[])
            [(StatusMainUI17, "ATK"), (StatusMainUI18, "MATK"), (StatusStrUI1, "HP"), (ItemDetailUI51, "Slot "),
                (ParamName_STR_Short, "STR"), (ParamName_DEX_Short, "DEX"), (StatusMainUI41, "Sum "),
                (CorrectionEffectUI43, "Slowness"), (ConditionCaseUI11, "Stun"), (ElementCaseUI11, "Fire")])
            StringTable.SetStringTable(key, text);
    }

    static string WeaponText(int attack, int level, ItemInfoWeaponResponsePacket? other)
    {
        var text = "";
        // Without worn data both the item and its packet are passed as null, which turns the
        // comparison off. The text is returned at once, so the callback has to run during the
        // call.
        SetWeaponDescImpl(desc => text = desc.desc, new() { inAtkToPlayer = attack, inMatkToPlayer = 1, inUpgradeCount = level }, Blade,
            other is null ? null : Old, other, 0, false);
        return text;
    }

    [Theory]
    [InlineData(9, 12, "ATK:<color=red>9 (-3)</color>\n")]
    [InlineData(14, 12, "ATK:<color=aqua>14 (+2)</color>\n")]
    [InlineData(12, 12, "ATK:12\n")]
    public void ItemDescriptionComparesValuesWithWornItem(int attack, int worn, string line) =>
        Assert.Contains(line, WeaponText(attack, 1, new() { inAtkToPlayer = worn, inUpgradeCount = 1 }));

    [Fact]
    public void EachItemLevelAddsItsBonusToDescription()
    {
        var text = WeaponText(9, 3, null);
        // Level 1 adds nothing, so level 3 gives 10 + 2 x 2.5 = 15.
        Assert.Contains("HP:15\n", text);
        Assert.Contains("ATK:9\n", text);
        // The magic attack of 1 is too small to get a line.
        Assert.DoesNotContain("MATK", text);
    }

    [Fact]
    public void EmptySlotsAreNotNumberedInDescription()
    {
        SetItems(new ItemElement { itemNo = 5, jpName = "Ruby" }, new ItemElement { itemNo = 6, jpName = "Opal" });
        // The empty middle slot takes no number, so Opal becomes slot 2 rather than 3.
        Assert.Equal("Slot 1:Ruby\nSlot 2:Opal", SetSlotDataDesc([5, 0, 6], [1, 0, 2], null));
    }

    [Fact]
    public void RandomItemBonusesAreListedWithTotal() => Assert.Equal(
        "<color=yellow>STR:+5</color>\n<color=yellow>DEX:-2</color>\n<color=yellow>Slowness:+2.50%</color>\n<color=lime>Sum +3</color>",
        SetRandomStatusDesc(
        [
            new() { status_type = RandomStatusType.STATUS_TYPE_STR, status_value = 5 }, new() { status_type = RandomStatusType.STATUS_TYPE_DEX, status_value = -2 },
            new() { status_type = RandomStatusType.STATUS_TYPE_MVSPD_DOWN_RESIST, status_value = 250 },
        ], isTotal: true));

    /// <summary>
    /// Commands are separated by semicolons and take element, level and rate, where 0.05 means 5%.
    /// One with a bad number is skipped and the rest kept, but one with a missing argument empties
    /// the whole text. Element 7 gives no text.
    /// </summary>
    [Theory]
    [InlineData("upProperElementUpRate 1 3 0.05", "Fire ★3 :5.00%")]
    [InlineData("upProperElementUpRate 1 3 0.05;upProperElementUpRate 1 x 0.05", "Fire ★3 :5.00%")]
    [InlineData("upProperElementUpRate 1 3 0.05;upProperElementUpRate 1 3", "")]
    [InlineData("upProperElementUpRate 7 3 0.05", "")]
    public void ItemScriptDescribesElementBonusInCase(string script, string text) => Assert.Equal(text, CreateHiElementEffectsText(script));

    /// <summary>
    /// Here the number is already a percentage, unlike the element rate above. Unknown commands are
    /// skipped.
    /// </summary>
    [Theory]
    [InlineData("resist_stunrate 12.5;resist_nobodyknows 3", "Stun :+12.50%")]
    [InlineData("resist_stunrate -1;resist_stunrate", "")]
    public void ItemScriptDescribesStatusResistanceInCase(string script, string text) => Assert.Equal(text, CreateResistEffectsText(script));

    [Fact]
    public void TemporaryElementShowsCountdownAndEnds()
    {
        var info = new ItemDescInfo
        {
            desc = "Blade\n", attribute = (ElementType)21, defaultAttribute = ElementType.Fire1,
            attRemainTime = TimeSpan.FromSeconds(90),
        };
        var time = 0f;
        var text = "";
        // Both info and time go in by reference, so one call's changes carry over to the next. At
        // time 0 all 90 seconds remain; only hours and minutes are compared.
        ItemTimeUpdate(ref info, ref time, shown => text = shown);
        Assert.Contains("0:01:", text);
        // At 91 the 90 seconds are over: the countdown shows zero once and the element falls back
        // to its default. The next call then shows the plain description.
        time = 91;
        ItemTimeUpdate(ref info, ref time, shown => text = shown);
        Assert.Contains("0:00:00", text);
        Assert.Equal(ElementType.Fire1, info.attribute);
        ItemTimeUpdate(ref info, ref time, shown => text = shown);
        Assert.Equal("Blade\n", text);
    }
}
