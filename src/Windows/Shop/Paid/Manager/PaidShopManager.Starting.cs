using System.Collections;
using static PaidShop.PaidShopManager.InitResult;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

// Loads everything that is needed before the shop opens.
public partial class PaidShopManager
{
    /// <summary>Seconds after which the player is told that the shop does not open.</summary>
    const double LongestWait = 90;

    string webGachaRevision = "", imageRevision = "";
    bool imageRefresh, isBuillingInitialized;
    ShopData shopData = new();
    List<ProductData> productDatas = [];
    List<GachaDetailInfo>? inGameGachaList;
    List<TimeLimitResourcePack>? timeLimitResourceList;
    FreeGachaRemainData? freeGachaRemainData;

    // Server time, by which the dates of offers are checked.
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    IEnumerator StartTask_All()
    {
        loadingGauge = LoadingWindow.Create();
        loadingGauge.ChangeACShopLoadMode();
        var isChanged = false;
        // These steps do not depend on each other, so they run at the same time to shorten the wait.
        Func<Action<InitResult>, IEnumerator>[] steps =
        [
            StartTask_GetWebState, StartTask_GetAuthedInfo, StartTask_GetGemInfo, StartTask_GetGoods, StartTask_GetProducts, StartTask_WaitResourceLoad,
            dst => StartTask_CheckSettings(dst, changed => isChanged = changed),
        ];
        var results = new InitResult[steps.Length + 1];
        Array.Fill(results, Fail);
        var tasks = steps.Select((step, i) => StartTask(step(result => results[i] = result))).ToList();
        var deadline = new RealSeconds(LongestWait);
        for (var i = 0; i < results.Length; i++)
        {
            loadingGauge.SetMainProgress((float)i / results.Length);
            // Unfinished payments are completed last, once all other steps have succeeded.
            if (i == steps.Length)
                tasks.Add(StartTask(StartTask_Accounting(result => results[^1] = result)));
            yield return new Until(() => tasks[i].IsDone || deadline.IsDone);
            if (isChanged)
            {
                yield return CommonApiBase.MessageBoxTask(GetStringTable(ApplicationMasterUpdateTitle), GetStringTable(ApplicationMasterUpdateText));
                NetManager.inst.LogoutStart();
                yield break;
            }
            if (results[i] == Okay)
                continue;
            tasks.ForEach(task => task.Stop());
            yield return InitFailCloseTask(results[i]);
            yield break;
        }
        loadingGauge.SetMainProgress(1);
        yield return null;
        loadingGauge.Object.Destroy();
        loadingGauge = null;
        BuildWindows();
        yield return null;
        window!.SwitchPage(defaultCategory, immediate: true);
        if (defaultProductId is { } product)
            window.SelectProduct(product);
        else
            window.SelectFirstObject();
    }

    static IEnumerator StartTask_CheckSettings(Action<InitResult> dst, Action<bool> tell)
    {
        yield return CommonUtil.CheckMorvikSettingTask(tell, notUpdateOnChanged: true);
        dst(Okay);
    }

    static IEnumerator StartTask_GetWebState(Action<InitResult> dst) => PaidShopUtil.GetIsACShopMaintenance((isClosed, error) =>
        dst(error is not null ? Fail_GetMaintenance : isClosed ? Maintenance : Okay));

    // Loads the prize draws that are paid with tickets of limited duration.
    IEnumerator StartTask_GetAuthedInfo(Action<InitResult> dst)
    {
        TimeLimitResourceListResponsePacket? reply = null;
        yield return CommonApi.TimeLimitResourceListGetStart(answer => reply = answer, TimeLimitResourceElement.ResourceType.GameGacha);
        var tables = GlobalResources.instance;
        if (reply is not null)
        {
            inGameGachaList = [];
            timeLimitResourceList = [];
        }
        foreach (var held in reply?.resources ?? [])
        {
            if (held.quantity < 1)
                continue;
            if (tables.timeLimitResourceData.Find(held.masterId) is { } resource)
                timeLimitResourceList!.Add(new(resource, held));
            foreach (var gacha in tables.gameGachasData.FindFromTimeLimitResourceId(held.masterId))
            {
                if (tables.paidShopGameGachaData.Find(gacha.id) is not { } shown)
                    continue;
                var info = new GachaDetailInfo();
                info.SetData(new PaidShopGameGachaElementPack(shown, gacha));
                inGameGachaList!.Add(info);
            }
        }
        dst(Okay);
    }

    IEnumerator StartTask_GetGemInfo(Action<InitResult> dst) => UpdateCoinInfo(isHere => dst(isHere ? Okay : Fail_GetGem));

    IEnumerator StartTask_GetGoods(Action<InitResult> dst)
    {
        foreach (var step in (Func<Action<InitResult>, IEnumerator>[])[StartTask_GetRevisions, StartTask_GetGachaInfo, StartTask_DeleteImage])
        {
            var result = Fail;
            yield return step(answer => result = answer);
            if (result == Okay)
                continue;
            dst(result);
            yield break;
        }
        dst(Okay);
    }

    IEnumerator StartTask_GetRevisions(Action<InitResult> dst)
    {
        string? goods = null, pictures = null;
        yield return PaidShopUtil.GetShopRevision((text, _) => goods = text);
        if (goods is not null)
            yield return PaidShopUtil.GetShopImageRevision((text, _) => pictures = text);
        webGachaRevision = goods ?? "";
        imageRevision = pictures ?? "";
        dst(goods is null ? Fail_GetGachaVersion : pictures is null ? Fail_GetImageVersion : Okay);
    }

    // The cached offers are used as long as the shop's data have the same version. Only prices and limits are always loaded.
    IEnumerator StartTask_GetGachaInfo(Action<InitResult> dst)
    {
        var known = CommonUtilBase.LoadFromXml<ShopData>(PaidShopUtil.gachaInfoDatasCachePath);
        imageRefresh = known.imageRevision != imageRevision;
        var isHere = true;
        if (known.dataRevision == webGachaRevision)
        {
            shopData = known;
            shopData.UpdateByPurchaseEndDate(Now);
            var updates = shopData.gachaList.FindAll(gacha => gacha.switch_prices || gacha.hasRevolingLimit || gacha.category == (int)GachaCategory.Free)
                .ConvertAll(gacha => StartTask(GachaSetUpdate(answered => isHere &= answered, gacha)));
            yield return new Until(() => updates.TrueForAll(update => update.IsDone));
        }
        else
        {
            List<GachaDetailInfo>? list = null;
            yield return PaidShopUtil.GetGachaDetailList((gachas, _) => list = gachas, "", "", 0);
            isHere = list is not null;
            shopData = new() { gachaList = list ?? [] };
        }
        if (shopData.gachaList.Find(gacha => gacha.category == (int)GachaCategory.Free) is { } free)
            freeGachaRemainData = new(free.free_remaining);
        dst(isHere ? Okay : Fail_GetGachaInfo);
    }

    IEnumerator StartTask_GetProducts(Action<InitResult> dst) => PaidShopUtil.GetProduct((products, _) =>
    {
        productDatas = products ?? [];
        dst(products is null ? Fail_GetProductInfo : Okay);
    }, ProductSituationCodeType.NOT_SITUATION);

    IEnumerator StartTask_DeleteImage(Action<InitResult> dst)
    {
        var result = Okay;
        try
        {
            if (imageRefresh && Directory.Exists(PaidShopUtil.imageCacheRootPath))
                Directory.Delete(PaidShopUtil.imageCacheRootPath, recursive: true);
            Directory.CreateDirectory(PaidShopUtil.imageCacheRootPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("shop", $"The old pictures in '{PaidShopUtil.imageCacheRootPath}' cannot be deleted", error);
            result = Fail_DeleteCache;
        }
        dst(result);
        yield break;
    }

    static IEnumerator StartTask_WaitResourceLoad(Action<InitResult> dst)
    {
        yield return new Until(() => SceneManager.setupLoginResourceManager.isDoneLoadSysMotion);
        dst(Okay);
    }

    IEnumerator StartTask_Accounting(Action<InitResult> dst)
    {
        var isReady = false;
        isBuillingInitialized = true;
        yield return BillingUtil.InitBilling(ready => isReady = ready, this);
        var isHere = true;
        if (isReady && BillingUtil.ExistUnpaidReceipt())
        {
            yield return PaidShopUtil.ConsumeReceiptTask();
            yield return UpdateCoinInfo(answered => isHere = answered);
        }
        dst(!isReady ? Fail_InitBilling : isHere ? Okay : Fail_GetGem);
    }
}
