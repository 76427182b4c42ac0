using System.Collections;

namespace PaidShop;

// Opens the details of a clicked icon, and switches to the previous or next product.
public partial class PaidShopManager
{
    /// <summary>Side from which the next page slides in: 1 for right, -1 for left.</summary>
    int side = 1;

    void OnClickIconSelect(PaidShopIconBase icon)
    {
        if (isBusy || !window!.interactable)
            return;
        switch (icon.type)
        {
            case IconType.WebView: StartTask(WebViewSelectTask(icon.gachaDetailInfo!.explain1)); break;
            case IconType.Cource: StartTask(WebViewSelectTask(icon.productData!.explain1)); break;
            case IconType.Item: StartTask(ProductSelectTask(icon.productData!)); break;
            case IconType.Gacha or IconType.FreeGacha or IconType.GameGacha: StartTask(GachaSelectTask(icon.gachaDetailInfo!)); break;
        }
    }

    IEnumerator GachaSelectTask(GachaDetailInfo info)
    {
        window!.interactable = false;
        ShowFrame(isDetail: true);
        if (info.box_flg)
            yield return CommonUtilBase.WhileConnecting(BoxGachaInfoUpdate(null, info));
        if (info.box_flg || info.switch_prices)
            yield return CommonUtilBase.WhileConnecting(GachaSetUpdate(null, info));
        if (info.switch_prices)
            window.UpdatePrice();
        yield return Open(detail => detail.SetGachaInfo(imageManager, info));
    }

    IEnumerator ProductSelectTask(ProductData info)
    {
        window!.interactable = false;
        ShowFrame(isDetail: true);
        return Open(detail => detail.SetProductInfo(imageManager, info));
    }

    IEnumerator Open(Action<PaidShopDetailWindow> fill)
    {
        StartTask(detailWindow!.OpenTask(side));
        fill(detailWindow);
        yield return null;
        detailWindow.UpdateLayout();
        window!.SelectFirstObject();
    }

    IEnumerator CloseDetailTask()
    {
        window!.currentPage?.SortIconCell();
        ShowFrame(isDetail: false);
        yield return detailWindow!.CloseTask();
        detailWindow.ReleaseInfo();
        window.interactable = true;
        window.currentPage?.ActivePage();
        window.SelectFirstObject();
    }

    /// <summary>Shows the previous or next product.</summary>
    void Step(int direction)
    {
        side = direction;
        if (isBusy || detailWindow!.isBusy)
            detailWindow!.UpdateBounds();
        else
            StartTask(ReselectTask(direction > 0 ? window!.GetNextProduct() : window!.GetPrevProduct()));
    }

    IEnumerator ReselectTask(PaidShopIconBase? icon)
    {
        if (icon is null)
        {
            detailWindow!.UpdateBounds();
            yield break;
        }
        if (icon.type is not (IconType.WebView or IconType.Cource))
        {
            detailWindow!.ReleaseInfo();
            window!.interactable = true;
        }
        else
            yield return CloseDetailTask();
        icon.onClick.Raise(icon);
    }

    /// <summary>
    /// Opens a web page. The parameter has up to four lines: the address, whether to ask for the player's age, and whether coins and
    /// subscriptions may change.
    /// </summary>
    IEnumerator WebViewSelectTask(string param)
    {
        isBusy = true;
        var lines = param.Split('\n');
        yield return CommonUtil.LoginWebShop(lines[0], Says(1));
        if (Says(3))
        {
            var isChanged = false;
            yield return CommonUtilBase.WhileConnecting(PayingCourseInfo.UpdateCourseInfo(changed => isChanged = changed, GameSystem.inst));
            if (isChanged && NetManager.inst.isLogin)
                yield return CommonApi.ShopCourseAffectStart(_ => { });
        }
        var isOpen = true;
        if (Says(2))
            yield return UpdateCoinsOrClose(isHere => isOpen = isHere);
        isBusy = !isOpen;

        bool Says(int line) => lines.ElementAtOrDefault(line) != "false";
    }

    IEnumerator HelpTask()
    {
        if (!window!.interactable)
            yield break;
        isBusy = true;
        yield return CommonUtil.LoginWebShop(PaidShopUtil.GetHelpUrl((int)window.currentCategory));
        isBusy = false;
    }
}
