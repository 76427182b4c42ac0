using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Stands behind somebody's shop as long as the player is there: asks what he wants, and opens that.</summary>
public sealed partial class ShopWindowManager : Component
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
}
