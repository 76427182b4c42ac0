using System.Collections;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

// Details of a prize draw: the buttons to pay for it, and the number of draws left.
public partial class PaidShopDetailWindow
{
    [Bound] PaidShopGachaButton[] _gachaButtons = null!;
    [Bound] SceneObject _spinCountRoot = null!;
    [Bound] SceneObject _dailySpinCountRoot = null!;
    [Bound] SceneObject _periodSpinCountRoot = null!;
    [Bound] SceneObject _totalSpinCountRoot = null!;

    ShopLineupWindow? shopLineupWindow;

    public GameEvent<GachaSpinData> onClickGacha { get; } = new();
    public GameEvent onClickKill { get; } = new();

    /// <summary>Updates prices and limits after a prize draw.</summary>
    public void UpdatePrice()
    {
        if (gachaDetailInfo is not { } gacha || !gacha.switch_prices && !gacha.hasRevolingLimit && gacha.category != (int)GachaCategory.Free)
            return;
        SetGachaButton();
        SetSpinCount();
    }

    void WireDraws()
    {
        foreach (var button in _gachaButtons)
        {
            button.onClick.Add(pressed =>
            {
                if (!isBusy && !isManagerBusy() && gachaDetailInfo is { } gacha && pressed.gachaSet is { } set)
                    onClickGacha.Raise(new(pressed.spinType, gacha, set));
            });
        }
    }

    void SetGachaButton()
    {
        var gacha = gachaDetailInfo!;
        var isFree = gacha.category == (int)GachaCategory.Free;
        var ways = WaysToPay(gacha.gacha_set, isFree);
        for (var i = 0; i < _gachaButtons.Length; i++)
        {
            _gachaButtons[i].Object.Active = ways[i] is not null;
            if (ways[i] is not var (type, set))
                continue;
            _gachaButtons[i].SetGachaSet(gacha.inGameGachaElement is not null ? SpinType.Game : type, set);
            if (gacha.isTaken)
                _gachaButtons[i].SetTaken();
            else
                _gachaButtons[i].SetAvailable(!gacha.isOverRevoling);
        }
        _extraGemTypeIcon.Active = !isFree && gacha.gacha_set is [{ canFreeCoin: true }, ..];
    }

    /// <summary>Returns the payment methods for the three buttons; null for a button that is not needed.</summary>
    static (SpinType type, GachaSet set)?[] WaysToPay(GachaSet[] sets, bool isFree)
    {
        if (sets.Length == 0)
            return [null, null, null];
        if (isFree)
            return [(SpinType.Free, sets[^1]), null, null];
        // If two sets of prize draws are offered, such as one draw or ten, the second set defines the currency for the first one.
        var isPair = sets.Length > 1;
        var last = isPair ? sets[1] : sets[0];
        var first = (last.is_coin_available ? SpinType.Gem : SpinType.Ticket, sets[0]);
        var isForBoth = last is { is_coin_available: true, is_ticket_available: true };
        return
        [
            first,
            isForBoth ? (isPair ? SpinType.Gem : SpinType.Ticket, last) : null,
            isPair ? (last.is_ticket_available ? SpinType.Ticket : SpinType.Gem, last) : null,
        ];
    }

    void SetSpinCount()
    {
        var gacha = gachaDetailInfo;
        var isRising = gacha is { switch_prices: true };
        // Prize draws whose price rises show how often the player has drawn. Once the limit is reached, they show the limit instead.
        var showsRest = !isRising || gacha is { isOverRevoling: true };
        Show(_spinCountRoot, isRising, PaidShopUI34, gacha?.total_revolving ?? 0);
        Show(_dailySpinCountRoot, showsRest && gacha is { hasDailyRevolingLimit: true }, PaidShopUI35, gacha?.daily_revolving_limit - gacha?.user_daily_revolving);
        Show(_periodSpinCountRoot, showsRest && gacha is { hasPeriodRevolingLimit: true }, PaidShopUI36,
            gacha?.sales_period_revolving_limit - gacha?.user_sales_period_revolving);
        Show(_totalSpinCountRoot, showsRest && gacha is { hasTotalRevolingLimit: true }, PaidShopUI37, gacha?.revolving_limit - gacha?.user_revolving);

        void Show(SceneObject line, bool isShown, TableData caption, int? count)
        {
            line.Active = isShown;
            if (!isShown)
                return;
            var texts = line.GetAllBelow<Text>();
            texts[0].Value = GetStringTable(caption);
            texts[1].Value = line == _spinCountRoot ? count!.Value.DigitText() : GetStringTable(PaidShopUI38, count);
        }
    }

    // Opens the list of all prizes, where each one has a description and a preview.
    IEnumerator ListTask(GachaDetailInfo gacha)
    {
        yield return PaidShopManager.LoadPrizes(gacha);
        if (gacha.gacha_prize is not { Length: > 0 })
            yield break;
        shopLineupWindow ??= ShopLineupWindow.Create(onClickKill.Raise);
        yield return shopLineupWindow.OpenTask(gacha);
    }

    static IEnumerator DetailTask(GachaDetailInfo gacha)
    {
        yield return CommonUtil.LoginWebShop(gacha.probability_url, ageVerify: false, CanvasManager.Layer.Dialog);
    }
}
