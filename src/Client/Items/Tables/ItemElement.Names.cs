using static StringTable.TableData;

public partial class ItemElement
{
    static readonly StringTable.TableData[][] Characteristics =
    [
        [], [DamageTypePhysics], [DamageTypeMagic], [DamageTypeHeal], [DamageTypePhysics, DamageTypeMagic], [DamageTypePhysics, DamageTypeHeal],
        [DamageTypeMagic, DamageTypeHeal], [DamageTypePhysics, DamageTypeMagic, DamageTypeHeal],
    ];

    string? _fullName;

    /// <summary>Name that is shown to players. Names in older tables do not contain the rank, so it is added.</summary>
    public string fullName => _fullName ??= isFullItemName && tables.itemData.buildVersion <= 49
        ? StringTable.GetStringTable(Common_ItemFullNameFormat, jpName, itemLv)
        : jpName;

    public bool isFullItemName => itemLv != 0 && (isWeapon || isArmor || isPet);
    public bool isShowItemLevelIcon => isFullItemName;

    /// <summary>Text by which lists are sorted alphabetically.</summary>
    public string furigana => StringTable.uiLanguageType == LanguageType.Japanese && _furigana.Length > 0 ? _furigana : jpName;

    public string JpNameWithColor => fixing_owner_flg ? $"<color=lime>{jpName}</color>" : jpName;

    /// <summary>Names of the purposes for which a weapon is suitable.</summary>
    public string characteristicTypeName => characteristicType > 0 && characteristicType < Characteristics.Length
        ? string.Join('/', Characteristics[characteristicType].Select(StringTable.GetStringTable))
        : "-";
}
