/*
 * Builds the value lines for weapons and armour and colours them by comparison with another item.
 * AddWeaponParams and AddArmorParams take a value from the server's response if there is one, and
 * otherwise from the ItemElement. Most lines then pass through Compared, which adds the colour and
 * the difference. Text collects in two strings passed by reference: desc holds the full lines, and
 * param a short summary of the item's main values. Lines appear in the order of the calls, so
 * moving a call moves its line.
 */
using SystemExtension.GameNumber;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Values of equipment. Their colours show the comparison with another item.
public static partial class ItemDescription
{
    /// <summary>Adds a line for a value, unless it is 0 for both items.</summary>
    public static void SetNormalParam(int select, int compare, string label, bool isDigit, bool isShrink, ref string desc, ref string param)
    {
        // The length before the call marks where the new text starts, so param receives exactly
        // the line that was added to desc. If both values are 0, desc does not grow and the slice
        // is empty.
        var before = desc.Length;
        SetNormalParam(select, compare, label, isDigit, isShrink, ref desc);
        param += desc[before..];
    }

    public static void SetNormalParam(int select, int compare, string label, bool isDigit, bool isShrink, ref string desc)
    {
        // A value of 0 still gets a line if the other item has one: select 0 and compare 5 end in
        // "(-5)", so the player sees the loss. TrimEnd removes trailing white space from the
        // number, which leaves one space before the bracket.
        if (select != 0 || compare != 0)
            desc += $"{label}{Compared(select, compare, select.NumberText(isDigit, isShrink, false).TrimEnd())}\n";
    }

    /// <summary>Adds the status bonuses that equipment gives its owner. They increase with every upgrade level.</summary>
    public static void SetAddStatusDesc(ItemElement item, ItemElement? compare, int lv, int compareLv, ref string desc)
    {
        var own = Bonuses(item, lv);
        // Without a compared item, the item is compared with itself and compareLv is ignored. The
        // differences are then 0 and no brackets appear, whereas an array of zeros would present
        // each bonus as a gain.
        var other = compare is null ? Bonuses(item, lv) : Bonuses(compare, compareLv);
        // The names are paired by index with the array that Bonuses returns, so both must keep the
        // same order and length. A new bonus has to be added at the same position in both.
        StringTable.TableData[] names = [StatusStrUI1, StatusStrUI2, StatusMainUI12, StatusMainUI14, StatusMainUI13, StatusMainUI15, StatusMainUI16];
        for (var i = 0; i < names.Length; i++)
            SetNormalParam(own[i], other[i], Label(names[i]), true, false, ref desc);

        static int[] Bonuses(ItemElement item, int level)
        {
            // Levels below 1 count as 1. The level affects just hp and sp here; the five adjust
            // values are read from the item unchanged.
            var (hp, sp) = CommonUtil.CalcLifeParam(item, Math.Max(level, 1));
            return [hp, sp, item.adjustSTR, item.adjustVIT, item.adjustINT, item.adjustMEN, item.adjustDEX];
        }
    }

    // An attack value of 1 means that the weapon does not have this type of attack. It is shown only if the compared weapon has one.
    static void AddWeaponParams(ref EQItemDesc result, ItemElement item, ItemElement? compare,
        ItemInfoWeaponResponsePacket? info, ItemInfoWeaponResponsePacket? other, bool isAbilityDown)
    {
        // If other is null, the response value is compared with the item's own base value: a
        // response of 120 for a base of 100 shows "(+20)". If info is null as well, both sides are
        // equal and there is no difference.
        foreach (var (value, compared, name) in ((int, int, StringTable.TableData)[])
            [(info?.inAtkToPlayer ?? item.atkToPlayer, other?.inAtkToPlayer ?? item.atkToPlayer, StatusMainUI17),
                (info?.inMatkToPlayer ?? item.matkToPlayer, other?.inMatkToPlayer ?? item.matkToPlayer, StatusMainUI18)])
        {
            // Attack values of 0 and 1 both count as no attack. With a value of 1 and a compared
            // value of 50 the line stays in desc and ends in "(-49)", but the next condition keeps
            // it out of param.
            if (value < 2 && compared < 2)
                continue;
            result.desc += $"{Label(name)}{Compared(value, compared, value.AtkText())}\n";
            if (value > 1)
                result.param += SetColorTag(isAbilityDown ? ColorTag.red : ColorTag.white, Label(name) + value.AtkText()) + " ";
        }
        // The base defences are compared with the item itself if there is no other item, so they
        // show no difference.
        var worn = compare ?? item;
        SetNormalParam(item.defToPlayer, worn.defToPlayer, Label(StatusMainUI19), true, true, ref result.desc);
        SetNormalParam(item.addDefToPlayer, compare?.addDefToPlayer ?? 0, Label(ItemDetailUI78), true, true, ref result.desc);
        SetNormalParam(item.mdefToPlayer, worn.mdefToPlayer, Label(StatusMainUI20), true, true, ref result.desc);
        SetNormalParam(item.addMdefToPlayer, compare?.addMdefToPlayer ?? 0, Label(ItemDetailUI79), true, true, ref result.desc);
    }

    /// <summary>
    /// The worn item is read without a null check, so a caller with nothing to compare still has to
    /// pass an item. Passing the item itself makes the values read from worn equal.
    /// </summary>
    static void AddArmorParams(ref EQItemDesc result, ItemElement item, ItemElement worn,
        ItemInfoClothingResponsePacket? info, ItemInfoClothingResponsePacket? other, bool isAbilityDown)
    {
        if (item.itemsubKind != SHIELD)
        {
            AddRange(ref result.desc, StatusMainUI17, (item.atkToPlayer, item.atkToMob), (worn.atkToPlayer, worn.atkToMob));
            AddRange(ref result.desc, StatusMainUI18, (item.matkToPlayer, item.matkToMob), (worn.matkToPlayer, worn.matkToMob));
        }
        AddDefence(ref result, StatusMainUI19, info?.inDefToPlayer ?? item.defToPlayer, other?.inDefToPlayer ?? item.defToPlayer);
        SetNormalParam(item.addDefToPlayer, worn.addDefToPlayer, Label(ItemDetailUI78), true, true, ref result.desc);
        AddDefence(ref result, StatusMainUI20, info?.inMdefToPlayer ?? item.mdefToPlayer, other?.inMdefToPlayer ?? item.mdefToPlayer);
        SetNormalParam(item.addMdefToPlayer, worn.addMdefToPlayer, Label(ItemDetailUI79), true, true, ref result.desc);

        // A value of 0 against a compared 30 gives a desc line ending in "(-30)" and adds nothing
        // to param. The summary has no difference, and its colour depends on isAbilityDown instead
        // of the comparison.
        void AddDefence(ref EQItemDesc result, StringTable.TableData name, int value, int compared)
        {
            if (value == 0 && compared == 0)
                return;
            result.desc += $"{Label(name)}{Compared(value, compared, value.DefText())}\n";
            if (value != 0)
                result.param += SetColorTag(isAbilityDown ? ColorTag.red : ColorTag.white, $"{Label(name)}{value}") + "\n";
        }
    }

    // Armour rarely increases an attack value. If it does, minimum and maximum are shown separately where they differ.
    static void AddRange(ref string desc, StringTable.TableData name, (int Low, int High) value, (int Low, int High) worn)
    {
        if (value == (0, 0) && worn == (0, 0))
            return;
        var low = End(value.Low, worn.Low);
        var high = End(value.High, worn.High);
        // The finished strings are compared, including their colour tags. Values (5, 5) against
        // (0, 0) give a single "+5", and (5, 8) against (0, 0) give both ends. Equal numbers in
        // different colours would also be written as two ends.
        desc += $"{Label(name)}{(low == high ? low : $"{low}～{high}")}\n";

        static string End(int value, int worn) => SetColorTag(GetCompareParamColor(value, worn), $"+{Math.Max(value, worn)}");
    }

    // Writes the difference as a number as well, because not all players can distinguish the colours.
    static string Compared(int value, int compared, string text) =>
        SetColorTag(GetCompareParamColor(value, compared), value == compared ? text : $"{text} ({value - compared:+#,0;-#,0})");

    static string Label(StringTable.TableData key) => Text(key) + ":";

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
