using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>A piece of equipment that shall evolve: its possible new forms, and the shared materials that the chosen form needs.</summary>
public sealed class EquipBulkEvolutionMaterialData
{
    /// <summary>One material of the chosen recipe.</summary>
    public sealed class MaterialInfo(ClientRecipesElement.CreateMaterialInfo createMaterialInfo, ItemElement materialItemElement)
    {
        public ClientRecipesElement.CreateMaterialInfo createMaterialInfo { get; } = createMaterialInfo;
        public ItemElement materialItemElement { get; } = materialItemElement;

        /// <summary>Whether the player picks each piece of this material. Weapons and armour are never taken automatically.</summary>
        public bool isChoise => materialItemElement is { isWeapon: true } or { isArmor: true };

        /// <summary>Items that can be used as this material and are not taken by another piece.</summary>
        public List<Bag> materialTargetItemList { get; internal set; } = [];

        /// <summary>Items that will be used up, with the number of each.</summary>
        public List<Bag> useItemList { get; internal set; } = [];

        public int haveCount { get; internal set; }
        public bool isEnough => haveCount >= createMaterialInfo.need_count;
        public bool isComplete => useItemList.Sum(item => item.itemCount) >= createMaterialInfo.need_count;
    }

    public EquipBulkEvolutionMaterialData(Bag keyMaterialItem, List<ClientRecipesElement> recipeList)
    {
        this.keyMaterialItem = keyMaterialItem;
        this.recipeList = recipeList;
        // Initially chooses a form that the player's job can use.
        SetupRecipe(Math.Max(recipeList.FindIndex(recipe => GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no) is { isForOwnJob: true }), 0));
    }

    /// <summary>The piece that shall evolve.</summary>
    public Bag keyMaterialItem { get; }
    public List<ClientRecipesElement> recipeList { get; }
    public int selectRecipeIndex { get; private set; }
    public ClientRecipesElement selectRecipe => recipeList[selectRecipeIndex];
    public ItemElement? product => GlobalResources.instance.itemData.Find(selectRecipe.createProductInfos[0].item_no);

    /// <summary>Notes for the player before the evolution, such as what is lost.</summary>
    public IEnumerable<string> notes => EvolutionRecipeSelectController.GetNotes(keyMaterialItem, selectRecipe);

    public List<MaterialInfo> materialInfoList { get; private set; } = [];

    /// <summary>Items that the player gives for guaranteed success. Further usable items are in <see cref="charmList"/>.</summary>
    public List<Bag> selectedItems { get; internal set; } = [];
    public List<Bag> charmList { get; private set; } = [];
    public int charmCount => charmList.Concat(selectedItems).Sum(item => item.itemCount);

    /// <summary>Whether beads must first be taken out of the slots of the piece, because its new form has fewer slots.</summary>
    public bool losesSlots => EvolutionRecipeSelectController.LosesSlots(keyMaterialItem, product);

    public bool IsHaveMaterialItems() => !losesSlots && materialInfoList.TrueForAll(material => material.isComplete);

    /// <summary>Items that the player has picked.</summary>
    internal IEnumerable<Bag> picked => materialInfoList.Where(material => material.isChoise).SelectMany(material => material.useItemList).Concat(selectedItems);

    /// <summary>
    /// Chooses another new form, for which no materials are picked yet. The recipe's first row is the piece itself and is skipped.
    /// </summary>
    internal void SetupRecipe(int index)
    {
        selectRecipeIndex = index;
        selectedItems = [];
        materialInfoList = [.. selectRecipe.createMaterialInfos.Skip(1).Where(row => row.need_count > 0)
            .Select(row => (row, item: GlobalResources.instance.itemData.Find(row.item_no))).Where(row => row.item is not null)
            .Select(row => new MaterialInfo(row.row, row.item!))];
    }

    /// <summary>Takes the materials that the player does not have to pick out of the shared ones.</summary>
    internal void UpdateMaterialInfo(List<Bag> heap, ConsumableEquipChecker checker)
    {
        foreach (var material in materialInfoList)
        {
            var itemNo = material.createMaterialInfo.item_no;
            var need = material.createMaterialInfo.need_count;
            var level = material.createMaterialInfo.item_level;
            var found = RecipeUtil.GetMaterialItems(itemNo, level, heap, checker, keyMaterialItem.itemUniqueNo);
            material.materialTargetItemList = found;
            material.haveCount = found.Sum(item => item.itemCount) + (material.isChoise ? material.useItemList.Count : 0);
            if (material.isChoise)
                continue;
            material.useItemList = [];
            foreach (var item in found.TakeWhile(_ => need > 0))
            {
                var part = item with { itemCount = Math.Min(item.itemCount, need) };
                material.useItemList.Add(part);
                EquipBulkEvolutionDetailData.SubBagGarageItem(heap, part);
                need -= part.itemCount;
            }
        }
        charmList = product is { } made ? heap.FindAll(item => BlacksmithUtil.CheckEvoSuccessItem(item, made.itemLv)) : [];
    }
}
