/*
 * Runs a visit to the market from arrival to leaving. OnStart begins OpenTask, which stops on
 * maintenance, settles the player's own offers and only then builds the menu. Each button goes
 * through Open to Show, which hides the menu, settles the offers again, and brings the menu back
 * once the chosen window is gone. All these windows work on the same UserMarketData. The main UI
 * is hidden in OnCreate and shown again in OnDestroy.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context;
using static StringTable.TableData;

/// <summary>The menu of the market: buying, offering an item, or managing the player's own offers.</summary>
public sealed class UserMarketWindow : UIPanelControl
{
    readonly TaskBlockGroup taskBlockGroup = new();
    /// <summary>
    /// Stays null until OpenTask has passed the maintenance check and the report, so code that can
    /// run earlier has to test it with Exists.
    /// </summary>
    MenuWindowBase? window;
    UserMarketData userMarketData = null!;
    Action? closeFunc;

    public static UserMarketWindow Create(Action? closeFunc, NPCElement? npcElement, UserMarketData? userMarketData = null)
    {
        var market = new SceneObject(nameof(UserMarketWindow)).Add<UserMarketWindow>();
        market.closeFunc = closeFunc;
        // Without data from the caller, a new UserMarketData is added to this window's own object
        // and so shares its lifetime.
        market.userMarketData = userMarketData ?? UserMarketData.Create(npcElement, market.Object);
        return market;
    }

    /// <summary>
    /// The runtime calls this when the module is initialised, so the window is tied to its NPC type
    /// without any explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.StreetStall, npc => Create(null, npc).Object, NpcServices.Ending.QuestsAndReport);

    public void OnClickClose()
    {
        closeFunc?.Invoke();
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        UIManager.MainUIVisible = false;
        UIManager.AddDeleteUIObject(Object, false);
    }

    protected override void OnStart() => StartTask(OpenTask());

    /// <summary>
    /// Also runs when the visit ends before a menu was built, as after the maintenance notice.
    /// </summary>
    protected override void OnDestroy()
    {
        taskBlockGroup.Dispose();
        if (window.Exists())
            window.Object.Destroy();
        UIManager.MainUIVisible = true;
    }

    IEnumerator OpenTask()
    {
        var isClosed = false;
        yield return CommonUtilBase.WhileConnecting(PaidShopUtil.GetIsACShopMaintenance((closed, _) => isClosed = closed));
        if (isClosed)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, StreetStallSelectUI13);
            OnClickClose();
            yield break;
        }
        // Buying and offering depend on this, while the third button does not, so a player without
        // a linked phone can still get at existing offers. The link counts only if the constant
        // demands it, and a GM is exempt.
        var isFull = !GlobalResources.instance.constData.userMarketNeedSms || CommonApi.isLastAuthGm || ZovAuthService.isSmsLinked;
        yield return TellWhatBecameOfOffers(isArrival: true);
        window = MenuWindowBase.Create(Text(StreetStallSelectUI1), UiWindowNameEnum.Unknown, OnClickClose);
        window.maxButtonPerRow = 5;
        window.AddButton(Text(StreetStallSelectUI3), () => Open(() => ProductsBuyController.Create(userMarketData)), isFull);
        window.AddButton(Text(StreetStallSellCheckUI1), () => Open(() => ProductsRegistContentViewController.Create(userMarketData)), isFull);
        window.AddButton(Text(StreetStallSellCancelUI5), () => Open(() => ProductsUnRegistController.Create(userMarketData)));
    }

    IEnumerator TellWhatBecameOfOffers(bool isArrival)
    {
        // Stays empty if the callback does not come or there is nothing to tell; no dialog is
        // shown then.
        var report = "";
        yield return CommonUtilBase.WhileConnecting(Collect(text => report = text, isArrival));
        if (report.Length > 0)
            yield return OkDialog.Tell(StreetStallSelectUI5, report);
    }

    // Collects the results of the player's offers. Items that do not fit into the bag are only mentioned when the player opens the market,
    // not after each of its windows.
    IEnumerator Collect(Action<string> report, bool isArrival)
    {
        // The order matters: the balance is read after the sales are collected, so that it
        // includes the coins just gained.
        yield return userMarketData.SalesCollectionTask(report, tellsOfStuck: isArrival);
        yield return userMarketData.UpdateMoneyItemCount();
    }

    void Open(Func<FrameWindowController> create)
    {
        StartTask(taskBlockGroup.Alone(() => Show(create)));
    }

    IEnumerator Show(Func<FrameWindowController> create)
    {
        UIUtil.Visible(window!, false);
        // Other players may have bought something in the meantime, so the offers are checked again.
        yield return TellWhatBecameOfOffers(isArrival: false);
        var choice = create();
        choice.frameWindowNavigation.PushFrameWindow(choice, false);
        yield return Until.Gone(choice);
        // The menu may have been destroyed while the other window was open, and must not be
        // touched then.
        if (!window.Exists())
            yield break;
        UIManager.MainUIVisible = false;
        UIUtil.Visible(window, true);
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
