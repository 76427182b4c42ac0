using System.Collections;

namespace PaidShop;

// From an icon to what it stands for, and on to its neighbours.
public partial class PaidShopManager
{
    /// <summary>From where the next page comes in.</summary>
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

    /// <summary>Shows what stands beside the chosen thing.</summary>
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

    /// <summary>Shows a page of the web: its path, and then whether it asks for an age, changes the coins or the courses.</summary>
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
