using static StringTable.TableData;

// Weapons and jobs that can use a skill, and the skill's description for the player.
public partial class SkillItemElement
{
    static readonly byte[] LeftWeaponCategories = [1, 2, 4, 5, 6, 14, 18, 19, 52];

    static readonly StringTable.TableData[] DamageTypes = [DamageTypePhysics, DamageTypeMagic, DamageTypeHeal];
    static readonly StringTable.TableData[] RangeTypes = [RangeTypeMelee, RangeTypeMidrange, RangeTypeRanged];

    static readonly StringTable.TableData[] elements =
        [ElementTypeUI1, ElementTypeUI2, ElementTypeUI3, ElementTypeUI4, ElementTypeUI5, ElementTypeUI6, ElementTypeUI7, ElementTypeUI1];

    /// <summary>Types of weapons for the left hand, one of which is required; empty if any is allowed.</summary>
    public byte[] needWeaponsLeft => field ??= [.. LeftWeaponCategories.Where((_, i) => leftWeapons[i])];

    public bool isShowDetailParams => trigger == SkillTrigger.ACTIVE && !IsDashSkill;

    public string damageTypeName => Name(DamageTypes, damageType);
    public string rangeTypeName => Name(RangeTypes, rangeType);

    public string elementTypeName => elementTypes.Length == 0 ? "-"
        : string.Concat(elementTypes.Where(element => element < elements.Length).Select(element => StringTable.GetStringTable(elements[element])));

    /// <summary>Names of the weapon types for the right hand, one of which is required.</summary>
    public string weaponNames => StringTable.Enumerate(usedWeapons.Select((isUsed, i) => isUsed == 1 ? tables.weaponCategoryData.Find(i + 1, 0)?.weaponCategoryName : null)
        .OfType<string>());

    /// <summary>Whether the skill can be used with these weapons. Returns false for unknown weapons and unknown pairs.</summary>
    public bool IsUsedSkill(int right, int dual, int left) =>
        (usedWeapons.ElementAtOrDefault(right - 1) == 1 || usedDualType.ElementAtOrDefault(dual) == 1)
        && (needWeaponsLeft.Length == 0 || needWeaponsLeft.Contains((byte)left));

    /// <summary>Whether a job can learn the skill.</summary>
    public bool CheckFeature(int jobNo) =>
        learnJobNos.Length == 0 || tables.jobData.FindByJobID(jobNo) is { } job && learnJobNos.Contains(job.id);

    static string Name(StringTable.TableData[] names, byte kind) => kind >= 1 && kind <= names.Length ? StringTable.GetStringTable(names[kind - 1]) : "-";
}
