using System.Collections;
using System.Runtime.CompilerServices;
using AvatarGarage;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The menu of whoever keeps the wardrobe. It is hidden while one of its windows is open.</summary>
public partial class AvatarWarehouseMenuWindowController : Component
{
    MenuWindowBase _menuWindow = null!;

    public static AvatarWarehouseMenuWindowController Create() =>
        new SceneObject(nameof(AvatarWarehouseMenuWindowController)).Add<AvatarWarehouseMenuWindowController>();

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.AvatarWarehouse, _ => Create().Object);

    protected override void OnStart()
    {
        UIManager.AddDeleteUIObject(Object, false);
        _menuWindow = MenuWindowBase.Create(StringTable.GetStringTable(AvatarWarehouseUI1), UiWindowNameEnum.AvatarWarehouseTopMenu, OnClose);
        CreateButtons(_menuWindow);
    }

    protected override void OnDestroy()
    {
        if (_menuWindow.Exists())
            _menuWindow.Object.Destroy();
    }

    protected virtual void CreateButtons(MenuWindowBase window)
    {
        AddWindow(AvatarWarehouseUI2, () => AvatarWarehouseDrawerWindowController.Create(null));
        AddWindow(AvatarWarehouseUI86, () => AvatarWarehouseTradeController.Create(null));
        window.AddButton(StringTable.GetStringTable(AvatarWarehouseUI4), OpenDialog);
        if (GlobalResources.instance.constData.enableAvatarToAvatarGarage)
            window.AddButton(StringTable.GetStringTable(AvatarWarehouseUI87), () => OnSelectTransferFromInventory());

        void AddWindow(StringTable.TableData name, Func<FrameWindowControllerAbstract> open) => window.AddButton(StringTable.GetStringTable(name), () =>
        {
            window.Object.Active = false;
            open().onCloseWindowEvent.Add(() =>
            {
                if (!window.Exists())
                    return;
                window.Object.Active = true;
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
        var reply = new AvatarGarageMoveFromShopResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<AvatarGarageMoveFromShopResponsePacket>(answer => reply = answer, new AvatarGarageMoveFromShopRequestPacket()));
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
        if (this.Exists())
            Object.Destroy();
    }
}
