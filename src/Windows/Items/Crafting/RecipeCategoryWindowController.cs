using System.Collections;
using System.Runtime.CompilerServices;
using CreateItem;
using static StringTable.TableData;

/// <summary>The window in which the player has things made of others, or makes them himself by his skills.</summary>
public sealed partial class RecipeCategoryWindowController : FrameWindowController
{
    const string taskBlockKey = "RecipeCategoryWindowController::taskBlockKey";

    CreateItemDataController dataController = null!;
    RecipeCategoryContentView contentView = null!;

    /// <summary>The number of the person who makes it; 0 for the player.</summary>
    int shopNo;
    long haveMoney;
    ClientRecipesElement? firstSelectRecipe;
    Action<bool>? resultAction;

    /// <summary>Whether anything was made.</summary>
    bool isUpgraded;

    public override string frameTitle => StringTable.GetStringTable(CreateUI1);

    /// <summary>Opens the workshop of somebody in the field.</summary>
    /// <param name="shopNo">His number.</param>
    /// <param name="eventNo">What he does besides.</param>
    /// <param name="resultAction">Learns at the end whether anything was made.</param>
    /// <param name="firstSelectRecipe">Chosen at first.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static RecipeCategoryWindowController Create(
        int shopNo, int eventNo, Action<bool>? resultAction = null, ClientRecipesElement? firstSelectRecipe = null, FrameWindowNavigation? navi = null) =>
        Create(new(), shopNo, eventNo, resultAction, firstSelectRecipe, navi);

    /// <summary>The same with some recipes only.</summary>
    public static RecipeCategoryWindowController Create(
        int shopNo, int eventNo, Action<bool>? resultAction,
        ClientRecipesElement[] targetRecipes, ClientRecipesElement? firstSelectRecipe,
        FrameWindowNavigation? navi) =>
        Create(new CreateItemManualDataController(targetRecipes), shopNo, eventNo, resultAction, firstSelectRecipe, navi);

    /// <summary>Shows what the player can make himself.</summary>
    public static RecipeCategoryWindowController CreateSkillVer(FrameWindowNavigation? navi = null) =>
        Create(new SkillCreateItemDataController(), 0, 0, null, null, navi);

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (RecipeCategoryContentView)info.contentView!;
        contentView.SetTexts(dataController.IsUseMoney);
        contentView.countInput.onValueChangedEvent.Add(OnChangeCreateCount);
        contentView.createButton.OnClick.Add(() => StartTask(CreationTask()));
        contentView.detailButton.OnClick.Add(() => StartTask(OpenDetailWindowTask()));
        AddCategoryCells();
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.Production, npc => Create(npc.shopNo, npc.eventNo).Object);
        ShortCutManager.createRecipes = () => CreateSkillVer().Object;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        onCloseWindowEvent.Add(() => resultAction?.Invoke(isUpgraded));
        yield return CommonUtilBase.WhileConnecting(Load());
        if (!EnableAvatarRecycle1 && dataController.categorizeRecipeList.Count == 0)
        {
            yield return OkDialog.Create(null, frameTitle, StringTable.GetStringTable(CreateUI31));
            OnClickBackButton();
            yield break;
        }
        AddCategory(0, "", RecipeCategoryContentView.path, UiWindowNameEnum.CreateCategoryWindow);
        SelectCategoryById(0);
    }

    static RecipeCategoryWindowController Create(
        CreateItemDataController dataController, int shopNo, int eventNo, Action<bool>? resultAction,
        ClientRecipesElement? firstSelectRecipe, FrameWindowNavigation? navi)
    {
        var window = Create<RecipeCategoryWindowController>(navi);
        window.dataController = dataController;
        window.shopNo = shopNo;
        window.eventNo = eventNo;
        window.resultAction = resultAction;
        window.firstSelectRecipe = firstSelectRecipe;
        return window;
    }

    IEnumerator Load()
    {
        yield return dataController.Initialize(shopNo);
        yield return UpdateHaveMoney();
    }

    IEnumerator UpdateHaveMoney()
    {
        if (dataController.IsUseMoney)
            yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
    }
}
