using GELM.Preview;
using ImageType = PaidShopImageInfo.ImageType;

namespace PaidShop;

/// <summary>Target of an icon, such as a prize draw, a product or a web page.</summary>
public enum IconType { None, Gacha, FreeGacha, WebView, Item, Cource, GameGacha }

/// <summary>
/// Base class of all icons for prize draws and products. Plain items show their own icon, so no picture is downloaded for them.
/// </summary>
public abstract class PaidShopIconBase : ButtonControlBase<PaidShopIconBase>
{
    const float BesideTheDate = 52;

    [Bound] Text titleText = null!;
    [Bound] Text timeText = null!;
    [Bound] SceneObject timeRoot = null!;
    [Bound] SceneObject badgeIcon = null!;
    [Bound] RawImage iconImage = null!;
    [Bound] AtlasImage itemImage = null!;
    [Bound] RawImage figureImage = null!;

    public IconType type { get; private set; }
    public GachaDetailInfo? gachaDetailInfo { get; private set; }
    public ProductData? productData { get; private set; }

    public int productId => gachaDetailInfo?.gacha_id ?? productData?.product_id ?? 0;

    /// <summary>Position among icons of the same section. Products that are no longer available come last.</summary>
    public int cellSortPriority => gachaDetailInfo?.sortPriority ?? productData?.sortPriority ?? 0;

    public bool badgeEnable
    {
        get => badgeIcon.Active;
        set => badgeIcon.Active = value;
    }

    public virtual void SetInfo(GachaDetailInfo gacha)
    {
        gachaDetailInfo = gacha;
        type = gacha switch
        {
            { category: (int)GachaCategory.Free } => IconType.FreeGacha,
            { category: (int)GachaCategory.WebView } => IconType.WebView,
            { inGameGachaElement: not null } => IconType.GameGacha,
            _ => IconType.Gacha,
        };
        SetTexts(gacha.name, PaidShopUtil.GetLimitString(gacha.purchase_end_date, gacha.sale_limit_date));
    }

    public virtual void SetInfo(ProductData product)
    {
        productData = product;
        type = product.product_type == PaidShopUtil.MONTHLY_COURSE_TYPE_CODE ? IconType.Cource : IconType.Item;
        SetTexts(product.name, PaidShopUtil.GetLimitString(product.purchase_end_date, product.sale_limit_date));
        if (GlobalResources.instance.itemData.Find(product.game_id) is { } item)
            AtlasResources.inst.SetItemSpriteAtlas(itemImage, item.iconPath);
    }

    public virtual void RequestResource(PaidShopImageManager manager)
    {
        manager.RequestImage(picture => Show(iconImage, picture), ImageType.Icon, gachaDetailInfo?.icon_img_url ?? productData?.icon_img_url ?? "");
        if (productData?.outfit is { Length: > 0 } outfit)
            manager.GetOrAddComponent<CostumePictures>().Request(outfit, figureImage, itemImage.Object);
    }

    /// <summary>Updates the price and the limits.</summary>
    public void UpdatePrice()
    {
        if (gachaDetailInfo is { } gacha && (type == IconType.FreeGacha || gacha.hasRevolingLimit || gacha.switch_prices))
            SetInfo(gacha);
        else if (productData is { hasPurchesLimit: true } product)
            SetInfo(product);
    }

    protected static void Show(RawImage image, Texture? picture)
    {
        if (!image.Exists())
            return;
        image.Texture = picture;
        image.Object.Active = picture is not null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        badgeEnable = false;
        iconImage.Object.Active = false;
        itemImage.Object.Active = false;
        figureImage.Object.Active = false;
    }

    void SetTexts(string name, string? limit)
    {
        itemImage.Object.Active = productData is { game_id: > 0 } && !figureImage.Object.Active;
        titleText.Value = name;
        timeText.Value = limit ?? "";
        timeRoot.Active = !string.IsNullOrEmpty(limit);
        figureImage.Object.Rect.AnchoredPosition = new(timeRoot.Active ? BesideTheDate : 0, 0);
    }
}
