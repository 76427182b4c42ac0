using System.Globalization;
using System.Text.RegularExpressions;
using static InventoryListResponsePacket.RandomStatusType;
using static InventoryListResponsePacket;

// Status bonuses by which lists of items can be sorted: an item's random bonuses, and those of the beads (soul gems) in its slots.
public static partial class SortFilterUtil
{
    const string GemMark = "Passive_Only";

    [GeneratedRegex("[^0-9-]")]
    static partial Regex NoDigit { get; }

    // Beads (soul gems) raise only the five base values, such as strength.
    static (RandomStatusType Status, string? Gem) StatusOf(SortKind kind) => kind switch
    {
        SortKind.MinAtk => (STATUS_TYPE_MIN_ATK, null),
        SortKind.MaxAtk => (STATUS_TYPE_MAX_ATK, null),
        SortKind.MinMatk => (STATUS_TYPE_MIN_MATK, null),
        SortKind.MaxMatk => (STATUS_TYPE_MAX_MATK, null),
        SortKind.Def => (STATUS_TYPE_DEF, null),
        SortKind.Add_Def => (STATUS_TYPE_ADD_DEF, null),
        SortKind.Mdef => (STATUS_TYPE_MDEF, null),
        SortKind.Add_Mdef => (STATUS_TYPE_ADD_MDEF, null),
        SortKind.Str => (STATUS_TYPE_STR, "upStr"),
        SortKind.Vit => (STATUS_TYPE_VIT, "upVit"),
        SortKind.Int => (STATUS_TYPE_INT, "upInt"),
        SortKind.Men => (STATUS_TYPE_MEN, "upMen"),
        SortKind.Dex => (STATUS_TYPE_DEX, "upDex"),
        SortKind.HP => (STATUS_TYPE_HP, null),
        _ => (STATUS_TYPE_SP, null),
    };

    public static int StatusValue(ref Bag item, SortKind kind)
    {
        var (own, ofGems) = StatusValues(ref item, kind);
        return own + ofGems;
    }

    /// <summary>Bonus of the item itself, and bonus of the beads (soul gems) in its slots.</summary>
    public static (int own, int ofGems) StatusValues(ref Bag item, SortKind kind)
    {
        var (status, gem) = StatusOf(kind);
        return (RandomValue(ref item, status), gem is null ? 0 : GemValue(item, gem));
    }

    static int RandomValue(ref Bag item, RandomStatusType type)
    {
        if (item.additional_status_array is not { Length: > 0 } statuses)
            return 0;
        var rate = item.itemElement is { isRuneFlg: true } rune ? item.tables.crystalCaseStatusAdd.Find(rune.itemLv)?.addRate ?? 1 : 1;
        return (int)MathF.Ceiling(statuses.Sum(status => status.status_type == type ? status.status_value : 0) * rate);
    }

    /// <summary>Beads (soul gems) in a rune that have an effect in the rune case.</summary>
    public static IEnumerable<ItemElement> CountingGems(Bag item) => (item.slot_item_no ?? []).Select(no => item.tables.itemData.Find(no)).OfType<ItemElement>()
        .Where(gem => gem.script.Contains(GemMark, StringComparison.Ordinal)
            && item.tables.slotBuffData.Find(gem.generalValue1) is { isOverlap: true, isReflectedCrystalCase: true });

    /// <summary>Factor by which a rune multiplies the bonuses of its beads (soul gems).</summary>
    public static float GemRate(Bag item) => item.itemElement is { } kind
        && item.tables.crystalCaseSoulGemStatusAddData.Find(kind.itemLv) is { } byRank
        && item.tables.crystalCaseSoulGemEqLvStatusAddData.Find(kind.equipLv) is { } byLevel
        ? (item.tables.crystalCaseSoulGemBuildLvStatusAddData.Find(item.upgrade_count)?.addRate ?? 1) * (byRank.addRate * byLevel.addRate) : 0;

    static int GemValue(Bag item, string key)
    {
        var rate = GemRate(item);
        return (int)MathF.Ceiling(CountingGems(item).Sum(gem => Gains(gem.script, key).Sum(gain => rate * gain)));
    }

    static IEnumerable<int> Gains(string script, string key) => script.Replace(GemMark + ";", "").Split(';')
        .Where(part => part.Contains(key, StringComparison.Ordinal))
        .Select(part => int.TryParse(NoDigit.Replace(part, ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var gain) ? gain : 0)
        .Where(gain => gain > 0);
}
