/*
 * Shows the recipes of one kind of category and starts the making of the chosen one. StartWindow
 * first loads housing level, money, deliveries and items through UpdateHousingInfo, then shows the
 * page, and ShowCategories turns on the first category bar. From there toggles drive the page: a
 * category bar leads to ShowProducts, which turns on a recipe bar, and OnProductBar fills the
 * details and enables the button. The button runs OnCreateButton, which delivers materials, starts
 * the work, reloads the data and lists the recipes again.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using CATEGORY = MyRoomRecipeCategoryElement.CATEGORY;
using static DialogBase;
using static InventoryListResponsePacket;
using static MyRoomRecipeElement;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Lets the player make furniture in their house: shows recipes and materials, takes materials in, and begins the work.</summary>
public sealed class MyRoomRecipeSelectController : FrameWindowController
{
    /// <summary>Material of a recipe, with the number of pieces that are needed and already handed in.</summary>
    readonly record struct RecipeInfo(int itemID, int needCount, int deliveredCount)
    {
        /// <summary>
        /// Pieces still to hand in: 5 needed and 2 delivered leave 3, while 7 delivered give 0
        /// instead of a negative number.
        /// </summary>
        public int rest => Math.Max(0, needCount - deliveredCount);
        public string name => GlobalResources.instance.itemData.Find(itemID)?.jpName ?? "";
    }

    MyRoomRecipeSelectContentView contentView = null!;
    /// <summary>
    /// Bars are reused each time the list is built, so whatever depends on a recipe must be set
    /// anew in ShowProducts.
    /// </summary>
    PartPool<TextToggleBar> productBars = null!;
    CATEGORY recipeCategory;
    int currentCategoryID;
    /// <summary>
    /// Set by OnProductBar and read by the button. It is null after a change of category until a
    /// recipe bar is turned on.
    /// </summary>
    MyRoomRecipeElement? selectingRecipe;

    /// <summary>Categories that are no longer available, but contain recipes for which the player has handed in materials.</summary>
    MyRoomRecipeCategoryElement[] closedCategories = [];

    /// <summary>
    /// This and the fields down to keyItemList are a snapshot that UpdateHousingInfo replaces; the
    /// lists and the button state are worked out from it.
    /// </summary>
    int housingLevel;
    long myMoney;
    MyRoomDeliveryInfo[] deliveryInfos = [];

    /// <summary>Items in bag and storage that the player has not locked.</summary>
    Bag[] items = [];

    /// <summary>
    /// All items in bag and storage, including locked ones. Some categories and recipes are unlocked if the player has a certain item,
    /// which is not used up.
    /// </summary>
    MaterialInfo[] keyItemList = [];

    public override string frameTitle => recipeCategory == CATEGORY.GOLD ? GetStringTable(MyRoomUI115) : GetStringTable(MyRoomUI114);

    /// <summary>
    /// Runs when the module is loaded, so the menu entry exists before any code touches this class.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI114, navigation => Create(CATEGORY.MATERIAL, navigation));

    public static MyRoomRecipeSelectController Create(CATEGORY category, FrameWindowNavigation? navigation = null)
    {
        var window = Create<MyRoomRecipeSelectController>(navigation);
        window.recipeCategory = category;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // Starting value that stays in use if the server time call does not report one.
        var now = SceneManager.serverTimeManager.EmulationTime;
        // Must be finished before ShowCategories, which reads the deliveries and key items to
        // decide what is listed.
        yield return CommonUtilBase.WhileConnecting(UpdateHousingInfo());
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetServerTimeOnLocale(time => now = time));
        ShowPage(MyRoomRecipeSelectContentView.templatePath, UiWindowNameEnum.MyRoom);
        ShowCategories(now);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomRecipeSelectContentView)info.contentView!;
        contentView.recipeTitleText.Value = GetStringTable(MyRoomUI26);
        contentView.detailRootObj.Active = false;
        // Sets up what is the same for every recipe; text and handler follow in ShowProducts.
        productBars = new(() =>
        {
            var bar = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, contentView.productScrollView.Content!.Object);
            bar.toggle.Group = contentView.productToggleGroup;
            bar.toggle.GetOrAddComponent<PressedByFocus>().next = contentView.button;
            return bar;
        });
        contentView.button.OnClick.Add(() =>
        {
            // Ignores presses while a task is blocking or no recipe is chosen.
            if (!taskBlockGroup.isBlocking && selectingRecipe is { } recipe)
                StartTask(OnCreateButton(recipe));
        });
    }

    IEnumerator UpdateHousingInfo()
    {
        List<Bag> found = [];
        // Clears the old values first, so a question that gets no answer leaves zero or an empty
        // list and not outdated numbers.
        housingLevel = 0;
        myMoney = 0;
        deliveryInfos = [];
        // All three calls are made while the array is built, and the loop then waits for them in
        // turn.
        TaskHandle[] questions =
        [
            CommonApi.GetMyRoomBaseInfo((result, info) => housingLevel = result == GAMEAPIRESULT_OK ? info.housing_level : 0, PlayerController.inst.playerNo),
            CommonApi.GetCharaMoneyStart(reply => myMoney = reply.inAccountMoney),
            CommonApi.GetMyRoomDeliveryInfo(reply => deliveryInfos = reply.DeliveryInfoArray!),
        ];
        foreach (var question in questions)
            yield return question;
        yield return CommonApi.ListupBagStart((bag, _) => found.AddRange(bag));
        yield return CommonApi.ListupGarageStart((garage, _) => found.AddRange(garage));
        items = [.. found.Where(item => !item.locked)];
        // Adds up the stacks of each item number: stacks of 3 and 4 become one entry of 7, whether
        // locked or not.
        keyItemList = [.. found.GroupBy(item => item.itemNo).Select(kind => new MaterialInfo(kind.Key, kind.Sum(item => item.itemCount)))];
    }

    /// <summary>Recipes above the player's level are listed as well. Categories without any recipes are left out.</summary>
    void ShowCategories(DateTime now)
    {
        TextToggleBar? first = null;
        int[] keys = [.. keyItemList.Select(item => item.item_id)];
        var categories = GlobalResources.instance.myRoomRecipeCategoryData;
        var open = categories.FindAll(int.MaxValue, now, keys, recipeCategory);
        // Goes from each delivery to its recipe and on to the category, dropping ids without a row
        // and categories of the other kind. Except removes the open ones and also duplicates, so
        // two deliveries in one category give one bar. Must be set before FindRecipes is called,
        // which reads it.
        closedCategories = [.. deliveryInfos.Select(delivery => GlobalResources.instance.myRoomRecipeData.Find(delivery.recipe_id)).OfType<MyRoomRecipeElement>()
            .Select(recipe => categories.Find(recipe.category)).OfType<MyRoomRecipeCategoryElement>().Where(category => category.category == recipeCategory).Except(open)];
        foreach (var category in open.Concat(closedCategories))
        {
            if (FindRecipes(category.id).Count == 0)
                continue;
            var bar = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, contentView.categoryScrollView.Content!.Object);
            bar.text.Value = category.name;
            bar.toggle.Group = contentView.categoryToggleGroup;
            bar.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    OnCategoryBar(category.id);
            });
            bar.toggle.GetOrAddComponent<PressedByFocus>().choices = contentView.productToggleGroup;
            first ??= bar;
        }
        // Raises the handler above, which lists the recipes of the first category. Without any bar
        // the detail area stays hidden.
        first?.toggle.IsOn = true;
    }

    List<MyRoomRecipeElement> FindRecipes(int category)
    {
        int[] delivered = [.. deliveryInfos.Select(delivery => delivery.recipe_id)];
        var recipes = GlobalResources.instance.myRoomRecipeData.FindAll(category, keyItemList, delivered);
        // A closed category lists just the recipes with deliveries, so that the player can finish
        // those but not begin others.
        return Array.Exists(closedCategories, closed => closed.id == category) ? recipes.FindAll(recipe => delivered.Contains(recipe.id)) : recipes;
    }

    void OnCategoryBar(int category)
    {
        currentCategoryID = category;
        // Forgets the recipe of the previous category, so ShowProducts falls back to the first one
        // in the list.
        selectingRecipe = null;
        contentView.productScrollView.VerticalNormalizedPosition = 1;
        ShowProducts();
    }

    /// <summary>Lists the recipes of the category. The chosen one stays chosen if it is still there.</summary>
    void ShowProducts()
    {
        var recipes = FindRecipes(currentCategoryID);
        // A null or vanished recipe is not in the list, so the first one is taken, or null if the
        // list is empty.
        var chosen = recipes.Contains(selectingRecipe!) ? selectingRecipe : recipes.FirstOrDefault();
        // Done silently, so that turning on the chosen bar below counts as a change and refills
        // the details, even when the recipe is the same as before.
        contentView.productToggleGroup.SwitchAllOff(raises: false);
        productBars.Clear();
        foreach (var recipe in recipes)
        {
            var bar = productBars.Next();
            bar.text.Value = recipe.create_item_name;
            // A reused bar may still hold the handler of another recipe, which would select that
            // one as well.
            bar.toggle.OnValueChanged.Clear();
            bar.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    OnProductBar(recipe);
            });
            // Comes after the handler is added, because this is what calls OnProductBar for the
            // chosen recipe.
            if (recipe == chosen)
                bar.toggle.IsOn = true;
        }
        contentView.detailRootObj.Active = chosen is not null;
    }

    void OnProductBar(MyRoomRecipeElement recipe)
    {
        selectingRecipe = recipe;
        var materials = GetMaterials(recipe);
        var isSkilled = housingLevel >= recipe.need_housing_level;
        var isRich = myMoney >= recipe.cost;
        // Compares unlocked stock with what is still missing. A material that is fully handed in
        // has a rest of 0 and passes, as does a recipe without materials.
        var isSupplied = materials.TrueForAll(material => Owned(material) >= material.rest);
        var lines = materials.ConvertAll(material => $"{material.name} {NeedText.Count(Owned(material), material.rest)}");
        if (lines.Count == 0)
            lines.Add(GetStringTable(MyRoomUI113));
        // Tells the player that locked pieces exist when the unlocked ones fall short, for example
        // 5 missing with 3 unlocked and 4 locked.
        if (materials.Exists(material => Owned(material) < material.rest && HasLocked(material)))
            lines.Add(NeedText.Mark(GetStringTable(ItemCreateSkillUI6), isEnough: false));
        if (recipe.need_housing_level > 0)
            lines.Add(NeedText.Mark($"{GetStringTable(MyRoomUI137)} Lv{recipe.need_housing_level}", isSkilled));
        contentView.recipeListText.Value = string.Join('\n', lines);
        var time = recipe.create_time;
        // TotalHours keeps whole days in the number: 26 hours show as 26, not 2. At 90 minutes the
        // second text gets 1 and 30.
        contentView.timeAmountText.Value = time.Minutes == 0 ? GetStringTable(MyRoomUI32, (int)time.TotalHours)
            : GetStringTable(MyRoomUI30, (int)time.TotalHours, time.Minutes);
        contentView.priceAmountText.Value = GetStringTable(MyRoomUI11, recipe.cost);
        contentView.myMoneyAmountText.Value = NeedText.Mark(GetStringTable(MyRoomUI11, myMoney), isRich);
        contentView.gainExpAmountText.Value = recipe.exp.ExpText().TrimEnd();
        // Applies the same three tests that colour the texts above.
        contentView.button.Interactable = isSkilled && isRich && isSupplied;
        contentView.ShowFurniture(recipe.create_item);
    }

    List<RecipeInfo> GetMaterials(MyRoomRecipeElement recipe)
    {
        var delivered = Array.Find(deliveryInfos, delivery => delivery.recipe_id == recipe.id).amount_array ?? [];
        // Delivered amounts are matched by position, so the index is taken before unused entries
        // are filtered out. With materials A, unused, B and amounts 2, 0, 1, B gets 1; filtering
        // first would give it 0. A missing amount counts as 0.
        return [.. recipe.material_items.Select((material, index) => new RecipeInfo(material.item_id, material.item_amount, delivered.ElementAtOrDefault(index)))
            .Where(material => material is { itemID: > 0, needCount: > 0 })];
    }

    /// <summary>
    /// Counts unlocked pieces over all stacks in bag and storage, because items leaves out locked
    /// ones.
    /// </summary>
    int Owned(RecipeInfo material) => items.Where(item => item.itemNo == material.itemID).Sum(item => item.itemCount);

    /// <summary>
    /// The total includes locked pieces, so a total of 7 against 3 owned means that 4 are locked.
    /// </summary>
    bool HasLocked(RecipeInfo material) => Array.Find(keyItemList, item => item.item_id == material.itemID).item_amount > Owned(material);

    static string Describe(RecipeInfo material) => GetStringTable(MyRoomUI28, material.name, material.rest);

    // Hands in missing materials, and begins the work.

    IEnumerator OnCreateButton(MyRoomRecipeElement recipe)
    {
        using var block = taskBlockGroup.Block();
        var name = recipe.create_item_name;
        var isMeant = false;
        // Worked out before the question, so the amounts the player confirms are the ones that
        // Create delivers.
        var missing = GetMaterials(recipe).FindAll(material => material.rest > 0);
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MyRoomUI42), missing.Count == 0
            ? GetStringTable(MyRoomUI43, name)
            : $"{GetStringTable(MyRoomUI139, name)}\n\n{string.Join('\n', missing.Select(Describe))}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_OK;
        var hasPlace = false;
        var refused = "";
        yield return CommonUtilBase.WhileConnecting(Create());
        if (hasPlace && result == GAMEAPIRESULT_OK)
            SoundManager.AddWorkSound("Sound/308_CARPENTER");
        // An empty refused together with no place means that all materials were taken but no slot
        // was free. Otherwise a refused material is named first, and only then does the result
        // choose between success and failure.
        if (refused.Length == 0 && !hasPlace)
            yield return OfferTime();
        else
            yield return OkDialog.Create(null, GetStringTable(MyRoomUI42), refused.Length > 0 ? GetStringTable(MyRoomUI51, refused)
                : GetStringTable(result == GAMEAPIRESULT_OK ? MyRoomUI44 : MyRoomUI45, name), BackgroundType.TintButton);
        // Reloads stock, money and deliveries before the list is built, since OnProductBar works
        // out the button state from them.
        yield return CommonUtilBase.WhileConnecting(UpdateHousingInfo());
        ShowProducts();

        // Hands in the materials and begins the work. The materials stay with the recipe, even if the work then cannot begin.
        IEnumerator Create()
        {
            foreach (var material in missing)
            {
                // Counts as a failure until the server answers, which also covers Deliver
                // returning null without a call.
                result = GAMEAPIRESULT_TOO_LOW_COSTITEM;
                yield return Deliver(answer => result = answer, recipe, material);
                if (result != GAMEAPIRESULT_OK)
                {
                    refused = material.name;
                    yield break;
                }
            }
            // Stays empty without a reply, which is then treated like a workshop without free
            // slots.
            int[] places = [];
            yield return CommonApi.GetMyRoomCreateInfo(reply => places = reply.EmptySlotIndexArray!);
            if (places.Length == 0)
                yield break;
            hasPlace = true;
            // Replaced by the server's answer, so a missing answer is reported as a failure. The
            // work goes into the first free slot.
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.CreateStartMyRoomRecipe(answer => result = answer, recipe.id, places[0]);
        }
    }

    // If all slots of the workshop are taken, the player can buy items that shorten the work.
    IEnumerator OfferTime()
    {
        var isWanted = false;
        if (ShopNews.IsOpen)
            yield return YesNoDialog.Create(yes => isWanted = yes, GetStringTable(MyRoomUI42), GetStringTable(MyRoomUI46), GetStringTable(MyRoomUI4),
                StringTable.CloseUI1, BackgroundType.Tint);
        else
            yield return OkDialog.Tell(MyRoomUI42, MyRoomUI46);
        if (isWanted)
            yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.Pickup);
    }

    /// <summary>Hands in all missing pieces of a material. If the player does not have enough, none are taken.</summary>
    TaskHandle? Deliver(Action<ServerApiResult> callBack, MyRoomRecipeElement recipe, RecipeInfo material)
    {
        var rest = material.rest;
        var parts = new List<MyRoomDeliveryItemInfo>();
        foreach (var item in items.Where(item => item.itemNo == material.itemID && item.itemCount > 0).TakeWhile(_ => rest > 0))
        {
            // Takes the whole stack or just what is still missing, whichever is smaller, so no
            // more than the rest is handed in.
            parts.Add(new(item.itemUniqueNo, Math.Min(item.itemCount, rest)));
            rest -= parts[^1].count;
        }
        // A remaining rest means too little stock; nothing is sent then, and callBack is not
        // called.
        return rest > 0 ? null : CommonApi.MyRoomDeliveryItem(callBack, recipe.id, [.. parts]);
    }
}
