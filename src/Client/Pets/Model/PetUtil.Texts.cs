using System.Collections;
using Info = PetGetStatusEffectResponse.Info;
using static StringTable.TableData;

namespace Morvik.Util;

// Texts about pets, for use in windows.
public static partial class PetUtil
{
    static readonly StringTable.TableData[] StatusLabels = [StatusMainUI12, StatusMainUI13, StatusMainUI14, StatusMainUI15, StatusMainUI16, StatusStrUI1, StatusStrUI2];

    /// <summary>Names of the attributes that a pet can raise, always in the same order.</summary>
    public static string[] GetStatusTexts() => Array.ConvertAll(StatusLabels, StringTable.GetStringTable);

    public static int[] GetStatusValues(Info info) => [info.add_str, info.add_int, info.add_vit, info.add_men, info.add_dex, info.add_hp, info.add_sp];

    /// <summary>Returns the bonuses of a pet as text, on one line or on several.</summary>
    public static string GetPetStatusWording(Info info, bool lineFeed) =>
        $"<color=yellow>{string.Concat(StatusLines(info).Select(line => $"{line} {(lineFeed ? "\n" : "")}"))}</color>";

    /// <summary>Returns the bonuses that differ between two states of a pet, with the values before and after.</summary>
    public static string GetChangeValueStatusText(Info info1, Info info2)
    {
        var labels = GetStatusTexts();
        var before = GetStatusValues(info1);
        var after = GetStatusValues(info2);
        return string.Concat(Enumerable.Range(0, labels.Length).Where(i => before[i] != after[i])
            .Select(i => $"<color=yellow>{labels[i]}:{before[i]}</color>→<color=#00ff00>{after[i]}</color>\n"));
    }

    /// <summary>Returns the complete description of one of the player's pets.</summary>
    public static string GetPetStatusFullWording(PetData pet, Info? info = null)
    {
        if (pet.petsElement is not { } kind)
            return "";
        List<string> lines = [kind.pet_name, LevelText(pet, kind), ""];
        if (info is { } values)
            lines.Add(GetPetStatusWording(values, true));
        lines.Add(kind.pet_desc);
        AddPurpose(lines, kind);
        if (pet.IsOutWithSomebody)
            lines.Add($"\n<color=#77FF77>{StringTable.GetStringTable(PetManageUI30)}\n{Names(pet.taking_character_name)}\n</color>");
        if (pet.crystal_flg)
            lines.Add($"\n{StringTable.GetStringTable(PetBoxUI25)}\n<color=yellow>{Names(pet.crystal_character_name)}</color>");
        return string.Join('\n', lines) + "\n";
    }

    /// <summary>Requests a pet's bonuses from the server, then calls back with the pet's complete description.</summary>
    public static IEnumerator GetPetStatusFullWording(Action<string> callBack, PetData pet)
    {
        var info = new Info();
        yield return GetPetStatusEffectTask(values => info = values, pet);
        callBack(GetPetStatusFullWording(pet, info));
    }

    /// <summary>Returns the description of a kind of pet, with its bonuses at a certain level.</summary>
    public static string GetPetStatusEffect(PetsElement? targetElement, int calcLevel) =>
        targetElement is null ? "" : GetPetStatusEffect(targetElement, targetElement.StatusAt(calcLevel));

    public static string GetPetStatusEffect(PetsElement? targetElement, Info info)
    {
        if (targetElement is null)
            return "";
        List<string> lines = ["Lv1 0%"];
        if (StatusLines(info).ToArray() is { Length: > 0 } gains)
            lines.AddRange(["", .. gains]);
        lines.AddRange(["", targetElement.pet_desc, StringTable.GetStringTable(targetElement.canConvertCrystal ? PetBoxUI33 : PetBoxUI27)]);
        return string.Join('\n', lines) + "\n";
    }

    /// <summary>Returns the description of a pet for the equipment window.</summary>
    public static string CreatePetDesc(PetData petBoxInfo)
    {
        if (petBoxInfo.petsElement is not { } kind)
            return StringTable.GetStringTable(Common_Empty_Message);
        List<string> lines = [kind.pet_name, LevelText(petBoxInfo, kind)];
        if (kind.caseCapacitySize > 1)
            lines.Add($"{StringTable.GetStringTable(ItemDetailUI106)}:{kind.caseCapacitySize}");
        lines.AddRange(["", ItemDescription.SetRandomStatusDesc(ConvertPetStatusToRandomStatus(kind, petBoxInfo.st_lv), isTotal: false), ""]);
        if (petBoxInfo is { pet_uid: > 0, taking_mode: > 0 })
            AddNames(IntegrateEquipUI16, petBoxInfo.taking_character_name);
        if (petBoxInfo is { pet_uid: > 0, crystal_flg: true })
            AddNames(IntegrateEquipUI17, petBoxInfo.crystal_character_name);
        lines.Add(kind.pet_desc);
        AddPurpose(lines, kind);
        if (petBoxInfo.taking_mode > 0)
            lines.AddRange(["", StringTable.GetStringTable(IntegrateEquipUI15)]);
        return string.Join('\n', lines);

        void AddNames(StringTable.TableData title, string[] names)
        {
            if (names is { Length: > 0 })
                lines.AddRange([StringTable.GetStringTable(title), .. names.Select(name => $"<color=yellow>{Markup.Escape(name)}</color>"), ""]);
        }
    }

    static IEnumerable<string> StatusLines(Info info) =>
        GetStatusTexts().Zip(GetStatusValues(info)).Where(status => status.Second != 0).Select(status => $"{status.First}:{status.Second}");

    static string LevelText(PetData pet, PetsElement kind) => LevelOf(kind, pet.st_lv + 1) is null ? $"Lv{pet.st_lv}" : $"Lv{pet.st_lv} {GetLvPer(pet)}%";

    static void AddPurpose(List<string> lines, PetsElement kind)
    {
        if (!kind.canConvertCrystal)
            lines.Add(StringTable.GetStringTable(PetBoxUI27));
        if (GlobalResources.instance.constData.enableAvatarPet)
            lines.Add(StringTable.GetStringTable(kind.isAvatar ? PetBoxUI34 : PetBoxUI35));
    }

    static string Names(string[]? names) => string.Join('\n', (names ?? []).Select(Markup.Escape));
}
