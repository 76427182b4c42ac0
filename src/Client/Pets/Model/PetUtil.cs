using System.Collections;
using Info = PetGetStatusEffectResponse.Info;
using static InventoryListResponsePacket.RandomStatusType;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace Morvik.Util;

/// <summary>Rules and calculations about pets that windows use.</summary>
public static partial class PetUtil
{
    public enum SortType { Default, Name, LvAscending, LvDescending, RarelityAscending, RarelityDescending, HP, SP, STR, INT, VIT, MEN, DEX }

    /// <summary>Criteria by which players can sort their pets.</summary>
    public static readonly SortType[] OwnedSorts = Enum.GetValues<SortType>()[1..];

    static readonly StringTable.TableData[] SortNames =
        [SortName1, SortName2, SortName3, SortName4, SortName9, SortName10, StatusStrUI1, StatusStrUI2, StatusMainUI12, StatusMainUI13,
            StatusMainUI14, StatusMainUI15, StatusMainUI16];

    static int ownNo => PlayerController.inst.Exists() ? PlayerController.inst.playerNo : 0;

    public static string SortTypeToName(SortType type) =>
        Enum.IsDefined(type) ? StringTable.GetStringTable(SortNames.ElementAtOrDefault((int)type)) : "";

    public static string[] SortTypeToNames(SortType[] types) => Array.ConvertAll(types, SortTypeToName);

    /// <summary>Returns the table row for a kind of pet; null if the ID is unknown.</summary>
    public static PetsElement? GetPetsElement(int petNo) => GlobalResources.instance.petsData.Find(petNo);

    /// <summary>Returns how much of the experience for the next level the pet already has, in whole percent.</summary>
    public static int GetLvPer(PetData pet)
    {
        if (pet.petsElement is not { } kind || LevelOf(kind, pet.st_lv) is not { } now || LevelOf(kind, pet.st_lv + 1) is not { } next)
            return 0;
        return (int)((float)pet.st_exp / (next.total_exp - now.total_exp) * 100);
    }

    public static long GetExpToMax(PetsElement element, int level, int exp) => element.ExpToMax(level, exp);

    /// <summary>
    /// Calls back with three values for a pet that gains more experience: the level it reaches, the experience still missing to the next
    /// level, and the total experience between these two levels.
    /// </summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> callback, PetData pet, long addExp)
    {
        var (level, rest, span) = pet.petsElement?.LevelAfter(pet.st_lv, pet.st_exp, addExp) ?? (pet.st_lv, 0, 0);
        callback(level, rest, span);
    }

    public static Info LocalCalcStatus(PetsElement element, int level) => element.StatusAt(level);

    /// <summary>Requests the bonuses of a pet from the server.</summary>
    public static IEnumerator GetPetStatusEffectTask(Action<Info>? onLoad, PetData pet)
    {
        yield return pet.pet_uid > 0 ? CommonApi.PetGetStatusEffectStart(Take, pet.pet_uid) : CommonApi.PetGetStatusEffectStart(Take, pet.pet_no, pet.st_lv);

        void Take(Info? info)
        {
            if (info is { } values)
                onLoad?.Invoke(values);
        }
    }

    /// <summary>Whether the pet can be sold. It must not be locked or accompany a character.</summary>
    public static bool CheckIfCanConsamed(PetData data) => CheckIfCanCrystalize(data) && !data.lock_flg;

    /// <summary>Whether the pet accompanies no character.</summary>
    public static bool CheckIfCanCrystalize(PetData data) => data.taking_mode == 0 && !data.IsOutWithSomebody;

    /// <summary>Whether the pet can evolve. It needs a next form, and must not accompany another character.</summary>
    public static bool CheckEvolution(PetData data) => data.petsElement is { } kind && (data.taking_mode == 0 || data.IsTakenBy(ownNo))
        && GlobalResources.instance.petsData.FindNextRankPet(kind) is not null;

    /// <summary>Converts a pet's bonuses into the format that items use for their additional attributes.</summary>
    public static AdditionalStatus_New[] ConvertPetStatusToRandomStatus(PetsElement element, int level)
    {
        var info = element.StatusAt(level);
        (RandomStatusType kind, int value, float rate)[] all =
        [
            (STATUS_TYPE_HP, info.add_hp, element.up_rate_hp), (STATUS_TYPE_SP, info.add_sp, element.up_rate_sp), (STATUS_TYPE_STR, info.add_str, element.up_rate_str),
            (STATUS_TYPE_INT, info.add_int, element.up_rate_int), (STATUS_TYPE_VIT, info.add_vit, element.up_rate_vit),
            (STATUS_TYPE_MEN, info.add_men, element.up_rate_men), (STATUS_TYPE_DEX, info.add_dex, element.up_rate_dex),
        ];
        return [.. all.Where(status => status.rate != 0).Select(status => new AdditionalStatus_New { status_type = status.kind, status_value = status.value })];
    }

    /// <summary>Creates an item that represents a pet in lists of items.</summary>
    public static Bag? CreateFakePetItem(PetData pet) => pet.petsElement is not { } kind ? null : AsItem(pet, kind) with
    {
        dummySortId = pet.crystal_flg || pet.taking_mode != 0 ? 1 : 0,
        dummyItemElement = new()
        {
            itemKind = ItemElement.NewItemKind.USE, itemsubKind = ItemElement.NewItemSubKind.PET_ITEM, jpName = kind.pet_name, itemLv = kind.rank,
            sellPrice = kind.sell_price, iconPath = kind.icon_path, generalValue1 = pet.pet_no,
        },
    };

    /// <summary>Creates an item that represents a pet in the pet case.</summary>
    public static Bag? CreateFakePetItemForCase(PetData pet) => pet.petsElement is not { } kind ? null : AsItem(pet, kind) with
    {
        exp = pet.st_exp,
        dummyItemElement = new()
        {
            itemKind = ItemElement.NewItemKind.ARMOR, jpName = kind.pet_name, itemLv = kind.rank, sellPrice = kind.sell_price, upgMaxLv = kind.max_lv,
            iconPath = kind.icon_path, caseCapacitySize = kind.caseCapacitySize, generalValue1 = pet.pet_no,
        },
    };

    static Bag AsItem(PetData pet, PetsElement kind) => new()
    {
        itemUniqueNo = pet.pet_uid, itemNo = pet.pet_no, itemCount = 1, upgrade_count = pet.st_lv, locked = pet.lock_flg,
        additional_status_array = ConvertPetStatusToRandomStatus(kind, pet.st_lv),
    };

    static PetLevelsElement? LevelOf(PetsElement kind, int level) => GlobalResources.instance.petLevelsData.Find(kind.exp_table_no, level);
}
