using ImageType = PaidShopImageInfo.ImageType;

namespace PaidShop;

/// <summary>An icon of the first page. Products that are no longer available are hidden.</summary>
public sealed class PaidShopPickupIconCell : PaidShopIconBase
{
    [Bound] RawImage saleImage = null!;
    [Bound] Text detailText = null!;
    [Bound] Image extraGemTypeIcon = null!;
    [Bound] SceneObject freeBadge = null!;

    public override void SetInfo(GachaDetailInfo gacha)
    {
        base.SetInfo(gacha);
        Fill(gacha.category != (int)GachaCategory.Free && gacha.gacha_set is [{ canFreeCoin: true }, ..], gacha.isOverRevoling);
        freeBadge.Active = gacha.free_remaining > 0;
    }

    public override void SetInfo(ProductData product)
    {
        base.SetInfo(product);
        Fill(product.canFreeCoin, product.isOverPurches);
    }

    public override void RequestResource(PaidShopImageManager manager)
    {
        base.RequestResource(manager);
        manager.RequestImage(ribbon => Show(saleImage, ribbon), ImageType.Icon, gachaDetailInfo?.ribbon_img_url ?? productData?.ribbon_img_url ?? "");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        saleImage.Object.Active = false;
    }

    void Fill(bool takesGivenCoins, bool isOver)
    {
        detailText.Value = StringTable.GetStringTable(StringTable.TableData.PaidShopUI11);
        extraGemTypeIcon.Object.Active = takesGivenCoins;
        Object.Active = !isOver;
    }
}
