using System.Collections;
using System.Runtime.CompilerServices;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shop for furniture, which is bought one piece at a time.</summary>
public sealed class MyRoomFurnitureBuyController : FrameWindowController
{
    MyRoomFurnitureBuyContentView contentView = null!;
    List<MyRoomShopItemCategoryElement> categories = [];
    MyRoomShopItemElement? selectShopItemElement;
    long myMoney;

    public override string frameTitle => GetStringTable(MyRoomUI7);

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI7, navigation => Create(navigation));

    public static MyRoomFurnitureBuyController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomFurnitureBuyController>(navigation);

    protected override IEnumerator StartWindow()
    {
        var now = SceneManager.serverTimeManager.EmulationTime;
        var level = 1;
        yield return CommonUtilBase.WhileConnecting(Ask());
        categories = GlobalResources.instance.myRoomShopItemCategoryData.FindAll(level, now);
        ShowPage("GELM/MyRoom/MyRoomFurnitureBuyContentView");

        IEnumerator Ask()
        {
            yield return CommonApi.GetServerTimeOnLocale(time => now = time);
            yield return CommonApi.GetMyRoomBaseInfo((result, info) => level = result == GAMEAPIRESULT_OK ? info.housing_level : level, PlayerController.inst.playerNo);
        }
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomFurnitureBuyContentView)info.contentView!;
        contentView.button.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking && selectShopItemElement is { } product)
                StartTask(Buy(product));
        });
        foreach (var category in categories)
        {
            var row = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, contentView.categoryScrollView.Content!.Object);
            row.text.Value = category.name;
            row.toggle.Group = contentView.categoryToggleGroup;
            row.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    ShowCategory(category.id);
            });
            row.toggle.GetOrAddComponent<PressedByFocus>().choices = contentView.productToggleGroup;
            if (category == categories[0])
                row.toggle.IsOn = true;
        }
        StartTask(UpdateMoney());
    }

    void ShowCategory(int category)
    {
        var list = contentView.productScrollView.Content!.Object;
        list.ClearCopies();
        contentView.productScrollView.VerticalNormalizedPosition = 1;
        TextSubtitleToggleBar? first = null;
        foreach (var product in GlobalResources.instance.myRoomShopItemData.FindAll(category))
        {
            if (product.item_element is not { } item)
                continue;
            var row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, list);
            row.titleText.Value = item.jpName;
            row.subTitleText.Value = GetStringTable(MyRoomUI11, product.purchase_price);
            row.toggle.Group = contentView.productToggleGroup;
            row.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    Choose(product);
            });
            row.toggle.GetOrAddComponent<PressedByFocus>().next = contentView.button;
            first ??= row;
        }
        first?.toggle.IsOn = true;
    }

    void Choose(MyRoomShopItemElement product)
    {
        selectShopItemElement = product;
        contentView.ShowFurniture(product.item_id);
        ShowMoney();
    }

    void ShowMoney()
    {
        var price = selectShopItemElement?.purchase_price ?? 0;
        contentView.priceAmountText.Value = GetStringTable(MyRoomUI11, price);
        contentView.myMoneyAmountText.Value = NeedText.Mark(GetStringTable(MyRoomUI11, myMoney), myMoney >= price);
        contentView.button.Interactable = selectShopItemElement is not null && myMoney >= price;
    }

    IEnumerator UpdateMoney()
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(status => myMoney = status.inAccountMoney));
        ShowMoney();
    }

    IEnumerator Buy(MyRoomShopItemElement product)
    {
        using var block = taskBlockGroup.Block();
        var name = product.item_element?.jpName ?? "";
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MyRoomUI14),
            $"{name}\n{GetStringTable(MyRoomUI12)}: {GetStringTable(MyRoomUI11, product.purchase_price)}\n\n{GetStringTable(MyRoomUI15)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PurchaseMyRoomItem(reply => result = reply.result, product.id, 1));
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        yield return OkDialog.Create(null, GetStringTable(MyRoomUI7), result switch
        {
            GAMEAPIRESULT_OK => $"{GetStringTable(MyRoomUI16, name)}\n{GetStringTable(MyRoomUI17)}",
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => GetStringTable(MyRoomUI40),
            _ => GetStringTable(MyRoomUI35),
        }, BackgroundType.TintButton);
        yield return UpdateMoney();
    }
}
