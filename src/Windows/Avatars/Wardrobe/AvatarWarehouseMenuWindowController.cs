/*
 * Shows the wardrobe menu when the player talks to its NPC, and runs the two transfers that need
 * no window of their own. Register links the NPC type to Create, and OnStart then builds the menu
 * and its buttons. This component and the menu window are separate objects: closing the menu
 * destroys the component, and OnDestroy removes the window. The shop transfer is a single request,
 * while the transfer from bag and storage collects costumes first and sends them one by one. Both
 * end with a dialog chosen by the server's result.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using AvatarGarage;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Menu of the NPC who manages the wardrobe. It is hidden while one of its windows is open.</summary>
public class AvatarWarehouseMenuWindowController : Component
{
    MenuWindowBase _menuWindow = null!;

    public static AvatarWarehouseMenuWindowController Create() =>
        new SceneObject(nameof(AvatarWarehouseMenuWindowController)).Add<AvatarWarehouseMenuWindowController>();

    /// <summary>
    /// Runs when the module is loaded, so the NPC is connected without a call from elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.AvatarWarehouse, _ => Create().Object);

    protected override void OnStart()
    {
        UIManager.AddDeleteUIObject(Object, false);
        // Set before CreateButtons, which adds to this window. OnClose is handed over so that
        // closing the menu also ends this component.
        _menuWindow = MenuWindowBase.Create(StringTable.GetStringTable(AvatarWarehouseUI1), UiWindowNameEnum.AvatarWarehouseTopMenu, OnClose);
        CreateButtons(_menuWindow);
    }

    protected override void OnDestroy()
    {
        // The menu is an object of its own and would stay on screen without this. It can already
        // be gone if it was closed first.
        if (_menuWindow.Exists())
            _menuWindow.Object.Destroy();
    }

    protected virtual void CreateButtons(MenuWindowBase window)
    {
        AddWindow(AvatarWarehouseUI2, () => AvatarWarehouseDrawerWindowController.Create(null));
        AddWindow(AvatarWarehouseUI86, () => AvatarWarehouseTradeController.Create(null));
        window.AddButton(StringTable.GetStringTable(AvatarWarehouseUI4), OpenDialog);
        // The button for moving everything at once appears only if the game's constants allow it.
        if (GlobalResources.instance.constData.enableAvatarToAvatarGarage)
            window.AddButton(StringTable.GetStringTable(AvatarWarehouseUI87), () => OnSelectTransferFromInventory());

        void AddWindow(StringTable.TableData name, Func<FrameWindowControllerAbstract> open) => window.AddButton(StringTable.GetStringTable(name), () =>
        {
            // Hidden and not destroyed, so the same menu can return when the opened window closes.
            window.Object.Active = false;
            open().onCloseWindowEvent.Add(() =>
            {
                // The menu or this component may have been destroyed while the other window was
                // open, and then there is nothing to show again.
                if (!this.Exists() || !window.Exists())
                    return;
                window.Object.Active = true;
                // The menu is back on screen, so the main UI is hidden again.
                UIManager.MainUIVisible = false;
            });
        });
    }

    protected virtual void OpenDialog() => YesNoDialog.Create(isYes =>
    {
        if (isYes)
            StartTask(TransferShopBoxToAvatarWarehouseExec());
    }, StringTable.GetStringTable(AvatarWarehouseUI82), StringTable.GetStringTable(AvatarWarehouseUI37, AvatarWarehouseConstants.GetMaxTransferfromShop()));

    public IEnumerator TransferShopBoxToAvatarWarehouseExec()
    {
        // Starts as a failure, so that a missing reply leads to the error text and not to a
        // success with a count of 0.
        var reply = new AvatarGarageMoveFromShopResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<AvatarGarageMoveFromShopResponsePacket>(answer => reply = answer, new AvatarGarageMoveFromShopRequestPacket()));
        // The order matters: a full wardrobe has its own text and must be tested before the case
        // for all other failures. The counts are looked at only for OK, so 0 gives the text with
        // the transfer limit, and 3 gives the success text with 3.
        OkDialog.Create(null, StringTable.GetStringTable(AvatarWarehouseUI82), reply switch
        {
            { result: GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW } => StringTable.GetStringTable(AvatarWarehouseUI26),
            { result: not GAMEAPIRESULT_OK } => StringTable.GetStringTable(AvatarWarehouseUI39),
            { successCount: 0 } => StringTable.GetStringTable(AvatarWarehouseUI40, AvatarWarehouseConstants.GetMaxTransferfromShop()),
            _ => StringTable.GetStringTable(AvatarWarehouseUI38, reply.successCount),
        }, BackgroundType.TintButton);
    }

    public TaskHandle OnSelectTransferFromInventory() => StartTask(OnSelectTransferFromInventoryInternal());

    public void OnClose()
    {
        // Does nothing if the component is already gone. Otherwise OnDestroy follows and removes
        // the menu window.
        if (this.Exists())
            Object.Destroy();
    }

    // Moves all costumes from bag and storage into the wardrobe at once.

    public IEnumerator OnSelectTransferFromInventoryInternal()
    {
        // Hidden before the first dialog and shown again in the finally block, whichever way the
        // method ends.
        UIUtil.Visible(_menuWindow, false);
        try
        {
            var isMeant = false;
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(AvatarWarehouseUI88));
            if (!isMeant)
                yield break;
            var costumes = new List<(InventoryType place, long uid)>();
            // The search adds to this list while the connecting display is up; only its length and
            // entries are used afterwards.
            yield return CommonUtilBase.WhileConnecting(FindFree(costumes));
            if (costumes.Count == 0)
            {
                yield return Tell(StringTable.GetStringTable(AvatarWarehouseUI91));
                yield break;
            }
            // PutAway adds the place of each accepted costume, which lets the message count bag
            // and storage separately.
            var moved = new List<InventoryType>();
            var result = GAMEAPIRESULT_OK;
            yield return PutAway(costumes, moved, answer => result = answer);
            // A refusal gives a text without counts, even if some costumes had been moved before
            // it.
            yield return Tell(result switch
            {
                // If the player stopped early, only the costumes that were really moved are counted.
                GAMEAPIRESULT_OK => StringTable.GetStringTable(AvatarWarehouseUI90, moved.Count(place => place == InventoryType.BAG),
                    moved.Count(place => place == InventoryType.GARAGE)),
                GAMEAPIRESULT_TOO_MANY_MONEY or GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER
                    or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => StringTable.GetStringTable(AvatarWarehouseUI92),
                _ => StringTable.GetStringTable(Common_ServerError),
            });
        }
        finally
        {
            // The menu can be destroyed while a dialog or request is running, so it is shown only
            // if it still exists.
            if (_menuWindow.Exists())
                UIUtil.Visible(_menuWindow, true);
        }
    }

    static IEnumerator FindFree(List<(InventoryType place, long uid)> costumes)
    {
        var checker = new ConsumableEquipChecker();
        // Loaded first, since the filter in Add depends on it to leave out costumes that are in
        // use.
        yield return checker.Initialize();
        yield return CommonApi.GetInventoryItemListStart(reply => Add(InventoryType.BAG, reply.inBag));
        yield return CommonApi.ListupGarageStart((items, _) => Add(InventoryType.GARAGE, items));

        // A costume must pass each test: it has an itemElement marked as avatar with isDeposit
        // set, it is not in use, and CanDeposit accepts it for this player. The place is kept with
        // the id because the request needs both.
        void Add(InventoryType place, Bag[] items) => costumes.AddRange(items
            .Where(item => item.itemElement is { isAvatar: true, isDeposit: not 0 } && !checker.IsUsedAvatar(item.itemUniqueNo)
                && item.CanDeposit(PlayerController.inst.playerNo, checkIn: true))
            .Select(item => (place, item.itemUniqueNo)));
    }

    /// <summary>Moves costumes one by one, so that the player can stop in between.</summary>
    static IEnumerator PutAway(List<(InventoryType place, long uid)> costumes, List<InventoryType> moved, Action<ServerApiResult> tell)
    {
        var isStopped = false;
        // Progress runs here before anything has moved, so the dialog opens with 0 of the total.
        // Its button only sets the flag, and the loop decides when to stop.
        var progress = OkManualDialog.Create(_ => isStopped = true, "", Progress(), StringTable.GetStringTable(Common_Stop_Title), BackgroundType.Tint);
        foreach (var (place, uid) in costumes)
        {
            var result = GAMEAPIRESULT_FAIL;
            yield return Morvik.ServerAPI.AvatarGaragePutItem(reply => result = reply.result, new(place, [new() { item_uid = uid, move_count = 1 }]));
            // Reported before the loop can end, so the caller also learns of the failure that
            // ended it.
            tell(result);
            if (result != GAMEAPIRESULT_OK)
                break;
            // Added only after an OK, so the progress and the closing message count costumes that
            // were accepted.
            moved.Add(place);
            progress.messageStr = Progress();
            // Checked between requests. If the player stops during the fifth, that one is still
            // completed and counted, and the sixth is not sent.
            if (isStopped)
                break;
        }
        // Reached after the last costume, a refusal or a stop, so the progress dialog is gone
        // before the caller shows the result.
        progress.Close();

        string Progress() => $"{StringTable.GetStringTable(AvatarWarehouseUI89)}\n{moved.Count}/{costumes.Count}";
    }

    static OkDialog Tell(string message) => OkDialog.Create(null, "", message, BackgroundType.TintButton);
}
