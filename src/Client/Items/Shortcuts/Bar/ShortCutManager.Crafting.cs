using System.Collections;
using System.Globalization;
using static StringTable.TableData;

// Some skills on the shortcut bar craft items from materials in the bag.
public partial class ShortCutManager
{
    public enum CreateSkillResult { OK, Not_Possess, Stack_Over, Inventory_Over, Material_Lock, Processing, Failed }

    const int MostAtOnce = 999;

    /// <summary>Opens the window with all recipes that players can craft by themselves.</summary>
    public static Func<SceneObject> createRecipes { get; set; } = null!;

    /// <summary>Crafts with the recipe of a skill. If the skill has no recipe, opens the list of all recipes.</summary>
    public void ItemCreate(SkillInstance skillInstance)
    {
        if (skillInstance.normalSkill is { script.Length: > 0 })
            CreateMaterialCheckTask(skillInstance);
        else if (!GameSystem.inst.nowWindowManager.Exists() && UIManager.MainUIVisible)
            GameSystem.inst.nowWindowManager = createRecipes();
    }

    /// <summary>Checks whether the player has the materials for a skill's recipe, and then allows the character to use the skill.</summary>
    public TaskHandle CreateMaterialCheckTask(SkillInstance skillInstance)
    {
        return StartTask(Check());

        IEnumerator Check()
        {
            const string key = nameof(CreateMaterialCheckTask);
            if (TaskBlockGroup.Global.CheckBlock(key))
                yield break;
            using var block = TaskBlockGroup.Global.Block(key);
            var result = CreateSkillResult.Failed;
            var count = 0;
            var recipe = 0;
            var uids = Array.Empty<long>();
            yield return CreateMaterialCheck((found, times, no, materials) => (result, count, recipe, uids) = (found, times, no, materials), skillInstance.normalSkill);
            if (result != CreateSkillResult.OK)
            {
                TellWhyNot(result);
                yield break;
            }
            // Crafts all items but one here. The last one is crafted when the skill is used afterwards.
            if (count > 1)
                yield return CommonApi.CreationListForSkillStart(_ => { }, count - 1, recipe, uids);
            itemCreateOkSkill = skillInstance;
        }
    }

    static void TellWhyNot(CreateSkillResult result)
    {
        StringTable.TableData? reason = result switch
        {
            CreateSkillResult.Not_Possess => ItemCreateSkillUI1,
            CreateSkillResult.Stack_Over => ItemCreateSkillUI4,
            CreateSkillResult.Inventory_Over => ItemDetailUI50,
            CreateSkillResult.Material_Lock => ItemCreateSkillUI6,
            _ => null,
        };
        if (reason is { } text)
            InformTextWindow.ShowText(StringTable.GetStringTable(text), true);
    }

    /// <summary>
    /// Checks the materials for a skill's recipe. The callback receives the number of items that the player wants, the recipe's ID and the
    /// stacks to use up.
    /// </summary>
    public IEnumerator CreateMaterialCheck(Action<CreateSkillResult, int, int, long[]> res, SkillElement? ele)
    {
        var number = ele?.script[(ele.script.IndexOf(' ') + 1)..];
        var recipe = int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? GlobalResources.instance.clientRecipesData.Find(no) : null;
        InventoryListResponsePacket? bag = null;
        if (recipe is not null)
            yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        if (recipe is null || bag is null)
        {
            Refuse(CreateSkillResult.Failed);
            yield break;
        }
        m_ItemList = bag.inBag;
        var count = MostAtOnce;
        var uids = new List<long>();
        foreach (var same in recipe.usedMaterials.GroupBy(material => material.item_no))
        {
            var piles = bag.inBag.Where(item => item.itemNo == same.Key).ToArray();
            var needed = same.Sum(material => material.need_count);
            var free = piles.Where(item => !item.locked).ToArray();
            if (free.Sum(item => item.itemCount) < needed)
            {
                Refuse(piles.Sum(item => item.itemCount) < needed ? CreateSkillResult.Not_Possess : CreateSkillResult.Material_Lock);
                yield break;
            }
            count = Math.Min(count, free.Sum(item => item.itemCount) / needed);
            uids.AddRange(free.Select(item => item.itemUniqueNo));
        }
        if (count > 1)
            yield return AskCount(count, chosen => count = chosen);
        var result = count < 1 ? CreateSkillResult.Failed : CheckRoom(recipe, count, bag);
        if (result == CreateSkillResult.OK)
            res(result, count, recipe.recipe_no, [.. uids.Take(byte.MaxValue)]);
        else
            Refuse(result);

        void Refuse(CreateSkillResult reason) => res(reason, 0, 0, []);
    }

    /// <summary>
    /// Asks the player how many items to craft. The callback receives 0 if the player cancels or has another window open.
    /// </summary>
    static IEnumerator AskCount(int most, Action<int> dst)
    {
        dst(0);
        if (GameSystem.inst.nowWindowManager.Exists() || !UIManager.MainUIVisible)
            yield break;
        var dialog = CountInputDialog.Create(answer => dst(answer.result ? answer.inputCount : 0), most, 1, most,
            StringTable.GetStringTable(ContinuouslyCreateUI1), StringTable.GetStringTable(ContinuouslyCreateUI2),
            StringTable.GetStringTable(CreateUI5), StringTable.GetStringTable(CancelUI1), DialogBase.BackgroundType.Invisible);
        GameSystem.inst.nowWindowManager = dialog.Object;
        yield return Until.Gone(dialog);
    }

    static CreateSkillResult CheckRoom(ClientRecipesElement recipe, int count, InventoryListResponsePacket bag)
    {
        var products = recipe.createProductInfos.TakeWhile(product => product.item_no >= 1)
            .Select(product => (item: GlobalResources.instance.itemData.Find(product.item_no), most: (long)product.max_num * count))
            .Where(product => product.item is not null).ToArray();
        var carried = bag.inBag.Sum(pile => (long)pile.itemCount * (pile.itemElement?.weight ?? 0));
        // Crafting uses up the materials in the bag, so their weight counts as free.
        var used = recipe.usedMaterials.Sum(material => (long)material.need_count * count * (GlobalResources.instance.itemData.Find(material.item_no)?.weight ?? 0));
        var made = products.Select(product => product.most * product.item!.weight).DefaultIfEmpty().Max();
        if (made > used + Math.Max(PlayerController.inst.playerStatus.maxWeight - carried, 0))
            return CreateSkillResult.Inventory_Over;
        var places = Math.Max(bag.inBagFrameCount - bag.inBag.Length, 0L);
        foreach (var (item, most) in products)
        {
            var piles = bag.inBag.Where(pile => pile.itemNo == item!.itemNo && !pile.locked).ToArray();
            var highest = item!.maxStack > 1 ? item.maxStack + PlayerController.inst.playerStatus.bagStackBonus : 1;
            if (most > places * highest + piles.Sum(pile => Math.Max(highest - pile.itemCount, 0)))
                return piles.Length > 0 ? CreateSkillResult.Stack_Over : CreateSkillResult.Inventory_Over;
        }
        return CreateSkillResult.OK;
    }
}
