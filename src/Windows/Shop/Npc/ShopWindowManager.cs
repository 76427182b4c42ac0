using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Stands behind somebody's shop as long as the player is there: asks what he wants, and opens that.</summary>
public sealed class ShopWindowManager : Component
{
    int shopNo;
    NPCType npcType;
    MenuWindowBase? menu;
    FrameWindowController? opened;

    /// <summary>Opens the shop of somebody in the field. Its object lasts until the player leaves.</summary>
    public static ShopWindowManager Create_Shop(int shopNo, NPCType npcType)
    {
        var manager = Create();
        manager.shopNo = shopNo;
        manager.npcType = npcType;
        manager.CreateMenuWindow();
        return manager;
    }

    /// <summary>Lets the player give things for the points of his guild. Its object lasts until he is done.</summary>
    public static ShopWindowManager Create_GuildPoint()
    {
        var manager = Create();
        manager.npcType = NPCType.Guild;
        manager.isGuildPointGet = true;
        manager.StartTask(manager.StartSellWindow(manager.CloseAll));
        return manager;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var kind in (ReadOnlySpan<NPCType>)[NPCType.Shop, NPCType.WeaponShop, NPCType.ArmorShop])
            NpcServices.AddWindow(kind, npc => Create_Shop(npc.shopNo, npc.npcType).Object, NpcServices.Ending.QuestsAndReport);
    }

    public void CreateMenuWindow()
    {
        var (title, helpBook) = npcType switch
        {
            NPCType.Shop => (StringTable.GetStringTable(ShopTopUI3), UiWindowNameEnum.ShopBuySellSelectWindow_Shop),
            NPCType.WeaponShop => (StringTable.GetStringTable(ShopTopUI1), UiWindowNameEnum.ShopBuySellSelectWindow_Weapon),
            NPCType.ArmorShop => (StringTable.GetStringTable(ShopTopUI2), UiWindowNameEnum.ShopBuySellSelectWindow_Armor),
            _ => ("", UiWindowNameEnum.Unknown),
        };
        menu = MenuWindowBase.Create(title, helpBook, CloseAll);
        AddChoice(ShopBuyCountInputUI3, StartBuyWindow);
        AddChoice(ShopSellCountInputUI8, callBack => StartTask(StartSellWindow(callBack)));
        if (GlobalResources.instance.constData.enableIntegratePetBox)
            AddChoice(PetManageUI4, callBack => GoOnAfter(PetSellController.Create(), callBack));
    }

    public void StartBuyWindow(Action callBack)
    {
        var window = ItemBuyController.Create(shopNo);
        window.frameWindowNavigation.PushFrameWindow(window, false);
        GoOnAfter(window, callBack);
    }

    public IEnumerator StartSellWindow(Action callBack)
    {
        yield return CommonUtilBase.WhileConnecting(LoadPacket());
        GoOnAfter(ItemSellController.Create(this), callBack);
    }

    public void CloseAll() => Object.Destroy();

    protected override void OnCreate()
    {
        UIManager.MainUIVisible = false;
        UIManager.AddDeleteUIObject(Object, false);
    }

    protected override void OnDestroy()
    {
        if (menu.Exists())
            menu.Object.Destroy();
        if (opened.Exists())
            opened.Object.Destroy();
    }

    static ShopWindowManager Create() => new SceneObject(nameof(ShopWindowManager)).Add<ShopWindowManager>();

    /// <summary>The menu makes room for what it opens, and comes back after it.</summary>
    void AddChoice(StringTable.TableData text, Action<Action> open) => menu!.AddButton(StringTable.GetStringTable(text), () =>
    {
        UIUtil.Visible(menu, false);
        open(() => UIUtil.Visible(menu, true));
    });

    // The window has brought the main screen back.
    void GoOnAfter(FrameWindowController window, Action callBack)
    {
        opened = window;
        window.onCloseWindowEvent.Add(() =>
        {
            if (!this.Exists())
                return;
            UIManager.MainUIVisible = false;
            callBack();
        });
    }

    // What the player has, read anew each time before he sells.

    public ConsumableEquipChecker equipChecker { get; } = new();
    public List<Bag> myItemList { get; } = [];
    public long myMoney { get; private set; }

    /// <summary>Whether things go for guild points, of which the own guild has so many.</summary>
    public bool isGuildPointGet { get; private set; }
    public long myGP { get; private set; }
    public int bagFrameMax { get; private set; }

    IEnumerator LoadPacket()
    {
        yield return NetManager.inst.ExchangePacket<ChrStatResponsePacket>(status => myMoney = status.inAccountMoney, new ChrStatRequestPacket());
        yield return CommonApi.GetInventoryItemListStart(bag =>
        {
            myItemList.Clear();
            myItemList.AddRange(bag.inBag);
            bagFrameMax = bag.inBagFrameCount;
        });
        yield return equipChecker.Initialize();
        if (isGuildPointGet)
            yield return CommonApi.GetGuildInfoStart((guild, _) => myGP = guild.deliveryPoint, 0, false);
    }
}
