using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Dialog that asks how many items to use for shortening the work, and shows the time that they save.</summary>
public sealed class MyRoomTimeShorteningDialog : UIPanel
{
    [Bound] Text messageText = null!;
    [Bound] Text possessionCountText = null!;
    [Bound] CountInput useCountInput = null!;
    [Bound] Text beforeTimeText = null!;
    [Bound] Text afterTimeText = null!;
    [Bound] Button useButton = null!;
    [Bound] Button closeButton = null!;

    Action<bool, int>? onButtonEvent;

    public static MyRoomTimeShorteningDialog Create() =>
        UIUtil.CreatePanelUI<MyRoomTimeShorteningDialog>("GELM/MyRoom/MyRoomTimeShorteningDialog", CanvasManager.Layer.SceneUI);

    /// <summary>
    /// Lets the player choose how many items to use, up to the number that ends the work at once. Missing items can be bought. Tells the
    /// result at the end.
    /// </summary>
    /// <param name="use">Uses the chosen number of pieces. It is not called for 0.</param>
    /// <param name="item">Item that shortens the work.</param>
    /// <param name="end">Time at which the work ends without any items.</param>
    /// <param name="held">Number of pieces that the player has.</param>
    public static IEnumerator Use(Func<int, Action<ServerApiResult>, IEnumerator> use, ItemElement? item, DateTime end, int held)
    {
        if (item is null || Useful() is not (> 0 and var useful))
            yield break;
        var isShopOpen = MorvikSetting.Instance.HasShop;
        if (held == 0 && !isShopOpen)
        {
            yield return OkDialog.Tell(GuildRoomUI140, MyRoomUI23, item.jpName);
            yield break;
        }
        var chosen = 0;
        var dialog = Create();
        dialog.SetInfo((isYes, count) => chosen = isYes ? count : 0, item, end, held, isShopOpen ? useful : Math.Min(useful, held));
        yield return Until.Gone(dialog);
        // Calculates the needed number of pieces again, because time has passed while the player decided and bought.
        chosen = Math.Min(chosen, Useful());
        (ProductData product, int missing)? purchase = null;
        if (chosen > held)
            yield return TimeSavers.Get(piles => chosen = piles.Length > 0 ? Math.Min(chosen, Useful()) : 0, item, chosen,
                (product, missing) => purchase = (product, missing));
        if (chosen == 0)
            yield break;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(use(chosen, answer => result = answer));
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(SystemExtUI2, BlackListReportUI8);
        else if (purchase is var (product, missing))
            yield return TimeSavers.TellBought(item, product, missing);

        int Useful() => MyRoomController.GetAvailableShorteningItemNum(end - Clock.LocalTime.UtcDateTime, item);
    }

    /// <param name="onButtonEvent">Called once, with whether to use the items and how many.</param>
    /// <param name="shorteningItemElement">Item that shortens the work. It contains the number of minutes.</param>
    /// <param name="finishedTime">Time at which the work ends, in universal time.</param>
    /// <param name="possessionCount">Number of pieces that the player has.</param>
    /// <param name="maxCount">Largest number that can be chosen.</param>
    public void SetInfo(Action<bool, int> onButtonEvent, ItemElement shorteningItemElement, DateTime finishedTime, int possessionCount, int maxCount)
    {
        this.onButtonEvent = onButtonEvent;
        messageText.Value = GetStringTable(GuildRoomUI254, shorteningItemElement.jpName);
        possessionCountText.Value = $"{possessionCount}";
        beforeTimeText.Value = Left(finishedTime);
        useCountInput.onValueChangedEvent.Add(Show);
        useCountInput.minCount = 1;
        useCountInput.maxCount = maxCount;
        useCountInput.nowCount = maxCount;
        Show(useCountInput.nowCount);

        void Show(int count) => afterTimeText.Value = Left(GetUseShorteningTime(finishedTime, shorteningItemElement.generalValue1, count));
    }

    public static DateTime GetUseShorteningTime(DateTime finishedTime, int value, int num) => finishedTime.AddMinutes(-(double)value * num);

    public override bool OnBackKey()
    {
        Answer(false, 0);
        return true;
    }

    public override void SelectFirstObject() => useButton.Select();
    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate()
    {
        useButton.OnClick.Add(() => Answer(true, useCountInput.nowCount));
        closeButton.OnClick.Add(() => Answer(false, 0));
    }

    static string Left(DateTime end) => CommonApi.GetRestTimeText(end - Clock.LocalTime.UtcDateTime, is_date_indication: false);

    void Answer(bool isYes, int count)
    {
        onButtonEvent?.Invoke(isYes, count);
        onButtonEvent = null;
        Object.Destroy();
    }
}
