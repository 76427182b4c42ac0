/*
 * Lets the player choose how many pieces of a product to buy and passes the choice on to whoever
 * opened the window. WireProduct connects the buttons once, SetStack starts a new product at one
 * piece, and later changes go through SetPurchaseNum, which keeps the number in range and redraws
 * text, price and button. ShowThing also serves prize draws, which pass null.
 */
using SystemExtension.GameNumber;
using static StringTable;

namespace PaidShop;

// Details of a product: the number of pieces to buy, and a preview.
public partial class PaidShopDetailWindow
{
    [Bound] Text _buyText = null!;
    [Bound] Text _buyValueText = null!;
    [Bound] RepeatButton _minusButton = null!;
    [Bound] RepeatButton _plusButton = null!;
    [Bound] Button _buyButton = null!;
    [Bound] Image _gemImage = null!;
    [Bound] AtlasImage _itemImage = null!;
    int purchaseNum = 1, maxStack = 1;

    public GameEvent<ProductData, int> onClickProduct { get; } = new();

    void WireProduct()
    {
        _minusButton.onClick.Add(() => SetPurchaseNum(purchaseNum - 1));
        _plusButton.onClick.Add(() => SetPurchaseNum(purchaseNum + 1));
        _buyButton.OnClick.Add(() =>
        {
            if (!isBusy && !isManagerBusy() && productData is { } product)
                onClickProduct.Raise(product, purchaseNum);
        });
    }

    void SetStack(ItemElement? item)
    {
        // A missing item or a stack size below 1 counts as 1, and then there is nothing to choose.
        maxStack = Math.Max(item?.maxStack ?? 1, 1);
        var hasChoice = maxStack > 1;
        _minusButton.Object.Active = hasChoice;
        _plusButton.Object.Active = hasChoice;
        _gemImage.Sprite = PaidShopManager.GetGemImage(productData!.coin_expense_type);
        SetPurchaseNum(1);
    }

    /// <summary>Updates the remaining limit after a purchase.</summary>
    public void UpdatePurchase()
    {
        UpdateTag();
        // Setting the same number again lowers it if fewer purchases are left now, and refreshes
        // the buy button.
        if (productData is not null)
            SetPurchaseNum(purchaseNum);
    }

    void SetPurchaseNum(int number)
    {
        // The inner clamp yields an upper bound of at least 1, so the outer range stays valid when
        // no purchases are left. With 3 left and a maxStack of 10, a request for 4 gives 3; with 0
        // left, it gives 1.
        purchaseNum = Math.Clamp(number, 1, Math.Clamp(productData!.purchasesLeft, 1, maxStack));
        _buyText.Value = GetStringTable(TableData.PaidShopUI17, purchaseNum);
        _buyValueText.Value = (purchaseNum * productData.price).DigitText();
        _extraGemTypeIcon.Active = productData.canFreeCoin;
        _buyButton.Interactable = !productData.isOverPurches;
    }

    // Shows a preview of the item, on the player's character if it can be worn. Items without a model show their icon.
    void ShowThing(ItemElement? item)
    {
        // ShowItem has to come first, because it must run for null too.
        var isPicture = !preview.ShowItem(item) && item is not null;
        _itemImage.Object.Active = isPicture;
        if (isPicture)
            AtlasResources.inst.SetItemSpriteAtlas(_itemImage, item!.iconPath);
        else if (productData?.outfit is { Length: > 1 } outfit)
            preview.avatarViewer.PreviewUpdate(GELM.Preview.AvatarViewer.LookWith(outfit));
    }
}
