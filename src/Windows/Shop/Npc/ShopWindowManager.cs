using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Runs the shop of an NPC: shows a menu and opens the chosen window.</summary>
public sealed partial class ShopWindowManager : Component
{
    int shopNo;
    NPCType npcType;
    MenuWindowBase? menu;
    FrameWindowController? opened;

    /// <summary>Opens the shop of an NPC. The returned object exists until the player leaves the shop.</summary>
    public static ShopWindowManager Create_Shop(int shopNo, NPCType npcType)
    {
        var manager = Create();
        manager.shopNo = shopNo;
        manager.npcType = npcType;
        manager.CreateMenuWindow();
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

    /// <summary>Adds a button to the menu. The menu is hidden while the button's window is open.</summary>
    void AddChoice(StringTable.TableData text, Action<Action> open) => menu!.AddButton(StringTable.GetStringTable(text), () =>
    {
        UIUtil.Visible(menu, false);
        open(() => UIUtil.Visible(menu, true));
    });

    // Hides the main screen again, because closing a window shows it, but it has to stay hidden as long as the shop is open.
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
}
