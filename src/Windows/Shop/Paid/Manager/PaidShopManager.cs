using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>
/// Controls the paid shop from opening to closing. Its windows only display data; all requests and payments are made here.
/// </summary>
public sealed partial class PaidShopManager : Component
{
    /// <summary>Results of the steps in opening the shop. If a step fails, the number of its result is shown to the player.</summary>
    public enum InitResult
    {
        Okay, Maintenance, Fail, Fail_CreateDirectory, Fail_GetMaintenance, Fail_GetGem, Fail_GetGachaVersion, Fail_GetImageVersion,
        Fail_GetGachaInfo, Fail_GetProductInfo, Fail_DeleteCache, Fail_InitBilling,
    }

    /// <summary>Level from which the main menu offers the shop.</summary>
    const int FirstLevel = 10;

    const byte Help = 89;

    readonly GemData gemData = new();
    GachaDirection? direction;
    PaidShopImageManager imageManager = null!;
    LoadingWindow? loadingGauge;
    Action<GameConstants.WindowResult>? resultAction;
    PaidShopCategory defaultCategory;
    int? defaultProductId;
    bool _stopsPlay;

    /// <summary>Whether a payment, a change of windows or another coroutine is running. Clicks are ignored until it ends.</summary>
    public bool isBusy { get; private set; }

    public static PaidShopWindow? window { get; private set; }
    public static PaidShopDetailWindow? detailWindow { get; private set; }
    public static ShopGachaTutorialTask? tutorialTask => TutorialTaskAbstract.Running<ShopGachaTutorialTask>();

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.WEB_SHOP, () => MorvikSetting.Instance.HasShop ? Create(null).Object : null, FirstLevel);
        ShopNews.openShop = (category, product) => GameSystem.inst.nowWindowManager = Create(null, category, product).Object;
    }

    /// <summary>Opens the shop. If it is already open, the existing one is returned.</summary>
    /// <param name="resultAction">Called when the shop closes.</param>
    /// <param name="defaultCategory">Page that is shown first.</param>
    /// <param name="defaultProductId">Product whose details open at once; null for none.</param>
    public static PaidShopManager Create(Action<GameConstants.WindowResult>? resultAction, PaidShopCategory defaultCategory = PaidShopCategory.Pickup, int? defaultProductId = null)
    {
        if (Scenes.FindComponent<PaidShopManager>() is { } open)
            return open;
        var manager = new SceneObject(nameof(PaidShopManager)).Add<PaidShopManager>();
        manager.resultAction = resultAction;
        manager.defaultCategory = defaultCategory;
        manager.defaultProductId = defaultProductId;
        return manager;
    }

    /// <summary>Hides a window while the player visits the shop, and shows it again afterwards.</summary>
    public static IEnumerator Visit(FrameWindowControllerAbstract from, PaidShopCategory category, int? productId = null)
    {
        UIUtil.Visible(from.frameWindow, false);
        yield return Until.Gone(Create(null, category, productId));
        if (!from.Exists())
            yield break;
        UIManager.MainUIVisible = false;
        UIUtil.Visible(from.frameWindow, true);
    }

    /// <summary>Icon for coins. It has another colour for offers that only accept bought coins.</summary>
    public static Engine.Sprite GetGemImage(CoinExpenseType type) => Sprites.Get("PaidShop", type == CoinExpenseType.PaidOnly ? "ico_menu_red_gem" : "ico_menu_blue_gem");

    protected override void OnCreate()
    {
        UIManager.AddDeleteUIObject(Object, false);
        NetManager.inst.isAcShopReading = true;
        // In battles between players, attacks go on hitting. Otherwise, a player in the lead could wait for the end in the shop.
        _stopsPlay = SceneManager.inst?.currentField?.field_rule.IsBetweenPlayers() is not true;
        SceneManager.invalidGamePlay |= _stopsPlay;
        UIManager.MainUIVisible = false;
        imageManager = Object.Add<PaidShopImageManager>();
        imageManager.onLoadStateChanged.Add(isLoading => window?.frameArea.SetLoadingState(isLoading));
    }

    protected override void OnStart() => StartTask(StartTask_All());

    // Checks for a new day, and for the shoulder buttons of a gamepad, which switch pages or products.
    protected override void OnUpdate()
    {
        if (_day != Today && window is not null && !isBusy)
            StartTask(BeginDay());
        var step = Input.WentDown(PadButton.LeftShoulder) ? -1 : Input.WentDown(PadButton.RightShoulder) ? 1 : 0;
        if (step == 0 || window is null || isBusy || CanvasManager.instance.focusedUIPanel != window)
            return;
        if (window.interactable)
            window.StepCategory(step);
        else
            Step(step);
    }

    void BuildWindows()
    {
        window = PaidShopWindow.Create();
        ShowFrame(isDetail: false);
        window.frameArea.SetGemTitle(GetStringTable(PaidShopUI32), GetStringTable(PaidShopUI33), GetStringTable(PaidShopUI39));
        window.frameArea.SetLoadingState(imageManager.isLoading);
        window.SetInfo(imageManager, shopData.gachaList, productDatas, inGameGachaList, freeGachaRemainData);
        detailWindow = PaidShopDetailWindow.Create(window.detailArea);
        detailWindow.isManagerBusy = () => isBusy;
        detailWindow.Object.Active = false;
        window.detailControl = () => detailWindow.firstControl;
        HelpBookManager.inst?.HelpUpdateMessage(Help);
        direction = GachaDirection.Create(gemData, window);
        ShowGems();
        Listen(window, detailWindow, direction);
    }

    void Listen(PaidShopWindow window, PaidShopDetailWindow detail, GachaDirection direction)
    {
        window.frameArea.onClickAddPaidGem.Add(() => StartFree(AddGemTask));
        window.frameArea.onClickKill.Add(OnClickKill);
        window.frameArea.onClickClose.Add(OnClickClose);
        window.categoryArea.onClickHelp.Add(() => StartFree(HelpTask));
        window.onSelect.Add(OnClickIconSelect);
        detail.onClickGacha.Add(OnClickSpinGacha);
        detail.onClickProduct.Add((product, count) => StartFree(() => BuyItemTask(product, count)));
        detail.onClickNext.Add(() => Step(1));
        detail.onClickPrev.Add(() => Step(-1));
        detail.onClickKill.Add(OnClickKill);
        direction.onClickOneMore.Add(OnClickDirectionOneMore);
        direction.onClickClose.Add(OnClickDirectionClose);
        direction.onClickAddGem.Add(() => StartFree(AddGemTask));
        direction.onClickKill.Add(OnClickKill);
    }

    /// <summary>Starts the coroutine of a button, unless another one is still running.</summary>
    void StartFree(Func<IEnumerator> task)
    {
        if (!isBusy && detailWindow is not { isBusy: true })
            StartTask(task());
    }

    void ShowFrame(bool isDetail)
    {
        window!.frameArea.SetTitle(GetStringTable(isDetail ? PaidShopUI11 : RenewalMainUI2));
        window.frameArea.SetBackButton(isDetail ? PaidShopFrameArea.ButtonType.Back : PaidShopFrameArea.ButtonType.Close);
        window.frameArea.SetGemEnable(true, GlobalResources.instance.constData.enableGachaTicket);
    }
}
