using System.Collections;
using Equip;
using static ClientRecipesElement;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

namespace CreateItem;

/// <summary>What can be made in a workshop, of what the player has in his bag and garage.</summary>
public class CreateItemDataController
{
    protected static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Where materials may lie, in the order in which they are used up.</summary>
    protected InventoryType[] inventoryTypes { get; private set; } = [];
    protected int shopNo { get; private set; }

    public InventoryDataController inventory { get; private set; } = new();

    /// <summary>The recipes that are offered now, one list for each category.</summary>
    public List<List<ClientRecipesElement>> categorizeRecipeList { get; } = [];

    protected virtual RecipeType targetRecipeType => RecipeType.Npc;
    public virtual bool IsUseMoney => true;

    protected virtual IEnumerable<ClientRecipesElement> sourceRecipes => Tables.clientRecipesData.Find(targetRecipeType);

    protected virtual InventoryType[] CreateInventoryType() => [InventoryType.BAG, InventoryType.GARAGE];

    public virtual IEnumerator Initialize(int shopNo)
    {
        this.shopNo = shopNo;
        inventoryTypes = CreateInventoryType();
        inventory = new(inventoryTypes);
        yield return UpdateInfo();
    }

    /// <summary>Asks anew what the player has, and which recipes that opens.</summary>
    public IEnumerator UpdateInfo()
    {
        yield return inventory.Initialize();
        yield return CreateRecipeDictionary();
    }

    protected virtual IEnumerator CreateRecipeDictionary()
    {
        categorizeRecipeList.Clear();
        var now = DateTime.MinValue;
        yield return CommonApi.GetServerTimeOnLocale(time => now = time);
        categorizeRecipeList.Clear();
        categorizeRecipeList.AddRange(sourceRecipes
            .Where(recipe => EnableRecipe(recipe, now) && CheckRecipeKeyItemAmount(recipe) && CheckRecipeConsistent(recipe))
            .GroupBy(recipe => recipe.category_name).Select(category => category.ToList()));
    }

    public virtual bool EnableRecipe(ClientRecipesElement element, DateTime time) =>
        element.shop_no >= 1 && element.shop_no == shopNo && RecipeUtil.CheckActiveRecipe(element, time)
        && element.recipeType == RecipeType.Npc && element.usable_skill <= 0;

    /// <summary>Whether the player has what one must own for a recipe, even if he wears or locked it.</summary>
    public bool CheckRecipeKeyItemAmount(ClientRecipesElement element) => element.key_material_info is not { isUsed: true } key
        || SearchItems(key.item_no, key.item_level, includeLock: true).Sum(item => item.itemCount) >= key.need_count;

    /// <summary>Whether all that a recipe names exists.</summary>
    public bool CheckRecipeConsistent(ClientRecipesElement element) =>
        element.createMaterialInfos.Select(material => material.item_no).Concat(element.createProductInfos.Select(product => product.item_no))
            .All(no => no == 0 || Tables.itemData.Find(no) is not null);

    // Makes things, and tells what came of it.

    const int MostCrafts = 999;

    /// <summary>How many stacks fit into one request, over all its crafts.</summary>
    const int MostStacks = 7000;

    /// <summary>Asks the player whether he means it.</summary>
    public virtual IEnumerator CreationCheck(Action<bool> result, ClientRecipesElement recipe, int createCount)
    {
        yield return Confirm(result, Question(recipe, createCount) + "\n\n" + StringTable.GetStringTable(CreateUI59));
    }

    /// <summary>Makes something as often as there are lists, each time of the stacks that a list names. Calls back with whether there is anything new.</summary>
    public virtual IEnumerator CreationTask(Action<bool> action, ClientRecipesElement recipe, List<List<long>> uniqueIds)
    {
        var made = new Harvest();
        yield return Craft(made, recipe, CreatinRequest.CreationMode.Npc, uniqueIds);
        if (made.result != GAMEAPIRESULT_OK && made.items.Count == 0)
        {
            yield return RecipeUtil.CreationFailResultTask(made.result, isInform: true);
            action(false);
            yield break;
        }
        var things = new List<(ItemElement item, int count)>();
        foreach (var (no, count) in made.items)
        {
            var item = Tables.itemData.Find(no);
            InformTextWindow.ShowGainItemWindow(item, count);
            CraftingNews.Play(item is not null ? recipe.success_effect_id : recipe.failue_effect_id);
            if (item is not null)
                things.Add((item, count));
        }
        yield return things.Count > 0 ? Show(things, made.isInGarage) : OkDialog.Tell(CreateUI11, ItemCreateSkillUI3);
        action(things.Count > 0);
    }

    /// <summary>Tells what was made. A single kind of thing is seen as well.</summary>
    static OkDialog Show(List<(ItemElement item, int count)> things, bool isInGarage)
    {
        var title = StringTable.GetStringTable(CreateUI13);
        var note = isInGarage ? StringTable.GetStringTable(CreateUI62) : "";
        if (things.Count > 1)
        {
            var lines = things.Select(thing => StringTable.GetStringTable(CreateUI60, thing.item.jpName, thing.count));
            return OkDialog.Create(null, title, $"{string.Join('\n', lines)}\n\n{note}".TrimEnd());
        }
        var (item, count) = things[0];
        var dialog = OkDialogWithItem.Create(null, title, note);
        dialog.SetItem(item.iconPath, item.jpName, count);
        return dialog;
    }

    protected static string Question(ClientRecipesElement recipe, int count) => StringTable.GetStringTable(CreateUI58, recipe.recipe_name, count);

    protected static YesNoDialog Confirm(Action<bool> result, string question) => YesNoDialog.Create(result, StringTable.GetStringTable(CreateUI13), question);

    /// <summary>Sends all crafts, in as few requests as can hold them, up to the first that fails.</summary>
    protected static IEnumerator Craft(Harvest made, ClientRecipesElement recipe, CreatinRequest.CreationMode mode, List<List<long>> uniqueIds)
    {
        CommonUtilBase.CreateConnectDialog();
        try
        {
            for (var next = 0; next < uniqueIds.Count && (next == 0 || made.result == GAMEAPIRESULT_OK);)
            {
                var request = new CreatinListRequest(recipe.recipe_no, mode);
                for (var stacks = 0; next < uniqueIds.Count && request.reqList!.Count < MostCrafts; next++)
                {
                    stacks += uniqueIds[next].Count;
                    if (stacks > MostStacks && request.reqList.Count > 0)
                        break;
                    request.Add([.. uniqueIds[next]]);
                }
                made.result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.CreationStart(made.Add, request);
            }
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
    }

    /// <summary>What several requests made together.</summary>
    protected sealed class Harvest
    {
        /// <summary>A failure as long as there is no answer.</summary>
        public ServerApiResult result = GAMEAPIRESULT_FAIL;
        public bool isInGarage;
        public readonly Dictionary<int, int> items = [];

        public void Add(CreationListResponse reply) => RecipeUtil.CollectCreationResult((found, inGarage, last) =>
        {
            result = last;
            isInGarage = isInGarage | inGarage;
            foreach (var (no, count) in found)
                items[no] = items.GetValueOrDefault(no) + count;
        }, reply.list!);
    }

    // Finds what the player has for a recipe.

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
            var held = candidates.Sum(item => (long)item.itemCount);
            var needed = same.Sum(row => (long)rows[row].need_count);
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

/// <summary>The same for some recipes only, as for those that turn one thing into others.</summary>
public class CreateItemManualDataController(ClientRecipesElement[] targetRecipes) : CreateItemDataController
{
    protected override IEnumerable<ClientRecipesElement> sourceRecipes => targetRecipes;
}
