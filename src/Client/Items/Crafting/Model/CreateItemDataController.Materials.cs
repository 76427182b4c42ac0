using static InventoryListResponsePacket;

namespace CreateItem;

// Finds what the player has for a recipe.
public partial class CreateItemDataController
{
    /// <summary>What there is for a row of materials.</summary>
    public sealed class MaterialInfo
    {
        public ItemElement? itemElement;
        public List<Bag> candidateItemList = [];

        /// <summary>How often it is enough for.</summary>
        public int canCreateNum;

        /// <summary>How many of it count for this row.</summary>
        public int totalNum;

        /// <summary>Whether the player chooses each piece himself.</summary>
        public bool isChoose => itemElement is { isGrowSoulOrb: true } or { isWeapon: true } or { isArmor: true, itemsubKind: not ItemElement.NewItemSubKind.JEWEL };
    }

    public List<Bag> SearchItems(int itemNo, int minLevel, bool includeLock) => SearchItems(Tables.itemData.Find(itemNo), minLevel, includeLock);

    /// <summary>The stacks of an item that may be used, in the order in which they are.</summary>
    /// <param name="itemElement">The item.</param>
    /// <param name="minLevel">How far it must have been improved.</param>
    /// <param name="includeLock">Whether locked and worn ones count, too.</param>
    public List<Bag> SearchItems(ItemElement? itemElement, int minLevel, bool includeLock)
    {
        return itemElement is null ? [] : [.. inventoryTypes.SelectMany(type => inventory.Search(Fits, type) ?? [])];

        bool Fits(Bag item) => item.itemNo == itemElement.itemNo
            && (includeLock || !item.locked && !inventory.EquipChecker.CheckConsumable(item.itemUniqueNo))
            && (!itemElement.fixing_owner_flg || item.released_character_no == 0 || item.released_character_no == PlayerController.inst?.playerNo)
            && (!itemElement.isWeapon && !itemElement.isArmor || item.upgrade_count >= minLevel)
            && (!item.growSoulOrbData.isGrowSoulOrb || item.growSoulOrbData.soulOrbLevel >= minLevel);
    }

    /// <summary>What there is for each row of a recipe. Rows of the same item share what there is of it.</summary>
    public MaterialInfo[] GetMaterialInfo(ClientRecipesElement element)
    {
        var rows = element.usedMaterials.ToArray();
        var infos = new MaterialInfo[rows.Length];
        foreach (var same in Enumerable.Range(0, rows.Length).GroupBy(row => rows[row].item_no))
        {
            var candidates = SearchItems(same.Key, rows[same.First()].item_level, includeLock: false);
            var (held, needed) = (candidates.Sum(item => (long)item.itemCount), same.Sum(row => (long)rows[row].need_count));
            var times = (int)Math.Min(held / needed, int.MaxValue);
            var rest = held - times * needed;
            foreach (var row in same)
            {
                infos[row] = new()
                {
                    itemElement = Tables.itemData.Find(same.Key),
                    candidateItemList = candidates,
                    canCreateNum = times,
                    totalNum = (int)Math.Min((long)times * rows[row].need_count + rest, int.MaxValue),
                };
                // What is over counts for the first row.
                rest = 0;
            }
        }
        return infos;
    }
}
