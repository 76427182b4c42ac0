using System.Collections;
using System.Runtime.CompilerServices;
using CreateItem;
using static StringTable.TableData;

/// <summary>Window in which an NPC makes items for the player, or players make them with their own skills.</summary>
public sealed partial class RecipeCategoryWindowController : FrameWindowController
{
    const string taskBlockKey = "RecipeCategoryWindowController::taskBlockKey";

    CreateItemDataController dataController = null!;
    RecipeCategoryContentView contentView = null!;

    /// <summary>ID of the NPC's workshop; 0 if players use their own skills.</summary>
    int shopNo;
    long haveMoney;
    ClientRecipesElement? firstSelectRecipe;
    Action<bool>? resultAction;

    bool isUpgraded;

    public override string frameTitle => StringTable.GetStringTable(CreateUI1);

    /// <summary>Opens the workshop of an NPC on the map.</summary>
    /// <param name="shopNo">ID of the workshop.</param>
    /// <param name="eventNo">Further services that the NPC offers.</param>
    /// <param name="resultAction">Called at the end, with whether anything was made.</param>
    /// <param name="firstSelectRecipe">Recipe that is chosen at first.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static RecipeCategoryWindowController Create(
        int shopNo, int eventNo, Action<bool>? resultAction = null, ClientRecipesElement? firstSelectRecipe = null, FrameWindowNavigation? navi = null) =>
        Create(new(), shopNo, eventNo, resultAction, firstSelectRecipe, navi);

    /// <summary>Opens a workshop with the given recipes only.</summary>
    public static RecipeCategoryWindowController Create(
        int shopNo, int eventNo, Action<bool>? resultAction,
        ClientRecipesElement[] targetRecipes, ClientRecipesElement? firstSelectRecipe,
        FrameWindowNavigation? navi) =>
        Create(new CreateItemManualDataController(targetRecipes), shopNo, eventNo, resultAction, firstSelectRecipe, navi);

    /// <summary>Opens the window with the recipes that players can make with their own skills.</summary>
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
