/*
 * Shows one button for each kind of goods in a shop and lists the goods of the chosen kind.
 * SetData sets up the buttons and turns one on; its toggle handler then calls OnCategoryIcon,
 * which fills the rows. StepCategory goes the same way by turning on a neighbouring toggle.
 * Buttons are reused between calls of SetData, and the active ones stand in the order of
 * contentDictionary, so one index serves for both.
 */
using static ItemBuyData;
using static ItemElement.NewItemSubKind;
using static ItemElement;
using static StringTable.TableData;

/// <summary>Lists the goods of a shop, one kind at a time.</summary>
public sealed class ItemBuyCategoryRecipeViewController : ItemBuyListViewController<Goods>
{
    /// <summary>
    /// Alpha of the buttons whose kind is not chosen; the chosen one has 1.
    /// </summary>
    const float OtherCategory = 0.5f;

    static readonly Dictionary<NewItemSubKind, StringTable.TableData> Clothes = new()
    {
        [HEAD] = ShopCategorySelectUI4,
        [TOP_BODY] = ShopCategorySelectUI5,
        [UNDER_BODY] = ShopCategorySelectUI6,
        [ACCESSORY] = ShopCategorySelectUI7,
        [JEWEL] = ItemDetailUI36,
        [SHIELD] = ItemDetailUI52,
        [COMPOSITE_HEAD_TOP_UNDER] = ItemDetailUI55,
        [COMPOSITE_HEAD_TOP] = ItemDetailUI56,
        [COMPOSITE_TOP_UNDER] = ItemDetailUI57,
        [COMPOSITE_ALL] = ItemDetailUI70,
    };

    /// <summary>
    /// Grows but does not shrink: buttons that the current shop does not need stay at the end,
    /// inactive.
    /// </summary>
    readonly List<ItemBuyCategoryIcon> categoryIconList = [];
    ItemBuyCategoryRecipeView view = null!;
    ItemBuyData shop = null!;
    List<Goods> shownGoods = [];

    public Action? onCategoryIcon { get; set; }

    protected override SmartScrollController list => view.recipeScrollController;

    public override void SetData(BasketData data)
    {
        base.SetData(data);
        shop = (ItemBuyData)data;
        // Removes the rows of earlier goods. In a shop without goods nothing below would replace
        // them.
        ShowItems([]);
        // Once all are hidden, AddCategory takes them up again from the first, which keeps their
        // order equal to that of the kinds.
        foreach (var icon in categoryIconList)
            icon.Object.Active = false;
        foreach (var (kinds, goods) in shop.contentDictionary)
            AddCategory(kinds, goods);
        // An empty shop must skip this, because FirstOfUse reads the first kind.
        if (shop.contentDictionary.Count > 0)
            categoryIconList[FirstOfUse()].toggle.IsOn = true;
    }

    // Shops open with the kind of weapon that has the most goods for the player's job. The first kind may only contain a few that every job
    // can use.
    int FirstOfUse()
    {
        // Compares only kinds that share the main kind of the first. With 2, 7 and 7 goods for the
        // player's job the result is the second, since MaxBy keeps the first of equals; if no
        // goods are for that job, it is the first.
        var kinds = shop.contentDictionary.Keys.ToArray();
        return Enumerable.Range(0, kinds.Length).Where(i => kinds[i].mainKind == kinds[0].mainKind)
            .MaxBy(i => shop.contentDictionary[kinds[i]].Count(one => one.itemElement.isForOwnJob));
    }

    public void OnCategoryIcon(Kinds kinds, List<Goods> goods)
    {
        // shownGoods has to change before the rows are loaded, because OnShowCell compares each
        // row with its first entry. The callback comes last, so that its receiver can already
        // choose one of the new rows.
        view.categoryNameText.Value = GetCategoryName(kinds);
        shownGoods = goods;
        ShowItems(goods);
        list.SetPosition(0);
        onCategoryIcon?.Invoke();
    }

    /// <summary>Chooses the first item that the player can wear, or else the first of the list.</summary>
    public override bool SelectHeadCell()
    {
        // FindIndex gives -1 when nothing suits the character, and Max turns that into row 0. If
        // there are no rows at all, SelectCell returns false.
        var first = Math.Max(0, shownGoods.FindIndex(goods => goods.itemElement.isForOwnCharacter));
        list.SetPosition(first);
        return SelectCell(first);
    }

    public bool StepCategory(int step)
    {
        // The toggles themselves are the record of which kind is chosen; no index is stored.
        var next = categoryIconList.FindIndex(icon => icon.toggle.IsOn) + step;
        // An inactive button is as much an end as the end of the list, since active ones come
        // first.
        if (next < 0 || next >= categoryIconList.Count || !categoryIconList[next].Object.Active)
            return false;
        categoryIconList[next].toggle.IsOn = true;
        // Scrolls in proportion, from 0 for the first button to 1 for the last: with five kinds,
        // index 2 gives 2 / 4 = 0.5.
        view.categoryIconScrollView.HorizontalNormalizedPosition = next / (shop.contentDictionary.Count - 1f);
        return true;
    }

    protected override ItemCellDispData CellDataOf(Goods item)
    {
        var cell = shop.CellOf(item);
        // Goods that the player does not own get no count line.
        if (shop.OwnedCount(item.itemElement) is > 0 and var count)
            cell.AddValue(StringTable.GetStringTable(ShopBuyCountInputUI1, count));
        return cell;
    }

    // With keys or a gamepad, going up from the first row leads to the button of the chosen kind of goods, not to the button that happens
    // to be right above.
    protected override void OnShowCell(SceneObject cell, Goods item) =>
        cell.GetBelow<ItemCell>()!.Button.Navigation.Up = item == shownGoods[0] ? categoryIconList.Find(icon => icon.toggle.IsOn)?.toggle : null;

    protected override void OnCreate()
    {
        view = Get<ItemBuyCategoryRecipeView>()!;
        base.OnCreate();
    }

    void AddCategory(Kinds kinds, List<Goods> goods)
    {
        // A new button is made only when this shop has more kinds than there are buttons so far.
        var icon = categoryIconList.Find(icon => !icon.Object.Active);
        if (icon is null)
        {
            icon = UIUtil.CreateUI<ItemBuyCategoryIcon>(ItemBuyCategoryIcon.path, view.categoryIconScrollView.Content!.Object);
            categoryIconList.Add(icon);
        }
        icon.Object.Active = true;
        // Needs at least one item in goods. ItemBuyData keeps to this, as it adds a kind only
        // together with its first item.
        icon.itemIcon.SetItemInfo(goods[0].itemElement);
        // A reused button still carries the handler for its earlier kind, which would show the
        // wrong goods.
        icon.toggle.OnValueChanged.Clear();
        icon.toggle.Group = view.categoryIconToggleGroup;
        icon.toggle.SetSilently(false);
        icon.toggle.OnValueChanged.Add(isOn => OnToggle(isOn));
        // The toggle was turned off before the handler was attached, so the dimmed look has to be
        // set by hand.
        OnToggle(false);

        void OnToggle(bool isOn)
        {
            icon.GroupState.Alpha = isOn ? 1 : OtherCategory;
            if (isOn)
                OnCategoryIcon(kinds, goods);
        }
    }

    /// <summary>
    /// The guarded ARMOR case must stay above the general one, or its sub-kinds would no longer
    /// share the accessory name.
    /// </summary>
    public static string GetCategoryName(Kinds kinds) => kinds.mainKind switch
    {
        NewItemKind.WEAPON => WeaponName(kinds.subKind),
        NewItemKind.AVATAR_WEAPON => $"{StringTable.GetStringTable(ShopCategorySelectUI9)} {WeaponName(kinds.subKind)}",
        NewItemKind.ARMOR when kinds.subKind is (>= PIERCE and <= BELT) or ELEMENT_ACCESSORY => ClothesName(ACCESSORY),
        NewItemKind.ARMOR => ClothesName(kinds.subKind),
        NewItemKind.AVATAR_ARMOR => $"{StringTable.GetStringTable(ShopCategorySelectUI10)} {ClothesName(kinds.subKind)}",
        NewItemKind.COLLECTION => StringTable.GetStringTable(ItemBagMenuUI11),
        _ => StringTable.GetStringTable(ItemBagMenuUI6),
    };

    static string WeaponName(NewItemSubKind subKind) => GlobalResources.instance.weaponCategoryData.Find((int)subKind, 0)?.weaponCategoryName ?? "";

    static string ClothesName(NewItemSubKind subKind) => Clothes.TryGetValue(subKind, out var name) ? StringTable.GetStringTable(name) : "";
}
