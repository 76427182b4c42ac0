using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>An icon with a price, for all pages but the first one. Products that are no longer available are darkened.</summary>
public sealed class PaidShopGachaIconCell : PaidShopIconBase
{
    [Bound] SceneObject itemDetailRoot = null!;
    [Bound] Text itemValueText = null!;
    [Bound] Image itemBuyGemImage = null!;
    [Bound] SceneObject gachaDetailRoot = null!;
    [Bound] GachaSetDisp[] gachaSets = null!;
    [Bound] SceneObject extraGemTypeIcon = null!;
    [Bound] SceneObject overRevolingEffect = null!;

    public override void SetInfo(GachaDetailInfo gacha)
    {
        base.SetInfo(gacha);
        if (gacha.category is (int)GachaCategory.Free or (int)GachaCategory.WebView)
            ShowDetail();
        else
            ShowSets(gacha.gacha_set);
        overRevolingEffect.Active = gacha.isOverRevoling;
    }

    public override void SetInfo(ProductData product)
    {
        base.SetInfo(product);
        if (type == IconType.Cource)
            ShowDetail();
        else
        {
            Show(isSet: false);
            itemBuyGemImage.Object.Active = true;
            itemBuyGemImage.Sprite = PaidShopManager.GetGemImage(product.coin_expense_type);
            itemValueText.Value = product.price.DigitText();
            extraGemTypeIcon.Active = product.canFreeCoin;
        }
        overRevolingEffect.Active = product.isOverPurches;
    }

    void ShowDetail()
    {
        Show(isSet: false);
        itemBuyGemImage.Object.Active = false;
        extraGemTypeIcon.Active = false;
        itemValueText.Value = GetStringTable(PaidShopUI11);
    }

    // If two sets of prize draws are offered, such as one draw or ten, the second set defines the currency for both.
    void ShowSets(GachaSet[] sets)
    {
        Show(isSet: true);
        var isForCoins = sets.Length > 1 ? sets[1].is_coin_available : sets is [{ is_coin_available: true }];
        extraGemTypeIcon.Active = isForCoins && sets[0].canFreeCoin;
        var lines = sets.Length > 1 && !isForCoins ? 1 : Math.Min(sets.Length, gachaSets.Length);
        for (var i = 0; i < gachaSets.Length; i++)
        {
            gachaSets[i].Object.Active = i < lines;
            if (i < lines)
                gachaSets[i].SetGachaSet(isForCoins ? SpinType.Gem : SpinType.Ticket, sets[i]);
        }
    }

    void Show(bool isSet)
    {
        gachaDetailRoot.Active = isSet;
        itemDetailRoot.Active = !isSet;
    }

    /// <summary>Price for a number of prize draws.</summary>
    public sealed class GachaSetDisp : Component
    {
        [Bound] Image gemImage = null!;
        [Bound] Image ticketImage = null!;
        [Bound] Text spinText = null!;
        [Bound] Text priceText = null!;

        public void SetGachaSet(SpinType type, GachaSet set)
        {
            spinText.Value = GetStringTable(PaidShopUI15, set.stack);
            priceText.Value = (type == SpinType.Gem ? set.price : set.price_gacha_point).DigitText();
            gemImage.Object.Active = type == SpinType.Gem;
            gemImage.Sprite = PaidShopManager.GetGemImage(set.coin_expense_type);
            ticketImage.Object.Active = type == SpinType.Ticket;
        }
    }
}
